/*
 * Shows a dark waiting dialog over the whole app while a promise is pending, and hands the
 * promise's result or failure on to the caller.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'

/** Covers the screen until the task has ended. A tap uncovers it sooner; "back" doesn't. */
export async function withLoadingDialog<T>(task: Promise<T>): Promise<T> {
  const route = new Route(<LoadingDialog />, {
    kind: 'dialog',
    align: 'fill',
    barrier: 'rgb(0 0 0 / 70%)',
    label: waitText,
  })
  // Not awaited, as the task's end, not the dialog's, is what the caller waits for.
  void rootNavigator.pushRoute(route)
  try {
    // The await matters: without it, finally would close the dialog at once.
    return await task
  } finally {
    rootNavigator.close(route)
  }
}

function LoadingDialog() {
  // Closing by a tap cancels nothing; the task runs on.
  const close = useClose()
  useBackHandler(() => true)
  return (
    <button
      type="button"
      className="flex size-full flex-col items-center justify-center gap-10 font-bold text-14 text-white italic"
      onClick={() => close()}
    >
      <span className="rounded-full bg-white">
        <BrandSpinner />
      </span>
      {waitText}
    </button>
  )
}

const waitText = 'Đợi xíu bạn nhé...'
