import { FDottedLine } from '@/common/ui/kit/f-dotted-line'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import type { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'

/** A voucher as a large ticket: its worth, how long it holds, and where. */
export const VoucherCampaignCardLarge = ({ voucher }: { voucher: VoucherCampaignEntity }) => {
  const { voucherTitle, voucherSubTitle, voucherLabels } = voucher.detail
  return (
    <div className="drop-shadow-[0_0_4px_rgb(158_158_158/40%)]">
      <div className={`flex rounded-10 bg-white ${notches}`}>
        <div className="min-w-0 grow py-16 pr-12 pl-16">
          <p className="text-16 font-bold text-[#d5600c]">{voucherTitle}</p>
          {voucherSubTitle && (
            <p className="mt-6 flex gap-8 text-11 text-muted">
              HSD <strong className="tracking-[0.4px] text-body">{voucherSubTitle}</strong>
            </p>
          )}
          {voucherLabels.length > 0 && (
            <SidewaysList className="mt-8 gap-4">
              {voucherLabels.map((label, position) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: labels have nothing else that tells them apart
                <li key={position} className="shrink-0">
                  <VoucherLabel {...label} />
                </li>
              ))}
            </SidewaysList>
          )}
        </div>
        <span className="relative w-42 shrink-0">
          <span className="absolute inset-y-12">
            <FDottedLine height="100%" strokeWidth={0.5} dashLength={5} lineSpace={4} />
          </span>
        </span>
      </div>
    </div>
  )
}

/** Half a circle is cut out at either end of the tear line; each half of the ticket has its own. */
const notches = [
  'mask-[radial-gradient(circle_10px_at_calc(100%-42px)_0,transparent_97%,black),radial-gradient(circle_10px_at_calc(100%-42px)_100%,transparent_97%,black)]',
  'mask-position-[top,bottom] mask-size-[100%_51%] mask-no-repeat',
].join(' ')

type Label = VoucherCampaignEntity['detail']['voucherLabels'][number]

const VoucherLabel = ({ type, value, imageUrl }: Label) => (
  <span className="flex h-20 min-w-20 items-center rounded-full bg-line px-8 text-11">
    {type === 'text' ? value : <GroceryPicture url={imageUrl} alt="" height={20} placeholder={null} />}
  </span>
)
