import type { ReactNode } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { closeCheckout, leaveForHome } from '../checkout-channel'

interface ErrorPageProps {
  title: string
  heading: string
  /** What happened, above the way out. */
  children: ReactNode
  buttonText?: string
  buttonClassName?: string
  /** Another button, before the way out. */
  action?: ReactNode
}

/** A checkout that can't go on. Every way leads out of it. */
export const ErrorPage = ({
  title,
  heading,
  children,
  buttonText = 'Quay về trang chủ',
  buttonClassName = 'border-primary',
  action,
}: ErrorPageProps) => (
  <div className="flex size-full flex-col bg-surface">
    <AppBar title={title} leading={<BackButton onClick={closeCheckout} />} centerTitle />
    <main className="flex min-h-0 grow flex-col items-center overflow-y-auto px-16 py-24">
      <Alert />
      <h1 className="mt-16 text-center text-16 font-bold text-body">{heading}</h1>
      <section className="mt-16 flex w-full flex-col items-center rounded-8 bg-white p-16 text-14">
        <div className="w-full whitespace-pre-line">{children}</div>
        <div className="mt-24 flex flex-wrap justify-center gap-12">
          {action}
          <button
            type="button"
            onClick={leaveForHome}
            className={`h-36 min-w-157 rounded-4 border px-12 text-14 text-primary ${buttonClassName}`}
          >
            {buttonText}
          </button>
        </div>
      </section>
    </main>
  </div>
)

const Alert = () => (
  <svg viewBox="0 0 96 96" className="size-96 shrink-0" aria-hidden="true">
    <circle cx="48" cy="48" r="40" fill="#fdebec" />
    <path d="M48 26v28" stroke="#e5101d" strokeWidth="7" strokeLinecap="round" />
    <circle cx="48" cy="68" r="4.5" fill="#e5101d" />
  </svg>
)
