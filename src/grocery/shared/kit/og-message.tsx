import type { MessageEntity } from '@/grocery/core/message-entity'
import { type OGSnackBarType, WidgetOGSnackBar } from './widget-og-snack-bar'

/** What a server has to say, inside the page. */
export const OGMessage = ({ message: { type, title, description } }: { message: MessageEntity }) => (
  <WidgetOGSnackBar type={typeOf(type)} title={title} message={description} />
)

const typeOf = (type: string): OGSnackBarType => (type === 'warning' || type === 'error' ? type : 'info')
