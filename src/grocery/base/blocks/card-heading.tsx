import { BlockHeading, type HeaderItemProps } from './block-heading'

/** The heading of product cards, with a larger icon. */
export const CardHeading = (header: Omit<HeaderItemProps, 'iconClassName' | 'className'>) => (
  <BlockHeading {...header} iconClassName="size-40" className="pr-16 pb-4 pl-4" />
)
