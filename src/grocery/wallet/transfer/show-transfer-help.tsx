import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { showTransferBanks } from '@/wallet/base/bank-transfer/show-transfer-banks'
import type { TransferBank } from '@/wallet/base/bank-transfer/transfer-banks'

/** Explains transfers to the wallet's account, and from which banks they can be made. */
export async function showTransferHelp(banks: readonly TransferBank[]): Promise<void> {
  const answer = await showOGBottomSheet<'allBanks'>(<TransferHelp banks={banks} />, {
    label: title,
    radius: 10,
  })
  if (answer === 'allBanks') await showTransferBanks(banks)
}

const title = 'Giới thiệu hình thức'

const TransferHelp = ({ banks }: { banks: readonly TransferBank[] }) => (
  <section className="pt-8">
    <SheetHeading title={title} showBottomBorder />
    <div className="p-16 leading-20 text-body">
      <h3 className="font-bold text-ink">Giới thiệu hình thức nạp từ chuyển khoản</h3>
      <p className="mt-8">
        Phương thức nạp điểm nhanh chóng bằng cách chuyển khoản đến số tài khoản được cung cấp, không cần liên
        kết thẻ/tài khoản. Dễ dàng tự nạp hoặc nhờ người thân/bạn bè nạp điểm Ví Grelby.
      </p>
      <h3 className="mt-16 font-bold text-ink">Hướng dẫn nạp</h3>
      <p className="mt-8">
        Truy cập bất kì ứng dụng ngân hàng/Internet Banking bạn đang sử dụng, chọn chuyển khoản nhanh 24/7 và
        chuyển đến số tài khoản trên.
      </p>
      {banks.length > 0 && <BankStrip banks={banks} />}
    </div>
  </section>
)

const mostShown = 11

/** The signs of the first banks; the last one leads to all of them. */
function BankStrip({ banks }: { banks: readonly TransferBank[] }) {
  const close = useClose<'allBanks'>()
  const hidden = banks.length - mostShown
  return (
    <ul className="mt-18 grid grid-cols-11 gap-4">
      {banks.slice(0, mostShown).map(({ name, image }, place) => (
        <li key={name} className="relative aspect-square overflow-hidden rounded-4 border border-line-strong">
          <GroceryPicture url={image} alt={name} className="size-full" fit="contain" />
          {hidden > 0 && place === mostShown - 1 && (
            <button
              type="button"
              aria-label="Tất cả ngân hàng"
              onClick={() => close('allBanks')}
              className="absolute inset-0 bg-[#696969]/80 font-bold text-white"
            >
              +{hidden}
            </button>
          )}
        </li>
      ))}
    </ul>
  )
}
