/*
 * Lists the day's missions under a title and an explanation, with a button on each to start it.
 * The rows hold no state: title, progress and hint come from the props, and a press goes up to one
 * handler in `DailyMissions`. That handler either opens the page of letters or hands the mission's
 * link to the host app. Progress is not counted here, so a row changes when its parent passes
 * newer missions.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { InfoTooltip } from '@/events/base/ui/info-tooltip'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { pause } from '@/platform/time/timer'
import { openPage } from '../../base/event-pages'
import type { Mission, MissionInfo } from '../base/mission-records'
import { trackMissions } from '../base/wheel-tracking'
import { WheelPicture } from '../kit/wheel-picture'

interface DailyMissionsProps {
  info: MissionInfo
  missions: readonly Mission[]
}

/** What can be done today for more turns. */
export function DailyMissions({ info, missions }: DailyMissionsProps) {
  // One handler serves the whole list, so the lock spans all rows and not just the one that was
  // pressed.
  const start = useOneAtATime(async ({ key, link }: Mission) => {
    // Tested before the link, so this kind of mission needs none. It returns early, without the
    // tracking and the pause below.
    if (key === 'share_quotation') return void (await openPage('wheelLetters'))
    // A mission without a link does nothing when pressed, and no click is tracked for it.
    if (!link) return
    void actionDeepLinkZorvo(link)
    // A mission without a key still opens its link; just the tracking is left out, as there is no
    // challenge to name.
    if (key) trackMissions('lucky_wheel_daily_objective_click', { challenge: key })
    // The app takes a moment to cover the page.
    await pause(1000)
  })
  return (
    <section className="mx-16 rounded-16 bg-white px-16 pt-19 pb-20">
      <div className="flex items-center gap-8">
        <WheelPicture wheel="missions" name="local/icon_nhiem_vu.png" width={24} height={24} />
        <h2 className="min-w-0 font-semibold text-16 text-ink leading-18">
          {info.title || 'Nhiệm vụ hôm nay của bạn'}
        </h2>
      </div>
      <HtmlView
        html={info.description || explanation}
        className="mt-16 mb-12 text-12 text-muted leading-16"
      />
      <ul className="flex flex-col gap-16">
        {missions.map((mission, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: missions of one kind have the same key
          <MissionRow key={place} mission={mission} onStart={() => start(mission)} />
        ))}
      </ul>
    </section>
  )
}

/**
 * Stands in when the server's description is missing or empty. It goes through `HtmlView` like the
 * server's text, so tags work in it.
 */
const explanation =
  'Hoàn thành nhiệm vụ để có thêm lượt quay. Chạm vào biểu tượng (i) xem gợi ý làm nhiệm vụ. Mỗi lần quay tích được <b>1 </b>điểm thưởng.'

function MissionRow({ mission, onStart }: { mission: Mission; onStart: () => void }) {
  const { title = '', description, icon, total = 0, current = 0 } = mission
  // With 1 of 3 the button can be pressed; with 3 of 3, or more, it is disabled. If both counts
  // are missing they become 0 and 0, which counts as done.
  const isDone = current >= total
  return (
    <li className="flex items-center">
      <ImageEx url={icon} width={32} height={32} className="shrink-0" />
      <HtmlView html={title} className="mr-4 ml-12 min-w-0 grow text-14 text-muted leading-18" />
      {description && (
        <div className="shrink-0">
          <InfoTooltip label="Gợi ý" text={description}>
            <WheelPicture wheel="missions" name="local/icon_info.png" width={16} height={16} />
          </InfoTooltip>
        </div>
      )}
      <button
        type="button"
        disabled={isDone}
        onClick={onStart}
        className={`ml-16 h-32 w-77 shrink-0 rounded-8 text-11 ${isDone ? 'bg-surface text-faint' : 'bg-error text-white'}`}
      >
        {isDone ? 'Hoàn thành' : 'Thực hiện'}
      </button>
    </li>
  )
}
