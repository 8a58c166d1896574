/*
 * Checks that the home ends up right in whatever order its two services answer and the buyer acts.
 * A table lists steps; play carries them out one by one against a real HomeBloc, holding every
 * request back until a step answers it, and records the stations asked for, those told to the host
 * and what the home did. A last test covers the pause after a message about the station, with
 * faked timers.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation } from '@/grocery/base/core/chosen-station'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { Config } from './config'
import { adoptConfig } from './home-api'
import { HomeBloc } from './home-bloc'
import type { HomeContent } from './home-state'
import { showHomeSnackBar } from './show-home-snack-bar'

// The features are none of this test's business.
vi.mock('@/grocery/base/core/start-features', () => ({ startFeatures: () => Promise.resolve() }))

/** What comes next: an answer of one of the two services, or something that the buyer does. */
type Step =
  | 'kept from last time'
  | { config: object; isLatest?: true }
  | { check: object }
  | 'the buyer reloads'
  | 'the buyer moves to HN7'

/**
 * An answer does arrive, but its code isn't 1 as in the good ones, and the home treats that as a
 * failure.
 */
const offline = { code: 0 }
const configOf = (code: string, more: object = {}) => ({
  config: { code: 1, data: { station_info: { code, region_id: '1' }, ...more } },
})
const checkOf = (validation: object) => ({
  check: { code: 1, data: { validated_station_info: validation } },
})
const open = checkOf({})
/**
 * The number of buttons tells the two closings apart. With two the blocks stay under the sheet;
 * with one they are withdrawn, which the rows show as 'loading' before 'check'.
 */
const closedToday = checkOf({ is_show: '1', action_buttons: [{}, {}] })
const closedForGood = checkOf({ is_show: '1', action_buttons: [{}] })
/** Answers the latest of several requests. */
const latest = (step: { config: object }) => ({ ...step, isLatest: true }) as const

/** The stations that the requests named and that the host was told of, and what the home did. */
interface Happened {
  /**
   * A request is noted when it arrives, not when it is answered, so a request whose answer is
   * later ignored still counts here.
   */
  asked: string[]
  host: string[]
  home: string[]
}

/**
 * The undisturbed course. A row names only the lists that differ from it, and a list given there
 * replaces the whole list here.
 */
const quietly: Happened = {
  asked: ['HN42'],
  host: ['HN42'],
  home: ['blocks for HN42', 'check', 'popups'],
}

// The rows fix a few rules. The popups wait for both answers, yet a failed check doesn't stop
// them. A failed load shows an error only if no blocks for the present station stand there: a
// failed reload changes nothing, but after a move to HN7 the blocks for HN42 give way to the
// error. An answer for a station that the buyer has left is dropped. HN7 reaches the host twice in
// some rows, once from saving the move and once from adopting its configuration.
test.each<[string, Step[], Partial<Happened>]>([
  ['the check comes first', [open, configOf('HN42')], {}],
  ['the check comes last', [configOf('HN42'), open], {}],
  ['the check fails', [configOf('HN42'), { check: offline }], { home: ['blocks for HN42', 'popups'] }],
  [
    'the station has closed for today',
    [configOf('HN42'), closedToday],
    { home: ['blocks for HN42', 'check'] },
  ],
  ['the station has closed for good, told first', [closedForGood, configOf('HN42')], { home: ['check'] }],
  [
    'the station has closed for good, told last',
    [configOf('HN42'), closedForGood],
    { home: ['blocks for HN42', 'loading', 'check'] },
  ],
  [
    'the last home stands there first',
    ['kept from last time', configOf('HN42'), open],
    { home: ['kept blocks', 'blocks for HN42, anew', 'check', 'popups'] },
  ],
  [
    'no network, but the last home',
    ['kept from last time', { config: offline }, { check: offline }],
    { host: [], home: ['kept blocks'] },
  ],
  [
    'no network at first',
    [{ config: offline }, { check: offline }, 'the buyer reloads', configOf('HN42'), open],
    { asked: ['HN42', 'HN42'], home: ['error', 'loading', 'blocks for HN42', 'check', 'popups'] },
  ],
  [
    'a reload fails',
    [configOf('HN42'), open, 'the buyer reloads', { config: offline }, { check: offline }],
    { asked: ['HN42', 'HN42'] },
  ],
  [
    'the buyer moves, and the other station can’t be loaded',
    [configOf('HN42'), open, 'the buyer moves to HN7', 'the buyer reloads', { config: offline }],
    { asked: ['HN42', 'HN7'], host: ['HN42', 'HN7'], home: ['blocks for HN42', 'check', 'popups', 'error'] },
  ],
  [
    'the buyer moves while the answer is on its way',
    ['the buyer moves to HN7', configOf('HN42'), open, configOf('HN7'), open],
    { asked: ['HN42', 'HN7'], host: ['HN7', 'HN7'], home: ['blocks for HN7', 'check', 'popups'] },
  ],
  [
    'the buyer moves and reloads, and the old answer comes last',
    ['the buyer moves to HN7', 'the buyer reloads', latest(configOf('HN7')), configOf('HN42')],
    { asked: ['HN42', 'HN7'], host: ['HN7', 'HN7'], home: ['blocks for HN7'] },
  ],
  [
    'a buyer without a region',
    [open, configOf('', { region_selection: { regions: [{ id: '1' }] } })],
    { host: [], home: ['blocks for nobody', 'check', 'regions'] },
  ],
])('%s', async (_, steps, happened) => {
  expect(await play(steps)).toEqual({ ...quietly, ...happened })
})

beforeEach(() => {
  preferences.clear()
  preferences.set('first_time_has_region', true)
  // The station that a row moved to must not leak into the next one; with none chosen, the first
  // request names HN42 from the session.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
})

/** Opens the home against services that answer when it is their turn, and tells what came of each answer. */
async function play(steps: readonly Step[]): Promise<Happened> {
  const happened: Happened = { asked: [], host: [], home: [] }
  const tell = (what: string) => void happened.home.push(what)
  // Has to be stored before the bloc is built, because the kept blocks are already in its very
  // first state.
  if (steps[0] === 'kept from last time') adoptConfig(Config.make())
  fakeHost({
    '/geolocator': { isLocationServiceEnabled: false },
    '/channel/og': {
      actionChooseGrelbyStation: (argument: unknown) => {
        const [{ grelby_station_info }] = argument as [{ grelby_station_info: { code: string } }]
        happened.host.push(grelby_station_info.code)
      },
    },
  })
  // Each held request leaves its resolve function here, oldest first, in a queue for its service.
  const waiting = { config: [] as Answer[], check: [] as Answer[] }
  const wait = (answers: Answer[]) => new Promise<Response>((resolve) => answers.push(resolve))
  answerWith(
    http.get('*/api/v2/config/app', ({ request }) => {
      happened.asked.push(request.headers.get('Station-Code') ?? '')
      return wait(waiting.config)
    }),
    http.get('*/qestras/validation', () => wait(waiting.check)),
    http.get('*', () => HttpResponse.error()),
  )

  const home = new HomeBloc()
  let { content } = home.state
  // Subscribers hear of changes only, so kept blocks that are there from the start are told by
  // hand.
  if (content.kind !== 'HomeV2InitialLoading') tell(nameOf(content))
  home.subscribe((state) => {
    // Compares by identity, so changes to other parts of the state, such as a prompt, aren't
    // recorded.
    if (state.content !== content) tell(nameOf(state.content))
    content = state.content
  })
  home.moments.listen(({ kind }) => tell(moments[kind] ?? kind))
  void home.getConfigs()
  // Lets the first requests reach the handlers; without this the first step could find nobody
  // waiting for its answer.
  await settled()
  for (const step of steps) {
    if (step === 'the buyer reloads') void home.reloadAppConfig()
    else if (step === 'the buyer moves to HN7') saveStationInfo({ station: { code: 'HN7', region_id: '1' } })
    else if (step !== 'kept from last time') {
      const [service, answer] =
        'config' in step ? (['config', step.config] as const) : (['check', step.check] as const)
      const open = waiting[service]
      // Normally the oldest request is answered. After a move and a reload the queue holds HN42
      // and HN7: a step marked isLatest pops HN7's request, and the next plain step shifts the one
      // for HN42, which so arrives last.
      const resolve = 'isLatest' in step ? open.pop() : open.shift()
      // A step without a waiting request passes silently, so a missing request shows up only in
      // the recorded lists.
      resolve?.(HttpResponse.json(answer as never))
    }
    await settled()
  }
  home.dispose()
  return happened
}

type Answer = (response: Response) => void

/** Lets everything happen that waits for neither a timer nor an answer, however busy the machine is. */
async function settled(): Promise<void> {
  // Each round lets the event loop go round once, and a chain of promises and faked requests may
  // need many. It also works in the test with faked timers, which leaves setImmediate real.
  for (let round = 0; round < 100; round++) await new Promise(setImmediate)
}

const moments: Record<string, string> = {
  HomeV2NeedToShowStationBottomSheet: 'check',
  HomePopupsStarted: 'popups',
  HomeRegionSelectionShown: 'regions',
}

/**
 * Kept blocks are told apart before the station is looked at, since their station code is empty. A
 * load above 1 means that the blocks took the place of others, as when HN42's follow the kept
 * ones.
 */
function nameOf(content: HomeContent): string {
  if (content.kind === 'HomeV2InitialLoading') return 'loading'
  if (content.kind === 'HomeV2GetConfigsErrorState') return 'error'
  if (content.isFromCache) return 'kept blocks'
  return `blocks for ${content.config.stationInfo.code || 'nobody'}${content.load > 1 ? ', anew' : ''}`
}

test('a message about the station holds up the check and the popups for 3 seconds, whatever becomes of it', async () => {
  // Only the timeouts are faked: settled still needs the real setImmediate.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  fakeHost({ '/geolocator': { isLocationServiceEnabled: false } })
  const tooltip = configOf('HN42', { station_tooltip: { is_show: '1', content: 'Trạm mới gần chị.' } })
  answerWith(
    http.get('*/api/v2/config/app', () => HttpResponse.json(tooltip.config)),
    http.get('*/qestras/validation', () => HttpResponse.json(open.check)),
    http.get('*', () => HttpResponse.error()),
  )
  const home = new HomeBloc()
  const seen: string[] = []
  home.moments.listen(({ kind }) => seen.push(kind))
  void home.getConfigs()
  // The configuration must have arrived before the clock moves, since the 3 seconds begin with the
  // message that it brings.
  await settled()
  vi.advanceTimersByTime(1000)
  // A second message pushes the first aside after 1 second. The pause still counts from the first:
  // 1000 + 1999 = 2999 ms bring nothing, and one more millisecond releases the check and then the
  // popups.
  showHomeSnackBar({ type: 'info', message: 'Đã thêm vào giỏ hàng.' })
  vi.advanceTimersByTime(1999)
  await settled()
  expect(seen).toEqual([])
  vi.advanceTimersByTime(1)
  await settled()
  expect(seen).toEqual(['HomeV2NeedToShowStationBottomSheet', 'HomePopupsStarted'])
})
