/** Deep links of one wing: the default export of its file in `links/`. */
export interface KnownLinks {
  /** The name of the host's route that takes them. */
  route: string
  links: Readonly<Record<string, string>>
}

const modules = import.meta.glob<KnownLinks>('./links/*.ts', { eager: true, import: 'default' })

export const knownLinks: readonly KnownLinks[] = Object.values(modules)
