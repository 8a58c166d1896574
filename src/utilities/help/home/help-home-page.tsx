/*
 * Puts HelpHome into the help frame, with a centred title.
 */
import { HelpFrame } from '../help-frame'
import { HelpHome } from './help-home'

export default function HelpHomePage() {
  return (
    <HelpFrame isCentred>
      <HelpHome />
    </HelpFrame>
  )
}
