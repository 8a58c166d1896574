/*
 * Shows a floating picture that opens a link, with a one-time bubble beside it and a dimmed page
 * behind. Whether the bubble is still due comes from a stored flag and the page's info. A tap on
 * the backdrop, the bubble or the picture, or the timer running out, sets both the flag and the
 * local state, so the bubble goes at once and stays away on later visits.
 */
import { useEffect, useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import type { PageInfo } from '../base/blocks/page-layout'

/** A small picture at the page's side that leads elsewhere. A bubble explains it once on this device. */
export function FloatIcon({ info, isAtTop }: { info: PageInfo; isAtTop: boolean }) {
  const [isKnown, setIsKnown] = useState(() => preferences.flag(knownKey))
  const isExplained = !isKnown && info.hasFloatIconGuidance === true
  const explained = () => {
    preferences.set(knownKey, true)
    setIsKnown(true)
  }
  // The guidance setting has three cases: true shows the picture with its explanation, false the
  // picture alone, and undefined hides both, even where the page has a float icon.
  const isShown = info.hasFloatIcon && info.hasFloatIconGuidance !== undefined
  // Pages without the picture don't use up its explanation.
  useEffect(
    () =>
      isShown && isExplained
        ? after(5000, () => {
            // Leaving the page before the timer ends cancels it without setting the flag, so the
            // explanation comes again next time.
            preferences.set(knownKey, true)
            setIsKnown(true)
          })
        : undefined,
    [isShown, isExplained],
  )
  // Stands below the hooks, which must run in the same order in every render.
  if (!isShown) return null

  // With an empty text the page is still dimmed, but no bubble appears. The bubble's width follows
  // the length: 30 characters get the narrow one, 31 the wide one. While the explanation is due,
  // the first tap on the picture only dismisses it; the next one opens the link.
  const text = info.floatIconGuidance
  const { imageUrl } = isAtTop ? info.floatIconAtTop : info.floatIconScrolled
  return (
    <>
      {isExplained && (
        <button
          type="button"
          aria-label="Đóng"
          className="absolute inset-0 z-4 bg-[#0f1e29]/50"
          onClick={explained}
        />
      )}
      <div className="absolute top-[calc(66px+env(safe-area-inset-top))] right-0 z-4 flex max-w-full items-start gap-4">
        {isExplained && text && (
          <button
            type="button"
            onClick={explained}
            className={`relative mr-8 rounded-8 bg-[#263238] px-12 py-8 text-left text-12 leading-16 text-white after:absolute after:top-10 after:-right-5 after:size-15 after:rotate-45 after:bg-[#263238] ${text.length < 31 ? 'w-130' : 'w-200'}`}
          >
            <span className="relative z-1">{text}</span>
          </button>
        )}
        <button
          type="button"
          aria-label="Khám phá thêm"
          onClick={() => (isExplained ? explained() : void actionDeepLinkZorvo(info.floatIconLink))}
        >
          <ImageEx url={imageUrl} className="max-w-[50vw]" />
        </button>
      </div>
    </>
  )
}

/**
 * The flag is stored under this name on the device; renaming it would show the explanation again
 * to buyers who have already seen it.
 */
const knownKey = 'ShowedFloatGuidanceEventDetailKey'
