import type { MessageEntity } from '../core/message-entity'
import { NoticeBar, type SnackBarType } from './notice-bar'

/** What a server has to say, inside the page. */
export const ServerMessage = ({ message: { type, title, description } }: { message: MessageEntity }) => (
  <NoticeBar type={typeOf(type)} title={title} message={description} />
)

const typeOf = (type: string): SnackBarType => (type === 'warning' || type === 'error' ? type : 'info')
