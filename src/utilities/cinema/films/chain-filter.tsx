/*
 * Draws a row of toggle buttons, one per cinema chain, that scrolls sideways. The parent holds the
 * choice: the chosen id comes in as a prop and a tap goes out through onSelect. As the page
 * scrolls, the bar compares its own place with that of the scroller and writes the result to a CSS
 * variable, which fades in a white, shadowed layer behind the buttons.
 */
import { useRef } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useScroller } from '@/common/ui/scroll/scroller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import type { Chain } from '../cinema'

interface ChainFilterProps {
  chains: readonly Chain[]
  selected: number | undefined
  /** Nothing when the chosen one is tapped again. */
  onSelect: (id: number | undefined) => void
}

/** The chains of cinemas, one of which can be chosen. Stays on top while the page is scrolled below it. */
export function ChainFilter({ chains, selected, onSelect }: ChainFilterProps) {
  const page = useScroller()
  const bar = useRef<HTMLDivElement>(null)
  // The result goes into a style variable on the bar, and the layer's opacity class reads it, so
  // the CSS transition does the fading.
  useStyleVariables(bar, page.scrolled, () => {
    const top = page.current?.getBoundingClientRect().top ?? 0
    // Both tops are measured from the viewport, so they compare directly. With the scroller's top
    // at 56, the bar counts as stuck once its own top is 56 and the offset is above 0. Without the
    // offset test, a bar that already lies at the top of an unscrolled page would show its shadow.
    const isStuck = page.offset > 0 && (bar.current?.getBoundingClientRect().top ?? 0) <= top
    return { '--stuck': isStuck ? 1 : 0 }
  })
  return (
    <div ref={bar} className="sticky top-0 z-1 py-12">
      <div className="absolute inset-0 bg-white opacity-(--stuck) shadow-[0_4px_4px_#0000001f] transition-opacity duration-300" />
      <ul
        aria-label="Cụm rạp"
        className="relative flex gap-12 overflow-x-auto px-12 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {chains.map((chain) => {
          // With nothing selected no id matches, so the logos and names are all dimmed.
          const isSelected = chain.id === selected
          return (
            <li key={chain.id} className={chains.length > 2 ? 'w-[43.3%] shrink-0' : 'min-w-0 flex-1'}>
              <BouncingButton
                aria-pressed={isSelected}
                onPressed={() => onSelect(isSelected ? undefined : chain.id)}
                className={`relative flex h-48 w-full items-center rounded-4 px-8 text-left ${isSelected ? 'bg-utility-red text-white shadow-[0_2px_4px_#00000040]' : 'bg-[#e4e4e4] text-utility-ink'}`}
              >
                <span className={`flex min-w-0 grow items-center gap-8 ${isSelected ? '' : 'opacity-50'}`}>
                  <ImageEx url={chain.logo} width={40} height={30} className="shrink-0" />
                  <span className="truncate font-medium text-14">{chain.name}</span>
                </span>
                <span className="absolute top-2 right-4 text-10">({chain.cinemas.length})</span>
              </BouncingButton>
            </li>
          )
        })}
      </ul>
    </div>
  )
}
