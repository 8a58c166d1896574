/*
 * Shows the staff member who takes care of the buyer, or a field for a code when there is nobody.
 * The bloc's state decides between the staff member, a retry and the field; while the first answer
 * is awaited, only the bar stands there. Opening the page, retrying and sending a code all go
 * through one function, which either asks who is there or binds the code.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { scanQRCode } from '@/grocery/base/core/grocery-channel'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { SalemanArguments } from '../pages'
import type { Saleman } from './saleman-api'
import { SalemanBloc } from './saleman-bloc'

/** Who takes care of the buyer; without anybody, the buyer finds someone by a code. */
export default function SalemanPage({ salesmanCode = '' }: SalemanArguments) {
  const bloc = useOwnBloc(() => new SalemanBloc())
  const { status, saleman } = useBloc(bloc)

  // An empty code only asks who is there; any other is sent to be bound, and the answer to that
  // also settles what the page shows. So a page opened by a link with a code starts without asking
  // for the present staff member.
  const find = async (code: string) => {
    if (code === '') return withSpinner(bloc.fetch())
    // If a typed code gets no answer, the loaded state stays, and with it the field and its text.
    // The same failure for a link's code, with nothing loaded yet, leads to the retry.
    const message = await withSpinner(bloc.bind(code))
    // The buyer may have left while the request ran; the dialog would then appear over some other
    // page. There is no message when the buyer was bound before.
    if (message && !bloc.isDisposed)
      await showConfirmDialog({ title: 'Thông báo', description: message, buttonText: 'OK' })
  }
  // An effect event reads the current code without being a dependency, so the effect runs once on
  // mounting and a code is not sent again by a later drawing.
  const start = useEffectEvent(() => void find(salesmanCode))
  useEffect(() => start(), [])

  // Loading and failing don't count as having nobody. Otherwise the field and the scan button
  // would invite a buyer to enter a code who may have someone already.
  const isMissing = status === 'loaded' && !saleman
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title="Nhân viên chăm sóc cho tôi"
        showBottomBorder
        actions={
          isMissing
            ? [
                <button
                  key="scan"
                  type="button"
                  aria-label="Quét mã QR"
                  onClick={() => void scanQRCode()}
                  className="flex size-48 items-center justify-center text-muted"
                >
                  <ZVResourceImage image="icon24_qr_code" width={24} height={24} iconColor="currentColor" />
                </button>,
              ]
            : []
        }
      />
      {saleman && <Staff saleman={saleman} onRefresh={() => bloc.fetch()} />}
      {status === 'failed' && <LoadingFailed onRetry={() => void find(salesmanCode)} />}
      {isMissing && <CodeEntry onSend={(code) => void find(code)} />}
    </main>
  )
}

/**
 * Pulling down asks again without the spinner of the other paths. A failed refresh leaves the
 * staff member in place, while an answer without one replaces this view with the field for a code.
 */
const Staff = ({ saleman, onRefresh }: { saleman: Saleman; onRefresh: () => Promise<void> }) => (
  <Scroller>
    <RefreshIndicator onRefresh={onRefresh} />
    <div className="flex flex-col items-center px-16 pt-48 pb-32 text-center">
      <GroceryPicture
        url={saleman.avatar}
        width={62}
        height={62}
        className="rounded-full"
        placeholder={<ZVResourceImage image="icon24_avatar_profile_default" width={62} height={62} />}
      />
      <h2 className="mt-20 text-18 font-bold">Tên nhân viên: {saleman.fullName}</h2>
      <p className="mt-8">
        Mã nhân viên: <strong>{saleman.referralCode}</strong>
      </p>
    </div>
  </Scroller>
)

function CodeEntry({ onSend }: { onSend: (code: string) => void }) {
  // Holds the code in capitals, "nv7" as "NV7". The input isn't controlled: it keeps the letters
  // as typed and only its styling shows them as capitals, so the value to send must come from
  // here.
  const [code, setCode] = useState('')
  return (
    <div className="flex min-h-0 grow flex-col">
      <div className="flex min-h-0 grow flex-col gap-16 overflow-y-auto p-16">
        <p className="leading-20">
          Bạn chưa có nhân viên chăm sóc. Hãy nhập mã hoặc quét QR code để thêm nhân viên chăm sóc.
        </p>
        <input
          aria-label="Mã nhân viên"
          placeholder="Mã nhân viên"
          autoCapitalize="characters"
          autoComplete="off"
          onChange={({ target }) => setCode(target.value.toUpperCase())}
          className="h-48 shrink-0 rounded-4 border border-line px-12 uppercase outline-none placeholder:text-muted placeholder:normal-case focus:border-faint"
        />
      </div>
      <footer className="border-t border-line p-16 pb-[calc(env(safe-area-inset-bottom)+16px)]">
        {/* Without a code it looks whether there is somebody by now. */}
        <WideButton label="Gửi" className={code === '' ? 'bg-[#b7bbbf]!' : ''} onTap={() => onSend(code)} />
      </footer>
    </div>
  )
}
