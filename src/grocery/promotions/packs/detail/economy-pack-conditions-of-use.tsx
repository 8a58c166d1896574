import { useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { useScroller } from '@/common/ui/scroll/scroller'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { after } from '@/platform/time/timer'

/** Stands open at first. Opened again, it is there at once, and the page scrolls on to it. */
export function EconomyPackConditionsOfUse({ html }: { html: string }) {
  const [isOpen, setIsOpen] = useState(true)
  const scroller = useScroller()
  const toggle = () => {
    setIsOpen(!isOpen)
    if (isOpen) return
    after(100, () => void scroller.animateTo(scroller.offset + 100, { duration: 300, easing: 'linear' }))
  }
  return (
    <section>
      <h2>
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={toggle}
          className="flex h-48 w-full items-center justify-between bg-surface px-16 font-bold"
        >
          <span className="truncate">Điều kiện sử dụng</span>
          <Icon
            name="chevronDown"
            className={`size-20 text-muted transition-transform duration-300 ${isOpen ? '-rotate-180' : ''}`}
          />
        </button>
      </h2>
      <ExpandableContainer isExpanded={isOpen} duration={isOpen ? 0 : 300}>
        <HtmlView
          html={html}
          onLinkTap={(link) => void goToInternalDeepLink(link)}
          className="p-16 leading-20 text-body"
        />
      </ExpandableContainer>
    </section>
  )
}
