import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'

interface CareMessage {
  title?: string
  buttonText?: string
}

/** Tells the buyer something, and completes when they have read it. Only its button closes it. */
export async function showCareMessage(
  content: string,
  { title = 'Thông báo', buttonText = 'OK' }: CareMessage = {},
): Promise<void> {
  await showBilvoDialog({ title, content, singleButtonBuilder: { buttonText } })
}
