/*
 * Draws the question in front of saving a voucher: the large ticket, the title and subtitle of its
 * detail, and two buttons. It keeps no state and sends nothing; both outcomes go to its owner
 * through callbacks.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import type { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import { VoucherCampaignCardLarge } from './voucher-campaign-card-large'

interface VoucherSavingDialogProps {
  voucher: VoucherCampaignEntity
  /**
   * May be called again by a second tap, as the button is never disabled here; the owner has to
   * ignore repeats.
   */
  onSave: () => void
  /**
   * Both the cross and the "Huỷ" button end up here.
   */
  onClose: () => void
}

/** Asks whether to save the voucher, and tells what it is for. */
export const VoucherSavingDialog = ({ voucher, onSave, onClose }: VoucherSavingDialogProps) => (
  <section className="w-[calc(100vw-32px)] max-w-480 rounded-8 bg-white pb-16 shadow-[0_4px_16px_rgb(0_0_0/16%)]">
    <CloseButton onClose={onClose} className="m-12 text-muted" />
    <div className="px-16">
      <VoucherCampaignCardLarge voucher={voucher} />
      <h2 className="mt-16 text-16 font-medium">{voucher.detail.title}</h2>
      <p className="mt-4 text-body">{voucher.detail.subTitle}</p>
      <div className="mt-16 flex gap-8">
        <WideButton style="Secondary" label="Huỷ" onTap={onClose} />
        <WideButton label="Lưu" onTap={onSave} />
      </div>
    </div>
  </section>
)
