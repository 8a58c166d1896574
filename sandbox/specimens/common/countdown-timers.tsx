/*
 * Shows one countdown component under several types with fixed times, including an empty type with
 * its own colours and a time of -1 for one that has ended.
 */
import { PlainCountdown } from '@/common/ui/countdown/plain-countdown'

export default {
  'PlainCountdown, ranking': <PlainCountdown type="ranking" time={3725} />,
  'PlainCountdown, coin': <PlainCountdown type="coin" time={3725} />,
  'PlainCountdown, one_block': (
    <PlainCountdown type="one_block" time={3725} backgroundColor="#3F4B53" textColor="#FFFFFF" />
  ),
  'PlainCountdown, phút và giây': (
    <PlainCountdown type="" time={125} backgroundColor="#FEF2F2" textColor="#EE2624" />
  ),
  'PlainCountdown, đã hết': <PlainCountdown type="coin" time={-1} />,
}
