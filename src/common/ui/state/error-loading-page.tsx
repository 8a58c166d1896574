import { isNotEmpty } from '@/platform/format/empty'

interface ErrorLoadingPageProps {
  /** Without it the button is grey. */
  onRetry?: (() => void) | undefined
  message?: string | undefined
  /** What the button says, where it does something else than trying again. */
  action?: string
}

/** Stands in place of a page whose data couldn't be loaded. */
export const ErrorLoadingPage = ({ onRetry, message, action = 'Thử lại' }: ErrorLoadingPageProps) => (
  <div className="flex size-full flex-col items-center justify-center px-16">
    <SadFace />
    <p className="mt-21 mb-32 whitespace-pre-line text-center text-14 text-[#8e8e8e]">
      {isNotEmpty(message) ? message : 'Không tải được dữ liệu.\nXin vui lòng thử lại'}
    </p>
    <button
      type="button"
      disabled={!onRetry}
      onClick={onRetry}
      className="h-36 min-w-88 rounded-2 bg-primary px-16 text-14 text-white shadow-[0_2px_4px_#00000040] active:bg-primary-dark disabled:bg-line disabled:text-faint disabled:shadow-none"
    >
      {action}
    </button>
  </div>
)

const SadFace = () => (
  <svg viewBox="0 0 109 94" className="ml-10 h-94 w-109" aria-hidden="true">
    <circle cx="50" cy="47" r="42" fill="#f2f3f4" />
    <circle cx="50" cy="47" r="42" fill="none" stroke="#cfd2d4" strokeWidth="3" />
    <g fill="#8e8e8e">
      <circle cx="36" cy="40" r="4.5" />
      <circle cx="64" cy="40" r="4.5" />
    </g>
    <path d="M35 67c7-10 23-10 30 0" fill="none" stroke="#8e8e8e" strokeWidth="3.5" strokeLinecap="round" />
    <path d="M92 10c6 8 9 13 9 17a9 9 0 0 1-18 0c0-4 3-9 9-17z" fill="#cfd2d4" />
  </svg>
)
