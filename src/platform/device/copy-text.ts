/** Puts a text on the phone's clipboard; false when that wasn't allowed. Call it from a tap. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    // There is no page where only the rules run.
    return typeof document !== 'undefined' && copyByCommand(text)
  }
}

/** Android's web view refuses the clipboard in many versions, but not this older way to it. */
function copyByCommand(text: string): boolean {
  const write = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text)
    event.preventDefault()
  }
  addEventListener('copy', write, true)
  const isCopied = document.execCommand('copy')
  removeEventListener('copy', write, true)
  return isCopied
}
