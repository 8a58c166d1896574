import { hasStationCodeOrRegionId, presentPlace } from '@/grocery/base/core/chosen-station'
import { actionTrackingUserProperties, showTermConditionDialog } from '@/grocery/base/core/grocery-channel'
import { isValidStation } from '@/grocery/base/core/grocery-station'
import {
  isShow,
  isShowPermanentOffBottomSheet,
  type StationVerdict,
} from '@/grocery/base/dialogs/station-verdict'
import { fetchVerifyStation } from '@/grocery/base/dialogs/verify-station'
import { fetchImages } from '@/grocery/base/resources/fetch-images'
import { trackHome } from '@/grocery/base/tracking/shopping-events'
import { readBool } from '@/platform/json/readers'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { preferences } from '@/platform/storage/preferences'
import { after, pause } from '@/platform/time/timer'
import { type Config, canShowTermConditionDialog, isExpandedAppBar } from './config'
import { adoptConfig, getCachedConfigs, getConfigs, getRank } from './home-api'
import type { HomeMoment, HomePrompt, HomeState } from './home-state'
import { showHomeSnackBar } from './show-home-snack-bar'

export interface HomeOpening {
  /** The page that opened the home. */
  sourcePageId?: string
  /** The parameters of the link that opened it. */
  urlParams?: string
  /** It opens at its feed. */
  isTargetHomeFeed?: boolean
  /** The survey or a red envelope comes up in place of the popups. */
  isWithoutPopups?: boolean
  /** What the buyer has to hear first. */
  warning?: string
}

/** The grocery's home: how it is put together for the buyer's station, and what it shows meanwhile. */
export class HomeBloc extends Cubit<HomeState> {
  readonly moments = new Signal<HomeMoment>()
  readonly sourcePageId: string
  readonly isTargetHomeFeed: boolean
  /** The themed app bar still collapses by itself; any scrolling ends that. */
  isAutoCollapsePending: boolean
  isWithoutPopups: boolean
  readonly #urlParams: string
  #warning: string
  #previousStationCode: string | undefined
  #isTracked = false
  #isFirstTimeHasRegion = false
  /** For which the home on the page was put together. */
  #shownPlace = ''
  #requests = 0
  #loads = 0
  #cancelCollapse = () => {}

  constructor(opening: HomeOpening = {}) {
    super({
      content: { kind: 'HomeV2InitialLoading' },
      avatar: '',
      rankIcon: '',
      isSearchBarShown: true,
      isSearchBarPinned: false,
      hasLiveStreamWidget: false,
      isLiveStreamWidgetHidden: false,
    })
    const { sourcePageId = '', urlParams = '', isTargetHomeFeed = false } = opening
    this.sourcePageId = sourcePageId
    this.#urlParams = urlParams
    this.isTargetHomeFeed = isTargetHomeFeed
    this.isAutoCollapsePending = !isTargetHomeFeed
    this.isWithoutPopups = opening.isWithoutPopups ?? false
    this.#warning = opening.warning ?? ''

    const cached = hasStationCodeOrRegionId() ? getCachedConfigs() : undefined
    if (cached) this.#showConfig(cached, { isFromCache: true })
  }

  /** Loads everything anew; what is shown stays until then. */
  reloadAppConfig(): Promise<void> {
    return this.getConfigs(this.#previousStationCode)
  }

  /** A block let the buyer choose another station. */
  onStationChanged(): void {
    showHomeSnackBar({ type: 'success', message: 'Đổi điểm nhận hàng thành công.' })
    void this.reloadAppConfig()
  }

  /**
   * Asks for the configuration while the server checks the station. What both say together is told once, after the later
   * of them. A request that a newer one has overtaken changes nothing any more.
   */
  async getConfigs(previousStationCode?: string): Promise<void> {
    const request = ++this.#requests
    const isOvertaken = () => this.isDisposed || request !== this.#requests
    this.#previousStationCode = previousStationCode
    let verification: StationVerdict | undefined
    const verifying = fetchVerifyStation().then((answer) => {
      verification = answer
    })
    if (this.state.content.kind === 'HomeV2GetConfigsErrorState') this.#show({ kind: 'HomeV2InitialLoading' })

    const place = presentPlace()
    const answer = await getConfigs({ previousStationCode, urlParams: this.#urlParams })
    if (isOvertaken()) return
    // The answer is for a station that the buyer has left meanwhile.
    if (place !== presentPlace()) return this.getConfigs(previousStationCode)

    const config = answer.ok ? answer.value : this.#standingConfig
    if (!config) return this.#show({ kind: 'HomeV2GetConfigsErrorState' })
    let hasAgreed = Promise.resolve(true)
    if (answer.ok) {
      this.#adopt(config)
      hasAgreed = agreeToTerms(config)
      if (!verification || !isShowPermanentOffBottomSheet(verification)) this.#showConfig(config)
    }
    await verifying
    if (isOvertaken()) return
    if (!verification) return answer.ok ? this.#startPopups(config, hasAgreed) : undefined
    await this.#tellOfStation(verification, answer.ok ? config.stationTooltip : undefined)
    if (isOvertaken()) return
    this.moments.send({ kind: 'HomeV2NeedToShowStationBottomSheet', verification })
    // Another station brings another configuration, and that one brings its popups.
    if (!isShow(verification) && !isValidStation(verification.station)) this.#startPopups(config, hasAgreed)
  }

  showSearchBar(): void {
    this.#change({ isSearchBarShown: true })
  }

  hideSearchBar(): void {
    this.#change({ isSearchBarShown: false })
  }

  /** From now on it stands at the top whenever it is shown. */
  pinSearchBar(): void {
    this.#change({ isSearchBarShown: false, isSearchBarPinned: true })
  }

  /** It scrolls with the blocks again. */
  unpinSearchBar(): void {
    this.#change({ isSearchBarShown: true, isSearchBarPinned: false })
  }

  /** The live-stream block tells whether it has something to show. */
  reportLiveStream(hasLiveStreamWidget: boolean): void {
    this.#change({ hasLiveStreamWidget })
  }

  hideLiveStreamWidget(): void {
    this.#change({ isLiveStreamWidgetHidden: true })
  }

  updateAvatar(avatar: string): void {
    if (avatar !== '') this.#change({ avatar })
  }

  showPrompt(prompt: HomePrompt): void {
    this.#change({ prompt })
  }

  /** Takes the prompt away if it is of one of these kinds; any when none is named. */
  hidePrompt(...kinds: readonly HomePrompt['kind'][]): void {
    const { prompt } = this.state
    if (prompt && (kinds.length === 0 || kinds.includes(prompt.kind))) this.#change({ prompt: undefined })
  }

  override dispose(): void {
    this.#cancelCollapse()
    super.dispose()
  }

  /** What the buyer sees, unless it was put together for a station that they have left. */
  get #standingConfig(): Config | undefined {
    const { content } = this.state
    const isShown = content.kind === 'HomeV2GetConfigsSuccessState' && this.#shownPlace === presentPlace()
    return isShown ? content.config : undefined
  }

  #showConfig(config: Config, { isFromCache = false } = {}): void {
    const widgets = config.widgets.map((widget, index) =>
      index < cachedBlocks
        ? { ...widget, cachedParams: { index, isCache: !isFromCache, isCachedConfig: isFromCache } }
        : widget,
    )
    const load = ++this.#loads
    this.#shownPlace = presentPlace()
    const { theme, header } = config
    // On their way while the home is drawn; the theme's colours stand in for them.
    if (theme) fetchImages([theme.backgroundImage, theme.headerImageCollapsed, theme.headerImageExpanded])
    this.#change({
      content: { kind: 'HomeV2GetConfigsSuccessState', load, isFromCache, config: { ...config, widgets } },
      avatar: header.profile.avatar,
      theme,
    })
    this.#cancelCollapse()
    if (!isExpandedAppBar(config) || !this.isAutoCollapsePending) return
    this.#cancelCollapse = after(5000, () => {
      if (!this.isAutoCollapsePending) return
      this.isAutoCollapsePending = false
      this.moments.send({ kind: 'HomeCollapseAppBar' })
    })
  }

  /** What a fresh configuration means for the wing and the host. */
  #adopt(config: Config): void {
    const { userType, algo } = config.trackingInternal
    this.#previousStationCode = undefined
    adoptConfig(config)
    void actionTrackingUserProperties({ user_type: userType })
    void getRank().then((rank) => rank.ok && this.#change({ rankIcon: rank.value }))
    if (!hasStationCodeOrRegionId()) return
    if (!this.#isTracked) trackHome({ sourcePageId: this.sourcePageId, userType, algo })
    this.#isTracked = true
    if (preferences.has('first_time_has_region')) return
    preferences.set('first_time_has_region', true)
    this.#isFirstTimeHasRegion = true
  }

  /** A closed station leaves nothing to shop; otherwise a message may come before the rest. */
  async #tellOfStation(verification: StationVerdict, tooltip?: Config['stationTooltip']): Promise<void> {
    if (isShowPermanentOffBottomSheet(verification)) return this.#show({ kind: 'HomeV2InitialLoading' })
    if (tooltip?.isShow && tooltip.content !== '')
      showHomeSnackBar({ type: 'success', message: tooltip.content })
    else if (this.#warning === '') return
    else {
      showHomeSnackBar({ type: 'warning', message: this.#warning })
      this.#warning = ''
    }
    // Whatever becomes of the message meanwhile, the rest follows.
    await pause(3000)
  }

  async #startPopups(config: Config, hasAgreed: Promise<boolean>): Promise<void> {
    const selection = config.regionSelection
    if (selection.regions.length > 0) {
      return this.moments.send({ kind: 'HomeRegionSelectionShown', selection })
    }
    if (this.isWithoutPopups || this.isTargetHomeFeed || this.#isFirstTimeHasRegion) return
    if (await hasAgreed) this.moments.send({ kind: 'HomePopupsStarted', config })
  }

  #show(content: HomeState['content']): void {
    this.#change({ content })
  }

  #change(part: Partial<HomeState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}

/** So many blocks keep their answers for the next opening. */
const cachedBlocks = 5

/** Lets the host show the terms; true when the buyer has agreed, now or before. */
async function agreeToTerms(config: Config): Promise<boolean> {
  if (!canShowTermConditionDialog(config)) return true
  return readBool((await showTermConditionDialog(config.termConditionDialog)).is_agree)
}
