/** The classes that give a product's card its shape, by the layout type of its list. Narrow phones get taller cards. */
export const productCardShape = (layoutType?: string | number): string =>
  ({ 2: 'aspect-[2.2]', 5: 'aspect-[0.54] max-[360px]:aspect-[0.53] max-[330px]:aspect-[0.54]' })[
    String(layoutType)
  ] ?? 'aspect-[0.64] max-[360px]:aspect-[0.57] max-[330px]:aspect-[0.54]'
