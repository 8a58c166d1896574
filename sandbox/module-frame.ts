import type { ChannelName, ModuleCalls } from '@/platform/host/contract'
import { channelName } from '@/platform/host/host'
import { Cubit } from '@/platform/state/cubit'
import { choices, chosenPayload, connectivity } from './choices'
import { hostAnswers } from './host-answers'
import { serveHost } from './host-port'
import { closeModule, type HostState, hostState, phoneScreen } from './host-state'
import { type OpenedWallet, openedWallet } from './opened-wallet'
import roboto from './roboto.css?inline'
import { routeText } from './routes'
import { webView } from './web-view'

/** The number of the present opening: each has a frame of its own. Nothing while the module is closed. */
export const opening = new Cubit<number | undefined>(1)

export function openModule(): void {
  openedWallet.state?.close(null)
  webView.update(undefined)
  phoneScreen.update({ isClosed: false })
  opening.update(++count)
}

// The app takes the web view away when its screen has slid out; what the module does until then still counts.
phoneScreen.subscribe(({ isClosed, opened }) => {
  if (isClosed) setTimeout(() => phoneScreen.state.isClosed && opening.update(undefined), 500)
  else setInFront(!opened && !openedWallet.state)
})

/** Does for a loaded frame what the native app does for its web view. */
export function connectModule(next: HTMLIFrameElement): void {
  const isReload = frame === next
  frame = next
  const { contentWindow, contentDocument } = frame
  if (!contentWindow || !contentDocument) return
  dress(contentDocument)
  showNetwork()

  const { port1, port2 } = new MessageChannel()
  if (host && isReload) host.connect(port1)
  else host = serveHost(port1, lowerAnswers())
  contentWindow.postMessage('zorvo-host', location.origin, [port2])
  // The phone may have ended the module while the wallet lies above it.
  void host.call(channelName('/root'), 'onReset', presentRoute())
}

/** A page that the wallet above has opened isn't the module's to close. */
function lowerAnswers() {
  const answers = hostAnswers()
  const close = () => (upper ? null : webView.update(undefined))
  Object.assign(answers[channelName('/webview')] ?? {}, { close })
  Object.assign(answers[channelName('/channel/tirsel.plugin')] ?? {}, { 'webview:close': close })
  return answers
}

/** Phones have the font, and show no scroll bars. */
function dress(page: Document): void {
  const style = page.createElement('style')
  style.textContent = `${roboto} * { scrollbar-width: none }`
  page.head.append(style)
}

/** Does the same for the e-wallet above the module. What the phone tells is for the upper one until that is closed. */
export function connectWallet(frame: HTMLIFrameElement, { route, close }: OpenedWallet): void {
  const { contentWindow, contentDocument } = frame
  if (!contentWindow || !contentDocument) return
  dress(contentDocument)
  const { port1, port2 } = new MessageChannel()
  const answers = hostAnswers()
  const [main, own] = [channelName('/channel/main'), channelName('/channel/tirsel')]
  answers[main] = { ...answers[main], actionCloseScreen: ([result]: unknown[]) => close(result) }
  answers[own] = { ...answers[own], actionCloseScreen: () => close(null) }
  upper = { host: serveHost(port1, answers), view: contentWindow }
  contentWindow.postMessage('zorvo-host', location.origin, [port2])
  callModule('/root onReset', route)
}
openedWallet.subscribe((wallet) => {
  upper = undefined
  webView.update(undefined)
  setInFront(!wallet)
})

/** Tells the module its route; one that is open already only goes back to its first screen. */
export const sendRoute = (): void => callModule('/root onReset', presentRoute())

const presentRoute = () =>
  routeText(choices.state.route, chosenPayload(choices.state, hostState.state)) || null

/** Somebody signs in or out in the app, which keeps its web view: the module hears of it by the next route. */
export function changeUser(user: HostState['user']): void {
  hostState.update((state) => ({ ...state, user }))
  openedWallet.state?.close(null)
  if (phoneScreen.state.isClosed) openModule()
  else sendRoute()
}

export function callModule<Call extends keyof ModuleCalls>(
  call: Call,
  argument: Parameters<ModuleCalls[Call]>[0],
): void {
  const [channel, method = ''] = call.split(' ')
  void (upper?.host ?? host)?.call(channelName(channel as ChannelName), method, argument)
}

/** The phone's back button. A module that has nothing to go back to is closed, as the app does it. */
export function pressBack(): void {
  const { isClosed, opened } = phoneScreen.state
  const navigation = (upper?.view ?? frame?.contentWindow)?.navigation
  if (opened) phoneScreen.update({ isClosed })
  else if (navigation?.canGoBack) navigation.back()
  else if (openedWallet.state) openedWallet.state.close(null)
  else closeModule()
}

/** Puts the app into the background, or back in front. */
export function setInFront(isInFront: boolean): void {
  const page = frame?.contentDocument
  if (!page) return
  Object.defineProperty(page, 'visibilityState', {
    value: isInFront ? 'visible' : 'hidden',
    configurable: true,
  })
  page.dispatchEvent(new Event('visibilitychange'))
}

/** A phone without network also says so. True when that is news. */
function showNetwork(): boolean {
  const module = frame?.contentWindow
  const isOnline = connectivity() !== 'none'
  if (!module || module.navigator.onLine === isOnline) return false
  Object.defineProperty(module.navigator, 'onLine', { value: isOnline, configurable: true })
  module.dispatchEvent(new Event(isOnline ? 'online' : 'offline'))
  return true
}
choices.subscribe(() => showNetwork() && callModule('/connectivity_status changed', connectivity()))

let count = 1
let frame: HTMLIFrameElement | undefined
let host: ReturnType<typeof serveHost> | undefined
let upper: { host: ReturnType<typeof serveHost>; view: Window } | undefined
