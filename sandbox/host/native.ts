import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { closeModule, hostState, openNatively, signIn } from '../host-state'

export default {
  [setting('channels.native', '/native')]: {
    actionCloseScreen: closeModule,
    actionGetUDID: () => hostState.state.device.udid,
    actionGetUserInfo: () => JSON.stringify(hostState.state.user ?? {}),
    actionLoginEvent: signIn,
    actionDeepLink: (argument: unknown) => openNatively('Deep link', mapIn(argument).url),
    actionOpenWebView: (argument: unknown) => openNatively('Web view', mapIn(argument).url),
    actionShare: (argument: unknown) => openNatively('Share', mapIn(argument).shareUrl),
    actionChatWithShop: (argument: unknown) => openNatively('Chat with shop', mapIn(argument).merchantId),
    actionAddToCart: true,
  },
} satisfies HostAnswers
