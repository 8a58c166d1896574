/*
 * Shows the countdown widget in its different types, including one whose time is already over, and
 * a countdown placed in an app bar.
 */
import { CountDownWidget } from '@/common/ui/countdown/count-down-widget'
import { ActionAppBarCountdown } from '@/common/ui/countdown/countdown-builder'
import { AppBar } from '@/common/ui/frame/app-bar'

/**
 * Taken once at load and not at each render, so rendering again doesn't restart the app bar's hold
 * of 15 × 60,000 = 900,000 ms.
 */
const opened = Date.now()

export default {
  'CountDownWidget, ranking': <CountDownWidget type="ranking" time={3725} />,
  'CountDownWidget, coin': <CountDownWidget type="coin" time={3725} />,
  'CountDownWidget, one_block': (
    <CountDownWidget type="one_block" time={3725} backgroundColor="#3F4B53" textColor="#FFFFFF" />
  ),
  'CountDownWidget, phút và giây': (
    <CountDownWidget type="" time={125} backgroundColor="#FEF2F2" textColor="#EE2624" />
  ),
  'CountDownWidget, đã hết': <CountDownWidget type="coin" time={-1} />,
  ActionAppBarCountdown: (
    <AppBar
      title="Chọn chỗ"
      actions={[<ActionAppBarCountdown key="hold" startTime={opened} duration={15 * 60_000} />]}
    />
  ),
}
