/*
 * Draws the home page's assistant in a small box of fixed width, as a button, with a talking
 * bubble or with its menu open. Each sample merges its changes into the sandbox's answer, reads an
 * entity from the result and prepares its own bloc, which the button, menu and bubble then share
 * through the provider. The position is set twice, in the bloc and in the styles, and the two must
 * agree.
 */
import { AssistantBloc } from '@/grocery/home/assistant/assistant-bloc'
import { AssistantButton } from '@/grocery/home/assistant/assistant-button'
import { AssistantEntity } from '@/grocery/home/assistant/assistant-entity'
import { AssistantMenu } from '@/grocery/home/assistant/assistant-menu'
import { AssistantNotificationItem } from '@/grocery/home/assistant/assistant-notification-item'
import type { AssistantPosition } from '@/grocery/home/assistant/assistant-place'
import type { JsonObject } from '@/platform/json/json-object'
import { Provide } from '@/platform/state/provide'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { assistant } from '../../answers/grocery/assistant'

/**
 * The answer uses the server's field names, such as notification_count, because it is merged in
 * before the entity is read.
 */
interface SampleProps {
  answer?: JsonObject
  side?: AssistantPosition
  isMenuOpen?: boolean
  isTalking?: boolean
}

const width = 343

/** The assistant above an empty home. */
function Sample({ answer = {}, side = 'right', isMenuOpen = false, isTalking = false }: SampleProps) {
  // The merge is shallow: a list given by a sample replaces the whole list, so one entry in
  // "items" leaves a menu of one.
  const entity = AssistantEntity.read({ ...assistant(), ...answer })
  const bloc = useOwnBloc(() => {
    const bloc = new AssistantBloc()
    const { items, notifications } = entity
    // The place works with the sample's own box, 343 by 440, not with the browser's window.
    bloc.place.setScreen({ width, height: 440, top: 0, bottom: 0 }, 0)
    bloc.place.position.update(side)
    bloc.update({ assistant: entity, isMenuOpen })
    // Entries of the menu and notifications share one countdown, each giving its own remaining
    // time.
    bloc.countDown.initCountDown(
      [...items, ...notifications],
      ({ remainingTime }) => remainingTime,
      () => {},
    )
    const [notification] = notifications
    // With no notification in the answer there is no bubble, even if the sample asks for talk.
    if (isTalking && notification) bloc.bubbles.update({ isShown: true, notification, round: 1, lag: 0 })
    return bloc
  })
  // On the right the button starts at 343 - 80 = 263 pixels, on the left at 6.
  const x = side === 'right' ? width - 80 : 6
  return (
    <Provide blocs={[bloc]}>
      <div className="relative overflow-clip bg-surface" style={{ width, height: isMenuOpen ? 440 : 120 }}>
        <div className="absolute inset-x-0 bottom-40">
          <AssistantMenu items={entity.items} width={width} />
          <div className="absolute bottom-0 left-0" style={{ transform: `translateX(${x}px)` }}>
            <AssistantButton assistant={entity} />
            <AssistantNotificationItem maxWidth={width - 32} />
          </div>
        </div>
      </div>
    </Provide>
  )
}

export default {
  Button: <Sample />,
  'Button: more than nine': <Sample answer={{ notification_count: 12 }} />,
  Notification: <Sample isTalking />,
  'Notification: on the left, too long': (
    <Sample
      isTalking
      side="left"
      answer={{ notifications: [{ message: 'Chị có đơn hàng sắp đến trạm Kim Mã trong chiều nay' }] }}
    />
  ),
  Menu: <Sample isMenuOpen />,
  'Menu: on the left, one entry': (
    <Sample isMenuOpen side="left" answer={{ items: [{ primary_message: 'Điểm danh nhận tiền' }] }} />
  ),
}
