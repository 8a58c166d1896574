import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import type { PayLaterPartner, PayLaterTerm } from '@/checkout/base/payment'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { AppBar } from '@/common/ui/frame/app-bar'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import type { PayLaterChoice } from '../choose-payment'

/** The partners with whom the buyer can pay later, and the terms of those that have any. */
export default function PayLaterPage({ offer }: ArgumentsOf<'payLater'>) {
  const close = useClose<PayLaterChoice>()
  const choose = async (partner: PayLaterPartner) => {
    if (partner.terms.length === 0) return close({ partner })
    const term = await showSheet<PayLaterTerm>(<Terms terms={partner.terms} />, { label: termsTitle })
    if (term) close({ partner, term })
  }
  return (
    <div className="flex size-full flex-col bg-surface">
      <AppBar title="Mua trước trả sau" centerTitle />
      <ul className="flex min-h-0 grow flex-col gap-8 overflow-y-auto overscroll-contain p-16">
        {offer.partners.map((partner) => (
          <li key={partner.id || partner.code}>
            <button
              type="button"
              disabled={partner.isDisabled}
              onClick={() => choose(partner)}
              className="grid w-full grid-cols-[auto_1fr_auto] items-center gap-12 rounded-8 bg-white p-16 text-left text-14 enabled:active:bg-surface disabled:text-faint"
            >
              <ImageEx url={partner.logo} className="h-24 w-48" />
              <span className="font-medium">{partner.title}</span>
              <Icon
                name="chevronDown"
                className={`size-20 ${partner.isDisabled || partner.terms.length > 0 ? '' : '-rotate-90'}`}
              />
              {partner.isDisabled && partner.invalidMessage && (
                <span className="col-span-3 text-12">{partner.invalidMessage}</span>
              )}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}

const termsTitle = 'Kỳ hạn thanh toán'

function Terms({ terms }: { terms: readonly PayLaterTerm[] }) {
  const close = useClose<PayLaterTerm>()
  return (
    <div className="px-16 pb-16">
      <SheetHeader title={termsTitle} />
      <ul className="divide-y divide-line">
        {terms.map((term) => (
          <li key={`${term.period} ${term.plan}`}>
            <button
              type="button"
              disabled={term.isDisabled}
              onClick={() => close(term)}
              className="w-full py-16 text-left text-14 disabled:text-faint"
            >
              <b className="block font-medium">{term.title || `${term.period} tháng`}</b>
              <HtmlView html={term.label} className={term.isDisabled ? '' : 'text-body'} />
              {term.description && <HtmlView html={term.description} className="text-12" />}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}
