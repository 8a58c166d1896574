import type { ReactNode } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { PageFrame } from './page-frame'

export interface BankPageProps {
  title?: string
  url?: string
  /** A page's HTML, as a service handed it over; `url` is then its base. */
  html?: string
  headers?: Readonly<Record<string, string>>
  /** Addresses that match this regular expression are told, not loaded. */
  stopAt?: string
  /** Asked by the phone before the page is left. */
  quit?: { title?: string; message: string }
  /** Hears where the page has come to, stopped addresses included; answers true when that ends it. */
  isEnd?: (url: string) => boolean
}

/**
 * Opens a page of a bank's, which the phone draws over ours, and completes with the address that ended it; with nothing
 * when the buyer left. Neither proves how the bank has decided: ask the service.
 */
export const openBankPage = (props: BankPageProps): Promise<string | undefined> =>
  rootNavigator.push<string>(<BankPage {...props} onEnd={(url) => rootNavigator.pop(url)} />)

interface BankPageViewProps extends BankPageProps {
  onEnd: (url: string | undefined) => void
  /** Shows that the transaction is being processed in place of the bank's page. */
  isProcessing?: boolean
  /** To be seen until the bank's page is. */
  children?: ReactNode
}

/** The same for a page that does something with the addresses itself. */
export const BankPage = ({ title = 'Web' }: BankPageViewProps) => <PageFrame title={title}>{null}</PageFrame>
