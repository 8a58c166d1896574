/*
 * Draws three kinds of message box, none of which holds state: a framed hint, an error with a
 * button, and a titled section on a tinted ground. In each, the text takes the remaining width and
 * may shrink below its natural size, so a long message wraps beside its icon or button instead of
 * pushing it out.
 */
import type { ReactNode } from 'react'
import { BaseCard } from './base-card'
import { StatusIcon } from './status-icon'

/**
 * Without a color, the sign falls back to that of its status and the text to its class, since an
 * undefined inline colour sets nothing.
 */
interface WarningMessageProps {
  message: string
  /** A CSS colour for the sign and the text. */
  color?: string
  /** Margins. */
  className?: string
}

/** A hint in an orange frame. */
export const WarningMessage = ({ message, color, className = '' }: WarningMessageProps) => (
  <div className={`flex items-start gap-8 rounded-4 border border-[#f4a66e] bg-[#fdede2] p-8 ${className}`}>
    <span className="pt-3">
      <StatusIcon status="warning" color={color} />
    </span>
    <p className="min-w-0 grow text-utility-ink" style={{ color }}>
      {message}
    </p>
  </div>
)

/**
 * The message has the alert role, so screen readers can announce it when it appears without focus
 * moving there.
 */
interface WarningTextProps {
  message: string
  buttonText?: string
  onTap: () => void
}

/** What is wrong with a choice, and the way to choose again. */
export const WarningText = ({ message, buttonText = 'Chọn lại', onTap }: WarningTextProps) => (
  <BaseCard>
    <div className="flex items-start gap-8 rounded-4 border border-brand-line bg-[#fde5e4] p-11">
      <p role="alert" className="min-w-0 grow text-brand">
        {message}
      </p>
      <button
        type="button"
        onClick={() => onTap()}
        className="h-30 w-80 shrink-0 rounded-4 bg-white text-12 font-bold text-body"
      >
        {buttonText}
      </button>
    </div>
  </BaseCard>
)

interface MessageSectionWarningProps {
  title: string
  /**
   * Line breaks in it are kept, while runs of spaces collapse into one.
   */
  message: string
  /** A CSS colour. */
  backgroundColor?: string | undefined
  /** 16 by 16. */
  icon?: ReactNode
  /** Margins. */
  className?: string
}

export const MessageSectionWarning = ({
  title,
  message,
  backgroundColor = 'var(--color-warning-tint)',
  icon = <StatusIcon status="warning" />,
  className = '',
}: MessageSectionWarningProps) => (
  <div
    className={`flex items-start gap-22 rounded-8 p-16 text-body ${className}`}
    style={{ background: backgroundColor }}
  >
    <span className="size-16 shrink-0">{icon}</span>
    <div className="min-w-0 grow">
      <p className="mb-8 font-bold">{title}</p>
      <p className="whitespace-pre-line">{message}</p>
    </div>
  </div>
)
