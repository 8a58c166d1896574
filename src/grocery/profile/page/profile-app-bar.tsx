/*
 * Blends the bar from clear to white over the first 44 px of scrolling. The gradual part runs
 * through the CSS variable --ratio, which sets the opacity of the background and, once there is a
 * config, mixes the text from white to the body colour. The state isOpaque covers what can't be
 * blended: the buyer's picture, name and rank, and the line below.
 */
import { useRef, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { actionGotoUpdateUserInfo } from '@/grocery/base/core/grocery-channel'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { useSignal } from '@/platform/state/use-bloc'
import { ProfileAvatar } from './profile-avatar'
import type { ProfileState } from './profile-bloc'
import { ProfileTier } from './profile-tier'

/**
 * Both the height of the bar's row and the way over which it turns white; h-44 below repeats the
 * number, so change them together.
 */
const height = 44

/**
 * Lies on the header, which is light until the rank is known, and turns white as that scrolls away; then it tells who the
 * buyer is.
 */
export function ProfileAppBar({ scroller, profile }: { scroller: ScrollController; profile: ProfileState }) {
  const bar = useRef<HTMLDivElement>(null)
  // Clamped, as the offset can pass both ends: 22 gives 0.5, 100 gives 1, and -10 from pulling
  // beyond the top gives 0.
  const ratio = () => Math.min(Math.max(scroller.offset / height, 0), 1)
  const [isOpaque, setOpaque] = useState(false)
  useStyleVariables(bar, scroller.scrolled, () => ({ '--ratio': ratio() }))
  // Sets the same boolean for most offsets, and React then has nothing to redraw; the content
  // changes just where the ratio reaches or leaves 1.
  useSignal(scroller.scrolled, () => setOpaque(ratio() === 1))
  return (
    <div
      ref={bar}
      className={`absolute inset-x-0 top-0 z-1 flex items-center border-b bg-[rgb(255_255_255/var(--ratio))] pt-[env(safe-area-inset-top)] ${profile.config ? 'text-[color-mix(in_srgb,var(--color-body)_calc(var(--ratio)*100%),white)]' : 'text-body'} ${isOpaque ? 'border-line' : 'border-transparent'}`}
    >
      <PageBackButton className="h-44 w-48" />
      <div className="flex min-w-0 grow items-center gap-8">
        {isOpaque && (
          <>
            <ProfileAvatar url={profile.avatar} size={36} />
            <div className="flex min-w-0 flex-col items-start gap-4">
              <p className="max-w-full truncate text-16 leading-18 font-medium text-ink">
                {profile.userName}
              </p>
              {profile.config && <ProfileTier config={profile.config} isCompact />}
            </div>
          </>
        )}
      </div>
      <button
        type="button"
        aria-label="Sửa thông tin"
        onClick={() => void actionGotoUpdateUserInfo('info')}
        className="flex h-44 w-48 shrink-0 items-center justify-center"
      >
        <ZVResourceImage image="icon24_edit_in_box" width={24} height={24} iconColor="currentColor" />
      </button>
    </div>
  )
}
