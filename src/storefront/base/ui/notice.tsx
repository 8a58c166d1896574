/*
 * Fills at least the height it is given with a centred column of a drawing, a heading and a
 * sentence, and puts a button below them when there is a label for one.
 */
import { WideButton } from '@/common/ui/kit/buttons'

interface NoticeProps {
  title: string
  /** What the buyer may do about it. */
  text: string
  /**
   * Without a label, or with an empty one, no button is drawn and `onTap` has nothing to call it.
   */
  buttonLabel?: string
  /**
   * Passed to the button as it is; the label alone decides whether there is one.
   */
  onTap?: () => void
}

/** Says that there is nothing here, and leads on. */
export const Notice = ({ title, text, buttonLabel, onTap }: NoticeProps) => (
  <div className="flex min-h-full w-full grow flex-col items-center bg-surface px-16 pt-28 pb-24 text-center">
    <EmptyStreet />
    <h2 className="mt-16 text-16 font-bold text-ink">{title}</h2>
    <p className="mt-8 px-22 text-body">{text}</p>
    {buttonLabel && <WideButton label={buttonLabel} onTap={onTap} className="mt-24" />}
  </div>
)

/**
 * Hidden from screen readers, as the heading and the text already say what it shows.
 */
const EmptyStreet = () => (
  <svg viewBox="0 0 206 160" className="h-160 w-206" aria-hidden="true">
    <ellipse cx="103" cy="146" rx="92" ry="10" fill="var(--color-line)" />
    <path d="M22 146V82h44v64M140 146V70h46v76" fill="var(--color-line-strong)" />
    <path d="M56 146V96h94v50z" fill="white" />
    <path d="M50 78h106l8 20H42z" fill="var(--color-brand-line)" />
    <path d="M68 78h18l-3 20H61zM103 78h18l3 20h-21zM138 78h18l8 20h-21z" fill="white" opacity=".7" />
    <path d="M68 110h34v22H68zM116 110h22v36h-22z" fill="var(--color-line)" />
    <path
      d="M103 8a24 24 0 0 0-24 24c0 17 24 38 24 38s24-21 24-38a24 24 0 0 0-24-24z"
      fill="var(--color-brand)"
    />
    <path d="M95 24l16 16M111 24L95 40" stroke="white" strokeWidth="4" strokeLinecap="round" />
  </svg>
)
