/*
 * Draws the closing screen of a linking attempt from the `LinkResult` that `LinkFlow.show` hands
 * to `openPage`. The status picks the mark, the texts are printed as given, and an optional main
 * action sits above the way home. That action receives the page's own `send`, so a request it
 * makes can show the page as loading. Going back leads home as well.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { type Send, useRequest } from '../base/kit/use-request'
import { goHome } from '../base/wallet-pages'

export interface LinkResult {
  /**
   * 'unknown' is an outcome still open, so it gets moving dots instead of an icon.
   */
  status: 'success' | 'failure' | 'unknown'
  title: string
  /**
   * A node, since the failure text holds a button for the support address.
   */
  message: ReactNode
  /** What follows, beside the way home. */
  main?: { label: string; onTap: (send: Send) => void }
}

/** How linking a bank or a card ended. */
export default function LinkResultPage({ status, title, message, main }: LinkResult) {
  const { isLoading, send } = useRequest()
  return (
    <PageFrame
      bar="none"
      isLoading={isLoading}
      onBack={goHome}
      isStill
      footer={
        <div className="flex flex-col gap-12">
          {main && <MainButton label={main.label} onTap={() => main.onTap(send)} />}
          <MainButton label="Về màn hình chính" look={main ? 'plain' : 'filled'} onTap={goHome} />
        </div>
      }
    >
      <div className="flex h-full flex-col items-center justify-center px-24 text-center text-14">
        {status === 'unknown' ? (
          <WaitingDots />
        ) : (
          <StatusIcon status={status === 'success' ? 'success' : 'error'} size={60} />
        )}
        <h1 className="mt-40 text-16 font-bold">{title}</h1>
        <p className="mt-8 leading-21 whitespace-pre-line">{message}</p>
      </div>
    </PageFrame>
  )
}
