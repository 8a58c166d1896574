import { HeaderItemWidgetV2, type HeaderItemWidgetV2Props } from './header-item-widget-v2'

/** The plain heading of a block. */
export const HeaderItemWidget = ({ title, onTap }: Pick<HeaderItemWidgetV2Props, 'title' | 'onTap'>) => (
  <HeaderItemWidgetV2 title={{ ...title, textColor: '' }} onTap={onTap} className="px-16 py-12" />
)
