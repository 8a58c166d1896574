import { showTransferBanks } from '../../base/bank-transfer/show-transfer-banks'
import type { TransferBank } from '../../base/bank-transfer/transfer-banks'
import { openBankPage } from '../../base/kit/bank-page'
import { Picture } from '../../base/kit/picture'

const places = 11

/** The signs of the first banks, each with its guide; the last one leads to all of them. */
export const BankStrip = ({ banks }: { banks: readonly TransferBank[] }) => (
  <ul className="grid grid-cols-11 gap-4">
    {banks.slice(0, places).map(({ name, image, helpUrl }, place) => {
      const isLast = place === places - 1
      const open = () =>
        isLast ? showTransferBanks(banks) : helpUrl && openBankPage({ title: 'Hướng dẫn', url: helpUrl })
      return (
        <li key={name} className="relative aspect-square">
          <button
            type="button"
            aria-label={isLast ? 'Tất cả ngân hàng' : name}
            onClick={() => void open()}
            className="size-full overflow-hidden rounded-4 border border-line-strong"
          >
            <Picture url={image} className="size-full" fit="contain" />
            {isLast && (
              <span className="absolute inset-0 grid place-items-center rounded-4 bg-[#696969]/80 font-bold text-11 text-white">
                +{banks.length - places}
              </span>
            )}
          </button>
        </li>
      )
    })}
  </ul>
)
