import { StationInfo } from '@/common/session/host-records'
import { didChooseQestra } from '@/common/session/main-channel'
import { session } from '@/common/session/session'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { parseAddress } from '@/platform/navigation/address'
import { Cubit } from '@/platform/state/cubit'
import { isEqual } from '@/platform/state/is-equal'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import { hashOf, type Layout, type PageInfo, PageLayout } from '../blocks/page-layout'
import { StationBlockData } from '../blocks/station-block-data'
import { forgetAnswers } from '../services/kept-answers'
import { keptRecords } from '../services/kept-records'
import { addressOf, fetchPageLayout, fetchPageTitle } from './event-page-api'

/** A block with what its view is known by: a new key only when the server has changed the block. */
export interface PageBlock {
  key: number
  layout: Layout
}

export interface EventPageState {
  /** Nothing until there is something to show. */
  content?: { info: PageInfo; blocks: readonly PageBlock[]; toldAt: number }
  /** How often the server has told the layout; 0 while the page shows what the device had kept. */
  loads: number
  /** There is nothing to show, as the server couldn't be asked. */
  hasFailed: boolean
  /** Empty until it is known. */
  title: string
  /** Only the web site can show this page. */
  isWebPage: boolean
  /** Where the buyer picks up what the page sells. */
  station?: StationInfo | undefined
  /** The page needs a station, and the buyer has chosen none. */
  needsStation: boolean
}

export const emptyPage: EventPageState = {
  loads: 0,
  hasFailed: false,
  title: '',
  isWebPage: false,
  needsStation: false,
}

export interface EventPageOptions {
  eventKey: string
  url?: string
  /** A layout as JSON that the app has handed over with the address. */
  layout?: unknown
  /** The server's own, if it has been asked for already. */
  answer?: ReturnType<typeof fetchPageLayout> | undefined
}

/**
 * One event page: the page itself and all its blocks share it. It shows the layout that the device has kept until the
 * server's own comes.
 */
export class EventPage extends Cubit<EventPageState> {
  /** What analytics call the page. */
  readonly eventKey: string
  readonly url: string
  /** The buyer has loaded the page anew: what blocks have fetched themselves is fetched again. */
  readonly reloaded = new Signal()
  /** The page couldn't be loaded anew and stays as it is. */
  readonly reloadFailed = new Signal()
  /** The place in the list of a block to scroll to. */
  readonly blockWanted = new Signal<number>()
  #isStarted = false
  #first: EventPageOptions['answer']
  #requests = 0
  #blocks = 0
  #isViewTracked = false
  /** The block that the address names, until it has been scrolled to. */
  #wantedHash: string
  readonly #sent = new Set<string>()

  constructor(options: EventPageOptions) {
    const { eventKey, layout, answer } = options
    const { state: station } = session.station
    super({ ...emptyPage, station: station?.name ? station : undefined })
    this.eventKey = eventKey
    this.url = addressOf(options)
    this.#first = answer
    this.#wantedHash = hashIn(this.url)
    const given = typeof layout === 'string' ? tryParseJson(layout) : layout
    if (isJsonObject(given)) this.#show(PageLayout.read(given), 0)
  }

  /** Loads the page for the first time. */
  async start(): Promise<void> {
    if (this.#isStarted) return
    this.#isStarted = true
    const loading = this.#load()
    if (!this.state.content) {
      const kept = await keptLayouts.read(this.eventKey)
      if (kept && !this.state.content) this.#show(kept, 0)
    }
    await loading
  }

  /** Loads the page and all that its blocks show anew. */
  async reload(): Promise<void> {
    forgetAnswers()
    this.update((state) => ({ ...state, hasFailed: false }))
    if (await this.#load()) this.reloaded.send()
  }

  chooseStation(station: StationInfo): void {
    if (station.name) this.update((state) => ({ ...state, station, needsStation: false }))
  }

  /** Scrolls to the first block with this hash, if there is one. */
  scrollToHash(hash: string): boolean {
    const { blocks = [] } = this.state.content ?? {}
    const place = hash === '' ? -1 : blocks.findIndex(({ layout }) => hashOf(layout) === hash)
    if (place >= 0) this.blockWanted.send(place)
    return place >= 0
  }

  /**
   * Sends an event with these parameters once for each time that the server has told the layout. What the device had
   * kept counts as unseen.
   */
  trackOnce(event: string, parameters: Readonly<Record<string, unknown>>): void {
    const key = JSON.stringify([event, parameters])
    if (this.state.loads === 0 || this.#sent.has(key)) return
    this.#sent.add(key)
    sendEventToFireBase(parameters, event)
  }

  /** True when the layout has come. */
  async #load(): Promise<boolean> {
    const request = ++this.#requests
    const isCurrent = () => request === this.#requests && !this.isDisposed
    void this.#loadTitle(isCurrent)
    const { eventKey: key, url } = this
    const asked = this.#first ?? fetchPageLayout({ key, url, stationName: this.state.station?.name ?? '' })
    this.#first = undefined
    const answer = await asked
    if (!isCurrent()) return false
    if (!answer.ok) {
      if (this.state.content) this.reloadFailed.send()
      else this.update((state) => ({ ...state, hasFailed: true }))
      return false
    }
    const told = { ...answer.value, toldAt: Date.now() }
    this.#sent.clear()
    this.#show(told, this.state.loads + 1)
    // A page without blocks is over: the next visit needn't show what it was.
    if (told.layout.length > 0) void keptLayouts.keep([key], told)
    else void keptLayouts.forget(key)
    this.#trackView()
    this.#takeOverStation(told.layout)
    return true
  }

  async #loadTitle(isCurrent: () => boolean): Promise<void> {
    const answer = await fetchPageTitle(this.eventKey)
    if (!answer.ok || !isCurrent()) return
    const { title, isWebPage = false } = answer.value
    this.update((state) => ({ ...state, title, isWebPage }))
  }

  #show({ info, layout, toldAt = Date.now() }: PageLayout, loads: number): void {
    const before = [...(this.state.content?.blocks ?? [])]
    const blocks = layout.map((own): PageBlock => {
      const known = before.findIndex((block) => isEqual(block.layout, own))
      return before.splice(known, known < 0 ? 0 : 1)[0] ?? { key: ++this.#blocks, layout: own }
    })
    this.update((state) => ({ ...state, content: { info, blocks, toldAt }, loads, hasFailed: false }))
    const hash = this.#wantedHash
    if (!hash || !layout.some((own) => hashOf(own) === hash)) return
    this.#wantedHash = ''
    after(1000, () => this.isDisposed || this.scrollToHash(hash))
  }

  #trackView(): void {
    if (this.#isViewTracked) return
    this.#isViewTracked = true
    const query = parseAddress(this.url.toLowerCase())?.searchParams
    const [source_page_id, source_block_id] = ['source_page_id', 'source_block_id'].map((name) =>
      query?.get(name),
    )
    sendEventToFireBase({ event_name: this.eventKey, source_page_id, source_block_id }, 'view_event_template')
  }

  #takeOverStation(layout: readonly Layout[]): void {
    const asked = layout
      .filter(({ type }) => type === 'select_zorvo_station')
      .map(({ data }) => StationBlockData.read(data))
    for (const { stationCode, stationName: name, stationFullAddress: address } of asked) {
      if (!stationCode || !name || !address) continue
      const station = StationInfo.make({ stationCode, name, address })
      void didChooseQestra(StationInfo.write(station))
      this.chooseStation(station)
    }
    const isMissing = asked.some((block) => Object.values(block).every((text) => text === ''))
    if (isMissing && !this.state.station) this.update((state) => ({ ...state, needsStation: true }))
  }
}

const keptLayouts = keptRecords('CacheLayoutEventV3', PageLayout)

/** What stands after the last "#" of an address. */
export function hashIn(link: string): string {
  const [, ...hashes] = decoded(link).split('#')
  return hashes.at(-1) ?? ''
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
