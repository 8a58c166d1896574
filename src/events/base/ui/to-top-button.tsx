import type { ScrollController } from '@/common/ui/scroll/scroll-controller'

interface ToTopButtonProps {
  scroll: ScrollController
  isShown: boolean
}

/** The way back to the beginning of a long page. */
export function ToTopButton({ scroll, isShown }: ToTopButtonProps) {
  const rise = () => {
    if (scroll.offset > 1500) scroll.jumpTo(0)
    else void scroll.animateTo(0, { duration: 400, easing: 'ease-in' })
  }
  return (
    <button
      type="button"
      aria-label="Lên đầu trang"
      onClick={rise}
      className={`${roundButton} transition-[opacity,visibility] duration-200 ${isShown ? '' : 'invisible opacity-0'}`}
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24"
        fill="none"
        stroke="currentColor"
        strokeWidth="2"
        aria-hidden="true"
      >
        <path d="M5 4h14M12 20V8M6.5 13.5L12 8l5.5 5.5" />
      </svg>
    </button>
  )
}

/** The look and place of a button that floats over a page's lower corner. */
export const roundButton =
  'absolute right-12 bottom-47 z-3 flex size-45 items-center justify-center rounded-full bg-white text-body shadow-[0_2px_6px_#00000040]'
