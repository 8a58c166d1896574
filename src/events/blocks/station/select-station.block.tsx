/*
 * Shows the name of the picked station in a bar and lets the buyer change it. The name is read
 * from the shared page state, and a tap on the name or on the change button opens the chooser page
 * and waits for its answer. The answer goes to the page's `chooseStation`, so the bar keeps no
 * copy of the choice.
 */
import { record } from '@/platform/json/record'
import { eventBlock } from '../../base/blocks/event-block'
import { openPage } from '../../base/event-pages'
import { useEventPage, useEventPageState } from '../../base/page/use-event-page'

/** Where the buyer picks up what the page sells, and a way to change it. */
function SelectStation() {
  const page = useEventPage()
  // With `||`, an empty name gives the prompt just as a missing station does.
  const name = useEventPageState(({ station }) => station?.name) || 'Chọn quầy'
  const choose = async () => {
    const station = await openPage('chooseStation')
    // A chooser that answers with nothing leaves the earlier choice as it was.
    if (station) page?.chooseStation(station)
  }
  return (
    <div className="relative z-1 flex items-center gap-8 bg-white pl-8 text-14 text-body shadow-[0_4px_8px_rgb(158_158_158/50%)]">
      <svg viewBox="0 0 24 24" className="size-24 shrink-0 text-brand" fill="currentColor" aria-hidden="true">
        <path
          d="M12 2a7.5 7.5 0 0 0-7.5 7.5C4.5 15 12 22 12 22s7.5-7 7.5-12.5A7.5 7.5 0 0 0 12 2zm0 10.2a2.7 2.7 0 1 1 0-5.4 2.7 2.7 0 0 1 0 5.4z"
          fillRule="evenodd"
        />
      </svg>
      <span className="shrink-0">Lấy hàng tại:</span>
      <button type="button" className="min-w-0 grow truncate py-14 text-left font-bold" onClick={choose}>
        {name}
      </button>
      <button type="button" className="shrink-0 px-16 py-14 text-[#0f62fe]" onClick={choose}>
        Thay đổi
      </button>
    </div>
  )
}

export default eventBlock('select_zorvo_station', record({}), SelectStation)
