import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

const NavigationMenuData = record({
  background: text('background_color'),
  activeColor: text('active_text_color'),
  color: text('in_active_text_color'),
  items: list(record({ title: text(), link: text('links'), isActive: bool('is_active') })),
})

/** Leads from one page of a campaign to the others. */
function NavigationMenu({ data }: BlockProps<Of<typeof NavigationMenuData>>) {
  const click = useBlockClick()
  const open = (link: string) => {
    click({ identifier: 'url', value: link, action: 'click_open' })
    void router.show(link)
  }
  return (
    <nav
      aria-label="Các trang của chương trình"
      className="flex h-40 overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      style={{ background: hexToColor(data.background) }}
    >
      {data.items.map(({ title, link, isActive }) => (
        <button
          key={title + link}
          type="button"
          aria-current={isActive ? 'page' : undefined}
          onClick={() => isActive || open(link)}
          className={`flex shrink-0 flex-col items-center justify-end px-20 pb-5 text-15 leading-20 whitespace-nowrap ${isActive ? 'font-bold' : ''}`}
          style={{ color: hexToColor(isActive ? data.activeColor : data.color) }}
        >
          {title}
          <span
            className={`mt-2 h-3 rounded-2 bg-current ${isActive ? '' : 'invisible'}`}
            style={{ width: title.length * 5 }}
          />
        </button>
      ))}
    </nav>
  )
}

export default eventBlock('navigation_menu', NavigationMenuData, NavigationMenu)
