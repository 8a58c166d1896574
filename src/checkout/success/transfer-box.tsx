import type { ReactNode } from 'react'
import { showLink } from '@/checkout/base/checkout-channel'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { parseHtml } from '@/common/ui/media/sanitise-html'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import type { BankTransfer } from './order-result-api'

/** What the buyer needs to transfer the money. */
export function TransferBox({ transfer }: { transfer: BankTransfer }) {
  const { bankLogo, total, guideLabel, guide } = transfer
  return (
    <section className="px-16 pb-16">
      <div className="rounded-8 border border-[#ffd133] bg-[#fffbea] px-12 pb-12">
        <HtmlView html={transfer.title} className="py-12 text-center font-medium" />
        <Row label={transfer.bankLabel} value={transfer.bank}>
          {bankLogo && <ImageEx url={bankLogo} className="h-24" />}
        </Row>
        <Row label={transfer.ownerLabel} value={transfer.owner} />
        <Row label={transfer.accountLabel} value={transfer.account}>
          <CopyButton label={transfer.accountLabel} html={transfer.account} />
        </Row>
        {total && <Row label={transfer.totalLabel} value={total} />}
        <Row label={transfer.contentLabel} value={transfer.content}>
          <CopyButton label={transfer.contentLabel} html={transfer.content} />
        </Row>
      </div>
      <HtmlView html={guideLabel} className="mt-12" />
      <HtmlView html={guide} onLinkTap={showLink} />
    </section>
  )
}

const Row = ({ label, value, children }: { label: string; value: string; children?: ReactNode }) => (
  <div className="flex items-center gap-12 py-6">
    <div className="min-w-0 grow">
      <HtmlView html={label} className="text-12 text-muted" />
      <p className="wrap-anywhere">{plainText(value)}</p>
    </div>
    {children}
  </div>
)

const CopyButton = ({ label, html }: { label: string; html: string }) => (
  <button
    type="button"
    aria-label={`Sao chép ${plainText(label)}`}
    className="shrink-0 text-info"
    onClick={() => void copyWithToast(plainText(html))}
  >
    Sao chép
  </button>
)

/** The service encodes some values twice. */
export const plainText = (html: string): string =>
  parseHtml(parseHtml(html).textContent ?? '').textContent?.trim() ?? ''
