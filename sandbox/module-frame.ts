import type { ChannelName, ModuleCalls } from '@/platform/host/contract'
import { channelName } from '@/platform/host/host'
import { Cubit } from '@/platform/state/cubit'
import { choices, chosenPayload } from './choices'
import { hostAnswers } from './host-answers'
import { serveHost } from './host-port'
import { closeModule, hostState, phoneScreen } from './host-state'
import roboto from './roboto.css?inline'
import { routeText } from './routes'
import { webView } from './web-view'

/** The number of the present opening: each has a frame of its own. Nothing while the module is closed. */
export const opening = new Cubit<number | undefined>(1)

export function openModule(): void {
  webView.update(undefined)
  phoneScreen.update({ isClosed: false })
  opening.update(++count)
}

// The app takes the web view away when its screen has slid out; what the module does until then still counts.
phoneScreen.subscribe(({ isClosed }) => {
  if (isClosed) setTimeout(() => phoneScreen.state.isClosed && opening.update(undefined), 500)
})

/** Does for a loaded frame what the native app does for its web view. */
export function connectModule(next: HTMLIFrameElement): void {
  const isReload = frame === next
  frame = next
  const { contentWindow, contentDocument } = frame
  if (!contentWindow || !contentDocument) return
  const style = contentDocument.createElement('style')
  style.textContent = `${roboto} * { scrollbar-width: none }`
  contentDocument.head.append(style)

  showNetwork()

  const { port1, port2 } = new MessageChannel()
  if (host && isReload) host.connect(port1)
  else host = serveHost(port1, hostAnswers())
  contentWindow.postMessage('zorvo-host', location.origin, [port2])
  sendRoute()
}

/** Tells the module its route; one that is open already only goes back to its first screen. */
export function sendRoute(): void {
  const payload = chosenPayload(choices.state, hostState.state)
  callModule('/root onReset', routeText(choices.state.route, payload) || null)
}

export function callModule<Call extends keyof ModuleCalls>(
  call: Call,
  argument: Parameters<ModuleCalls[Call]>[0],
): void {
  const [channel, method = ''] = call.split(' ')
  void host?.call(channelName(channel as ChannelName), method, argument)
}

/** The phone's back button. A module that has nothing to go back to is closed, as the app does it. */
export function pressBack(): void {
  const { isClosed, opened } = phoneScreen.state
  const navigation = frame?.contentWindow?.navigation
  if (opened) phoneScreen.update({ isClosed })
  else if (navigation?.canGoBack) navigation.back()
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

/** A phone without network also says so. */
function showNetwork(): void {
  const module = frame?.contentWindow
  const isOnline = choices.state.network !== 'offline'
  if (!module || module.navigator.onLine === isOnline) return
  Object.defineProperty(module.navigator, 'onLine', { value: isOnline, configurable: true })
  module.dispatchEvent(new Event(isOnline ? 'online' : 'offline'))
}
choices.subscribe(showNetwork)

let count = 1
let frame: HTMLIFrameElement | undefined
let host: ReturnType<typeof serveHost> | undefined
