import type { ReactNode } from 'react'
import { PageFrame } from '../base/kit/page-frame'

interface StepFrameProps {
  title: string
  subtitle: string
  children: ReactNode
  /** Pinned to the foot: what goes on. */
  bottom?: ReactNode
  isLoading?: boolean
}

/** What all steps of signing in look like: a greeting, and one thing to do in the free space below it. */
export const StepFrame = ({ title, subtitle, children, bottom, isLoading = false }: StepFrameProps) => (
  <PageFrame isLoading={isLoading} footer={bottom}>
    <div className="flex min-h-full flex-col px-37">
      <StepHeading title={title} subtitle={subtitle} />
      <div className="flex grow flex-col justify-center py-24">{children}</div>
    </div>
  </PageFrame>
)

export const StepHeading = ({ title, subtitle }: { title: string; subtitle?: string }) => (
  <header className="whitespace-pre-line text-center">
    <h2 className="text-20 font-bold">{title}</h2>
    {subtitle && <p className="mt-12 text-14 leading-18 font-medium">{subtitle}</p>}
  </header>
)

/** Why the last try failed. */
export const StepError = ({ children }: { children: ReactNode }) => (
  <p role="alert" className="mt-12 min-h-18 text-center text-14 leading-18 font-medium text-brand">
    {children}
  </p>
)
