import { pictureOfCode } from '@/common/ui/media/code-picture'
import { assetAddress } from '@/common/ui/media/picture-address'
import { WaitingDots } from '../kit/loading-marks'

interface TransferCodeProps {
  /** A picture in Base64; nothing until it is there. */
  code: string | undefined
  /** The sign of the bank that gets the money, where the code stands among those of its schemes. */
  bankSign?: 'vib' | 'vpbank' | undefined
  onTap: () => void
}

/** The code that fills in a transfer. A tap enlarges it. */
export const TransferCode = ({ code, bankSign, onTap }: TransferCodeProps) =>
  code === undefined ? (
    <div className="mx-auto grid size-240 place-items-center">
      <WaitingDots />
    </div>
  ) : (
    <div className="flex flex-col items-center gap-10">
      {bankSign && (
        <div className="flex h-50 items-center gap-10">
          <Sign name="vietqr" height={35} />
          <span className="h-35 w-1 bg-line" />
          <Sign name={bankSign} height={bankSign === 'vib' ? 50 : 35} />
        </div>
      )}
      <button
        type="button"
        aria-label="Phóng to mã QR"
        onClick={onTap}
        className={`size-240 overflow-hidden border p-3 ${bankSign ? 'border-[#244273]' : 'rounded-4 border-line'}`}
      >
        <img src={pictureOfCode(code)} alt="Mã QR" className="size-full object-contain" />
      </button>
      {bankSign && <Sign name="napas" height={20} />}
    </div>
  )

const Sign = ({ name, height }: { name: string; height: number }) => (
  <img src={assetAddress(`${name}.png`, 'grelby_wallet')} alt="" style={{ height }} />
)
