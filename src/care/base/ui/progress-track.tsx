import { Fragment } from 'react'

interface ProgressTrackProps {
  title: string
  /** How it stands, in a word or two. */
  information: string
  steps?: number
  /** The step that is going on, counted from 0; beyond the last one, all are done. */
  current: number
}

/** How far a claim has come: a dot for each step, joined by a line. */
export const ProgressTrack = ({ title, information, steps = 4, current }: ProgressTrackProps) => (
  <div>
    <p className="mb-12 flex justify-between gap-8 text-14 text-body">
      <b>{title}</b>
      <span className="text-12 text-muted">{information}</span>
    </p>
    <div
      role="progressbar"
      aria-label={title}
      aria-valuemin={0}
      aria-valuemax={steps}
      aria-valuenow={Math.min(current, steps)}
      aria-valuetext={information}
      className="flex items-center"
    >
      {Array.from({ length: steps }, (_, step) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place
        <Fragment key={step}>
          {step > 0 && (
            <span className={`-mx-2 h-4 grow ${step <= current ? 'bg-brand' : 'bg-line-strong'}`} />
          )}
          <span
            className={`relative flex size-16 items-center justify-center rounded-full ${step < current ? 'bg-brand' : 'bg-white'}`}
          >
            <span
              className={`size-10 rounded-full ${step < current ? 'bg-white' : step === current ? 'bg-brand' : 'bg-line-strong'}`}
            />
          </span>
        </Fragment>
      ))}
    </div>
  </div>
)
