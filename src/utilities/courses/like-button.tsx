/*
 * Draws a heart for one course from two shared sources: the session decides whether it shows at
 * all, and the likes decide whether it is filled. A tap goes to toggleLike, and the heart changes
 * when the likes do, not at the tap itself.
 */
import { useTirselUser } from '@/common/session/use-tirsel-user'
import type { Course } from './course'
import { toggleLike, useIsLiked } from './likes'

/** A heart, for buyers with a linked wallet. */
export function LikeButton({ course, className = '' }: { course: Course; className?: string }) {
  const { userStatus } = useTirselUser()
  const isLiked = useIsLiked(course)
  // Both hooks run before this return, so their order stays the same when the status changes.
  if (userStatus !== 'Linked') return null
  return (
    <button
      type="button"
      aria-label="Yêu thích"
      aria-pressed={isLiked}
      onClick={() => void toggleLike(course)}
      className={`p-8 active:scale-90 ${isLiked ? 'text-primary' : 'text-faint'} ${className}`}
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24"
        fill={isLiked ? 'currentColor' : 'none'}
        stroke="currentColor"
        strokeWidth="2"
        strokeLinejoin="round"
        aria-hidden="true"
      >
        <path d="M12 20.5C5 15.5 2.5 12 2.5 8.5A5 5 0 0 1 12 6.5a5 5 0 0 1 9.5 2c0 3.5-2.5 7-9.5 12z" />
      </svg>
    </button>
  )
}
