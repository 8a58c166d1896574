import { HeaderItemWidgetV2, type HeaderItemWidgetV2Props } from './header-item-widget-v2'

/** The heading of product cards, with a larger icon. */
export const HeaderCardItemWidget = (
  header: Omit<HeaderItemWidgetV2Props, 'iconClassName' | 'className'>,
) => <HeaderItemWidgetV2 {...header} iconClassName="size-40" className="pr-16 pb-4 pl-4" />
