import { channel } from '../host/host'

export type SystemOverlay = 'top' | 'bottom'
export type Orientation = 'portraitUp' | 'portraitDown' | 'landscapeLeft' | 'landscapeRight'

declare module '../host/contract' {
  interface HostCalls {
    '/screen setSystemOverlays'(argument: [{ overlays: readonly SystemOverlay[] }]): void
    '/screen setPreferredOrientations'(argument: [{ orientations: readonly Orientation[] }]): void
  }
}

const native = channel('/screen')

/** Shows these of the system's bars (status above, navigation below) and hides the others. */
export async function setSystemOverlays(overlays: readonly SystemOverlay[]): Promise<void> {
  await native.call('setSystemOverlays', [{ overlays }])
}

/** Lets the screen turn to these sides only. A host that can't turn leaves it as it is. */
export async function setPreferredOrientations(orientations: readonly Orientation[]): Promise<void> {
  await native.call('setPreferredOrientations', [{ orientations }])
}
