import type { ComponentType } from 'react'

/** A checkout's part that brings its order along: the confirm page knows nothing of it. Make it once, with the checkout. */
export const withProps =
  <P extends object>(View: ComponentType<P>, props: P): ComponentType =>
  () => <View {...props} />
