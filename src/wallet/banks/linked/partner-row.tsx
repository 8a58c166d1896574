/*
 * Chooses by `isLinked` between two rows for a partner's wallet: one to take it off, one to link
 * it. Both send through `useRequest`, which also blocks a second tap while a request runs, and
 * both call `onChanged` when the links may have changed. The reloaded list then decides which of
 * the two rows appears.
 */
import { showToast } from '@/common/ui/toast/show-toast'
import { askToUnlink, showAlert } from '../../base/kit/show-alert'
import { useRequest } from '../../base/kit/use-request'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { partners } from '../bank-ids'
import { openPartnerForm, readPartnerForm } from '../partner-form'
import { linkPartner } from './link-partner'
import { LinkRow } from './link-row'
import { nameOfPartner, type PaymentSource } from './payment-sources'
import { unlinkPartner } from './unlink'

interface PartnerRowProps {
  partner: PaymentSource
  onChanged: () => void
}

/** A partner's wallet: linked, or to be linked. */
export const PartnerRow = (props: PartnerRowProps) =>
  props.partner.isLinked === 1 ? <LinkedPartner {...props} /> : <OfferedPartner {...props} />

function LinkedPartner({ partner, onChanged }: PartnerRowProps) {
  const { isLoading, send } = useRequest()
  const unlink = async () => {
    if (!(await askToUnlink())) return
    const answer = await send(() => unlinkPartner(partner))
    if (!answer?.ok) return
    // For `viettelMoney` an accepted request isn't the end: its form has to be completed on the
    // partner's page, and the list is reloaded only after success there. For the other partners
    // the accepted request is enough.
    if (partner.walletId === partners.viettelMoney && !(await unlinkAtPartner(answer.value.form))) return
    onChanged()
  }
  return (
    <LinkRow
      logo={partner.imageUrl}
      kind=""
      title={nameOfPartner(partner)}
      isBusy={isLoading}
      onUnlink={() => void unlink()}
    />
  )
}

/** Viettel Money takes its wallet off on a page of its own. */
async function unlinkAtPartner(data: string | undefined): Promise<boolean> {
  const form = readPartnerForm(data)
  if (!form) {
    await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
    return false
  }
  // Any end besides 'success' and 'fail', undefined included, returns false without a toast, so
  // the caller leaves the list as it is.
  const end = await openPartnerForm(form, 'Hủy liên kết')
  if (end === 'success') showToast('Xóa liên kết thành công')
  if (end === 'fail') showToast('Xóa liên kết thất bại', { status: 'error' })
  return end === 'success'
}

function OfferedPartner({ partner, onChanged }: PartnerRowProps) {
  const { isLoading, send } = useRequest()
  const link = async () => {
    // True means that the user has been at the partner's, not that the link was made. The reload
    // is what brings the outcome to light.
    if (await linkPartner(partner, send)) onChanged()
  }
  return (
    <div className="flex min-h-70 items-center gap-12 border-line border-b pl-16">
      <BankLogo url={partner.imageUrl} />
      <p className="min-w-0 grow truncate text-14 font-semibold">{nameOfPartner(partner)}</p>
      <button
        type="button"
        aria-label={`Liên kết ${nameOfPartner(partner)}`}
        disabled={isLoading}
        onClick={() => void link()}
        className="h-70 px-16 text-14 font-medium text-wallet disabled:text-faint"
      >
        Liên kết
      </button>
    </div>
  )
}
