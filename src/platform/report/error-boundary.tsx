import { Component, type ReactNode } from 'react'
import { Signal } from '../state/signal'

/** Views that failed to draw; analytics hears of them. */
export const viewErrors = new Signal<unknown>()

/** Keeps a view that fails to draw from taking the others with it: an empty place remains. */
export class ErrorBoundary extends Component<{ children: ReactNode; fallback?: ReactNode }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    viewErrors.send(error)
  }

  override render() {
    return this.state.hasFailed ? (this.props.fallback ?? null) : this.props.children
  }
}
