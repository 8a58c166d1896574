import { channel, inPassing } from '@/platform/host/host'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Keeps a mark in the app's own preferences. Its widget on the phone's home screen loads anew by "needRefresh". */
    '/preferences setBool'(argument: [{ key: string; value: boolean }]): void
  }
}

/** The widget on the phone's home screen shows bills that are due. */
export const refreshHomeWidget = (): void =>
  void channel('/preferences').call('setBool', [{ key: 'needRefresh', value: true }], inPassing)
