/*
 * Shows a card with a message and a single button when a slot has ended, and lets the caller wait
 * for it. The card itself opens no slot: useSlotEnd awaits the promise and then asks the landing
 * for the next one. The button and the closing cross therefore lead to the same result.
 */
import { showCard } from '@/common/ui/dialog/show-card'
import { CloseButton } from '@/common/ui/kit/close-button'
import { useClose } from '@/platform/navigation/use-route'

/** Tells that a sale's slot is over. Completes when it is closed, in whatever way: the next slot is to be opened then. */
export const showSlotEnded = (message: string): Promise<unknown> =>
  showCard(<SlotEnded message={message} />, { label: 'Chuyển khung giờ' })

/**
 * Line breaks in the message are kept, so callers can split it into lines with "\n".
 */
function SlotEnded({ message }: { message: string }) {
  // Closes without a value, as the one who waits only needs to know that the card has gone.
  const close = useClose()
  return (
    <div className="relative flex flex-col p-16 text-center text-black">
      <CloseButton className="absolute top-16 right-16 text-muted" />
      <AlarmClock />
      <h2 className="mt-8 font-bold text-18">Chuyển khung giờ</h2>
      <p className="mt-16 mb-24 whitespace-pre-line text-15">{message}</p>
      <button
        type="button"
        className="h-50 rounded-4 bg-primary font-bold text-16 text-white active:bg-primary-dark"
        onClick={() => close()}
      >
        Mở khung giờ kế tiếp
      </button>
    </div>
  )
}

/**
 * Decoration only, hidden from screen readers because the heading already says what happened.
 */
const AlarmClock = () => (
  <svg viewBox="0 0 200 193" className="mx-auto h-193" aria-hidden="true">
    <ellipse cx="100" cy="176" rx="62" ry="8" fill="#f2f3f4" />
    <g stroke="#bf1c1b" strokeWidth="10" strokeLinecap="round">
      <path d="M62 152l-12 18M138 152l12 18" />
    </g>
    <g fill="#ffb800">
      <path d="M36 66a28 28 0 0 1 42-32zM164 66a28 28 0 0 0-42-32z" />
    </g>
    <circle cx="100" cy="104" r="64" fill="#ee2624" />
    <circle cx="100" cy="104" r="50" fill="white" />
    <path d="M100 72v33l22 14" fill="none" stroke="#0f1e29" strokeWidth="7" strokeLinecap="round" />
    <path d="M100 40V28M90 28h20" stroke="#bf1c1b" strokeWidth="8" strokeLinecap="round" />
  </svg>
)
