import type { CSSProperties, ReactNode } from 'react'
import { showDialog } from '@/platform/navigation/show-dialog'

/* A guide that darkens the page, lifts one element out of it and explains it in a bubble. */

/** Shows a guide until the buyer taps beside it. What it draws is placed on the whole screen. */
export const showCase = (content: ReactNode, label: string): void =>
  void showDialog(<div className="pointer-events-none! relative size-full">{content}</div>, {
    overlay: true,
    align: 'fill',
    barrier: 'rgb(15 30 41 / 80%)',
    transition: 'fade',
    duration: 200,
    label,
  })

interface TooltipProps {
  title: string
  content: string
  className: string
  style: CSSProperties
  /** Its buttons. */
  children: ReactNode
}

export const Tooltip = ({ title, content, className, style, children }: TooltipProps) => (
  <section
    className={`pointer-events-auto absolute rounded-8 bg-white px-16 py-12 text-body ${className}`}
    style={style}
  >
    <h2 className="font-bold">{title}</h2>
    <p className="my-8">{content}</p>
    <div className="flex justify-end gap-16">{children}</div>
  </section>
)

export const ShowCaseButton = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button type="button" onClick={onTap} className="-my-8 py-8 text-14 text-info">
    {label}
  </button>
)

/** Points down; turned round, up. */
export const Arrow = ({ className = '', style }: { className?: string; style: CSSProperties }) => (
  <svg
    viewBox="0 0 16 8"
    width="16"
    height="8"
    className={`absolute fill-white ${className}`}
    style={style}
    aria-hidden="true"
  >
    <path d="M0 0h16L8 8z" />
  </svg>
)
