import { useLayoutEffect, useRef } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'

/** Shows a sale's rules, which are HTML, in a sheet that can be pulled to any height. */
export const showSaleRules = (rules: string): Promise<unknown> =>
  showDialog(<RulesSheet rules={rules} />, {
    kind: 'sheet',
    align: 'fill',
    transition: 'up',
    barrier: 'rgb(0 0 0 / 54%)',
    label: 'Thể lệ',
    overlay: true,
  })

/** The sheet rises by being scrolled, so one drag raises it and goes on through its text. */
function RulesSheet({ rules }: { rules: string }) {
  const scroller = useRef<HTMLDivElement>(null)
  const close = useClose()
  useLayoutEffect(() => {
    const { current } = scroller
    // A quarter of the screen shows at the least, and four fifths at first.
    if (current) current.scrollTop = current.clientHeight * 0.55
  }, [])
  return (
    <div
      ref={scroller}
      className="mt-[env(safe-area-inset-top)] min-h-0 grow overflow-y-auto overscroll-none [scrollbar-width:none]"
    >
      <button
        type="button"
        tabIndex={-1}
        aria-hidden
        className="block h-3/4 w-full cursor-default"
        onClick={() => close()}
      />
      <div className="flex min-h-full flex-col rounded-t-8 bg-white pb-[env(safe-area-inset-bottom)] text-ink">
        <header className="sticky top-0 z-1 grid h-60 shrink-0 grid-cols-[56px_1fr_56px] items-center rounded-t-8 border-line border-b bg-white pt-16 text-center">
          <CloseButton className="justify-self-center text-muted" />
          <h2 className="font-medium text-16">Thể lệ</h2>
        </header>
        <HtmlView
          html={rules}
          onLinkTap={(link) => void actionDeepLinkZorvo(link)}
          className="p-16 text-14"
        />
        <p className="px-16 text-14">
          Phiên bản:
          <br />
          1.6.0+1
        </p>
        <button
          type="button"
          onClick={() => close()}
          className="m-16 h-48 shrink-0 rounded-4 bg-primary font-bold text-14 text-white active:bg-primary-dark"
        >
          Hiểu rồi nha
        </button>
      </div>
    </div>
  )
}
