import { actionDeepLinkZorvo, actionShareZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import type { FootButton, FootButtons } from '../group-records'
import { askFirst } from './ask-first'
import { GroupButton } from './group-button'
import { HintBubble, useHint } from './hint-bubble'

/** What can be done with a group that the buyer is in, or that is over. */
export function FootButtonRow({ data: { buttons } }: { data: FootButtons }) {
  const { text, hide } = useHint(buttons.find(({ hint }) => hint)?.hint)
  return (
    <section
      aria-label="Nhóm của bạn"
      className="relative shrink-0 border-line border-t bg-white pb-[env(safe-area-inset-bottom)]"
    >
      {text && (
        <div className="absolute inset-x-0 bottom-[calc(100%-16px)]">
          <HintBubble text={text} onHide={hide} />
        </div>
      )}
      <ul className="flex gap-12 px-16 py-12">
        {buttons.map((button) => (
          <li key={button.text} className="grow basis-0">
            <GroupButton button={button} onTap={() => void follow(button)} />
          </li>
        ))}
      </ul>
    </section>
  )
}

async function follow({ sharedLink, link, question }: FootButton): Promise<void> {
  if (sharedLink) await actionShareZorvo(sharedLink)
  else if (link) router.showDelay(link)
  else if (question && (await askFirst(question)) && question.button.link)
    await actionDeepLinkZorvo(question.button.link)
}
