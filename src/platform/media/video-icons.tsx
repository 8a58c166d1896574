import type { ReactNode } from 'react'

/* The signs on the buttons over a video, as large as the text around them and in its colour. */

export const PlayIcon = () => (
  <Icon>
    <path d="M7 4.5v15L19.5 12z" />
  </Icon>
)

export const PauseIcon = () => (
  <Icon>
    <path d="M6 5h4v14H6zM14 5h4v14h-4z" />
  </Icon>
)

export const ExpandIcon = () => (
  <Icon>
    <path d="M5 14h2v3h3v2H5zM5 10V5h5v2H7v3zM17 17v-3h2v5h-5v-2zM14 5h5v5h-2V7h-3z" />
  </Icon>
)

export const CollapseIcon = () => (
  <Icon>
    <path d="M8 19v-3H5v-2h5v5zM5 10V8h3V5h2v5zM14 19v-5h5v2h-3v3zM16 5v3h3v2h-5V5z" />
  </Icon>
)

export const VolumeIcon = ({ isMuted }: { isMuted: boolean }) => (
  <Icon>
    <path d="M3 9v6h4l5 5V4L7 9z" />
    <path
      d={isMuted ? 'm15 9 6 6m0-6-6 6' : 'M14.5 8.5a5 5 0 0 1 0 7M16.5 5a9.5 9.5 0 0 1 0 14'}
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
    />
  </Icon>
)

/** An arrow around: clockwise, the video goes on. */
export const SkipIcon = ({ isForward }: { isForward: boolean }) => (
  <Icon className={isForward ? '' : '-scale-x-100'}>
    <path d="M12 5V1l5 5-5 5V7a6 6 0 1 0 6 6h2a8 8 0 1 1-8-8z" />
  </Icon>
)

function Icon({ className = '', children }: { className?: string; children: ReactNode }) {
  return (
    <svg viewBox="0 0 24 24" fill="currentColor" className={`size-[1em] ${className}`} aria-hidden="true">
      {children}
    </svg>
  )
}
