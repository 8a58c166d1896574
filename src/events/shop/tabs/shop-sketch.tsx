interface ShopSketchProps {
  /** The type of the tab that the buyer comes for; empty for the first one. */
  tabType: string
  /** The blocks that the tab had at the last visit, as `sketchOf` writes them. */
  blocks: readonly string[] | undefined
}

/** Stands in for a tab until the shop's menu has come. */
export function ShopSketch({ tabType, blocks = [] }: ShopSketchProps) {
  return <div className="h-400 animate-pulse bg-surface" data-blocks={`${tabType} ${blocks.join(' ')}`} />
}
