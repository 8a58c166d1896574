/*
 * Draws one tappable row of selling points that opens the shopping guide. The first introduction
 * keeps its place, while a counter driven by a timer picks which of the others stands beside it.
 * The timer runs only while the route is active.
 */
import { useEffect, useState } from 'react'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useIsActive } from '@/platform/navigation/use-route'
import type { Introduction } from '../config'

/**
 * Adds the page to the shared Pages type, so that openPage below accepts its name and arguments.
 * This is a type only and registers no page.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** How to shop and where to collect, as a sheet. */
    OnlineGroceryGuideLinePage: { arguments: object; result: undefined }
  }
}

interface IntroductionsProps {
  introductions: readonly Introduction[]
  /** The season's colour as the server writes it; white without one. */
  color: string | undefined
}

/** What the grocery is good at: the first point stays, the others take turns beside it. */
export function Introductions({ introductions, color }: IntroductionsProps) {
  const [first, ...others] = introductions
  const isActive = useIsActive()
  const [turn, setTurn] = useState(0)
  useEffect(() => {
    // With fewer than two others there is nothing to alternate. Leaving the route clears the timer
    // but keeps the turn, so the row goes on from the same point.
    if (!isActive || others.length < 2) return
    const timer = setInterval(() => setTurn((last) => last + 1), 2000)
    return () => clearInterval(timer)
  }, [isActive, others.length])
  if (!first) return null
  // With three others the turns 0, 1, 2, 3 pick 0, 1, 2, 0. With none, 0 % 0 is NaN, the lookup
  // gives undefined and the second place isn't drawn.
  const second = others[turn % others.length]
  return (
    <button
      type="button"
      data-testid="home_introduction_label"
      onClick={() => void openPage('OnlineGroceryGuideLinePage', {})}
      className="flex h-32 w-full items-center gap-16 px-12"
      style={{ color: toTextColor(color) ?? 'white' }}
    >
      <span className="max-w-full shrink-0">
        <HomeKeySellingPoint introduction={first} />
      </span>
      {second && (
        <span className="flex min-w-0 grow justify-end">
          <HomeKeySellingPoint introduction={second} />
        </span>
      )}
    </button>
  )
}

/**
 * Only bare p tags are taken out of the text: "<p>Giao nhanh</p>" becomes "Giao nhanh", and other
 * markup would show as text. Both icons take the button's text colour through currentColor.
 */
const HomeKeySellingPoint = ({ introduction }: { introduction: Introduction }) => (
  <span className="flex min-w-0 items-center">
    <GroceryPicture
      url={introduction.iconUrl}
      placeholder={null}
      width={16}
      height={16}
      color="currentColor"
      className="mr-8 shrink-0"
    />
    <span className="truncate text-11 tracking-[0.4px]">
      {introduction.text.replaceAll(/<\/?p>/g, '').trim()}
    </span>
    {introduction.iconInline && (
      <GroceryPicture
        url={introduction.iconInline}
        placeholder={null}
        width={25}
        height={16}
        color="currentColor"
        className="ml-2 shrink-0"
      />
    )}
  </span>
)
