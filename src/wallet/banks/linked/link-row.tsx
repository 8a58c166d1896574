import type { ReactNode } from 'react'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { SwipeRow } from '@/common/ui/scroll/swipe-row'
import { BankLogo } from '../../base/linked-banks/bank-logo'

interface LinkRowProps {
  logo: string | undefined
  /** Whose it is, where neither line says so. */
  owner?: string | undefined
  /** The small line above the title: what kind of link it is. */
  kind: string
  title: string
  isBusy: boolean
  /** It can't be used today. */
  isFaint?: boolean
  onUnlink: () => void
  /** What is still to be done with it. */
  children?: ReactNode
}

/** A linked account. Pulled to the left, or by the dots at its end, it shows how to take it off. */
export const LinkRow = ({
  logo,
  owner,
  kind,
  title,
  isBusy,
  isFaint = false,
  onUnlink,
  children,
}: LinkRowProps) => (
  <div className="border-line border-b">
    <SwipeRow
      actions={
        <button
          type="button"
          aria-label={`Xóa liên kết ${owner ?? title}`}
          disabled={isBusy}
          onClick={onUnlink}
          className="grid w-64 place-items-center text-error"
        >
          <Bin />
        </button>
      }
    >
      {(toggle) => (
        <div className="flex min-h-70 items-center gap-12 pl-16">
          <span className={isFaint ? 'opacity-20' : ''}>
            <BankLogo url={logo} name={owner} />
          </span>
          <div className={`min-w-0 grow ${isFaint ? 'text-faint' : ''}`}>
            {kind && <p className={`line-clamp-2 text-12 ${isFaint ? '' : 'text-muted'}`}>{kind}</p>}
            <p className="mt-3 truncate text-14 font-semibold">{title}</p>
          </div>
          {isBusy ? (
            <span className="grid size-48 place-items-center">
              <CircularLoading size={20} lineWidth={2} color="var(--color-wallet)" />
            </span>
          ) : (
            <button
              type="button"
              aria-label={`Tuỳ chọn ${owner ?? title}`}
              onClick={toggle}
              className="grid h-70 w-48 place-items-center text-faint"
            >
              <svg viewBox="0 0 4 18" className="h-18 w-4" fill="currentColor" aria-hidden="true">
                <circle cx="2" cy="2" r="2" />
                <circle cx="2" cy="9" r="2" />
                <circle cx="2" cy="16" r="2" />
              </svg>
            </button>
          )}
        </div>
      )}
    </SwipeRow>
    {children}
  </div>
)

const Bin = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.8"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M4 6.5h16M9.5 6V4h5v2M6 6.5l1 13.5h10l1-13.5M10 10.5v6M14 10.5v6" />
  </svg>
)
