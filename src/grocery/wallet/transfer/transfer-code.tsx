import { assetAddress } from '@/common/ui/media/picture-address'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { pictureOfCode } from '@/grocery/base/transfer/qr-code'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { GrelbyWalletBankTransferResponse } from './transfer-api'

interface TransferCodeProps {
  account: GrelbyWalletBankTransferResponse | undefined
  onTap: () => void
}

/** The code that fills in a transfer to the account. One bank wants its signs around it. */
export function TransferCode({ account, onTap }: TransferCodeProps) {
  if (!account)
    return (
      <div className="mx-auto size-240">
        <CentredSpinner />
      </div>
    )
  const isVIB = account.bankname === 'VIB'
  return (
    <div className="flex flex-col items-center gap-10">
      {isVIB && (
        <div className="flex h-50 items-center gap-10">
          <Sign name="vietqr" height={35} />
          <span className="h-35 w-1 bg-line" />
          <Sign name="vib" height={50} />
        </div>
      )}
      <button
        type="button"
        aria-label="Phóng to mã QR"
        onClick={onTap}
        className={`size-240 overflow-hidden border p-3 ${isVIB ? 'border-[#244273]' : 'rounded-4 border-line'}`}
      >
        <GroceryPicture
          url={pictureOfCode(account.qrAccount)}
          alt="Mã QR"
          placeholder={null}
          className="size-full"
          fit="contain"
        />
      </button>
      {isVIB && <Sign name="napas" height={20} />}
    </div>
  )
}

const Sign = ({ name, height }: { name: string; height: number }) => (
  <img src={assetAddress(`${name}.png`, 'grelby_wallet')} alt="" style={{ height }} />
)
