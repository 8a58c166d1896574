import { BlockHeading, type HeaderItemProps } from '@/grocery/base/blocks/block-heading'

/** The plain heading of a block. */
export const PlainBlockHeading = ({ title, onTap }: Pick<HeaderItemProps, 'title' | 'onTap'>) => (
  <BlockHeading title={{ ...title, textColor: '' }} onTap={onTap} className="px-16 py-12" />
)
