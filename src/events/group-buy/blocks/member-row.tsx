/*
 * Draws one person with a picture, a summary and, if the record has one with a text, a button. A
 * button without a link is still shown, but tapping it does nothing.
 */
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import type { Member } from '../group-records'
import { Portrait } from './portrait'

/** Somebody in a group, with what they have done or can do. */
export function MemberRow({ member, isOwner = false }: { member: Member; isOwner?: boolean }) {
  const { name, avatar, summary, isInvited, button } = member
  // The owner's mark comes first, so an owner who was also invited gets only that one.
  const mark = isOwner ? 'owner' : isInvited ? 'invited' : undefined
  return (
    <div className="flex items-center gap-12 p-8">
      <Portrait url={avatar} size={42} mark={mark} />
      <div className="min-w-0 grow">
        <p className="truncate font-bold text-body">{name}</p>
        <p className="mt-2 text-12 text-muted">
          {summary}
          {button?.text && (
            <button
              type="button"
              className="-my-8 py-8 pl-8 text-info"
              onClick={() => button.link && void actionDeepLinkZorvo(button.link)}
            >
              {button.text}
            </button>
          )}
        </p>
      </div>
    </div>
  )
}
