/*
 * Shows a sheet with a grid of banks and launches a bank's deep link on a tap. The caller brings
 * the list and decides whether it can be searched; nothing is fetched here. The typed text is the
 * one piece of state, and the visible banks are worked out from it at each render. A tap doesn't
 * close the sheet, so another bank can be tried after a failed launch.
 */
import { useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { showToast } from '@/common/ui/toast/show-toast'
import { launchUrl } from '@/platform/device/launch-url'
import { Picture } from '../kit/picture'
import { showWalletSheet } from '../kit/show-wallet-sheet'
import type { TransferBank } from './transfer-banks'

/**
 * These three fields are all that the sheet reads, so a caller needn't have a whole
 * `TransferBank`. The name is also the React key, so it must be unique in the list.
 */
type Bank = Pick<TransferBank, 'name' | 'image' | 'deepLink'>

/** Shows the banks that a transfer can come from; a tap opens the bank's application. */
export const showTransferBanks = (banks: readonly Bank[], { canSearch = false } = {}) =>
  showWalletSheet(<Banks banks={banks} canSearch={canSearch} />, {
    title: 'Danh sách ngân hàng',
    share: 0.95,
    isCloseLeft: true,
  })

function Banks({ banks, canSearch }: { banks: readonly Bank[]; canSearch: boolean }) {
  const [typed, setTyped] = useState('')
  // Case and outer spaces don't count, accents do: " BAn " becomes "ban" and finds a name with
  // "Bank" in it. An empty text is part of any name, so the whole list shows before typing, and
  // also when there is no search field.
  const found = banks.filter(({ name }) => name.toLowerCase().includes(typed.trim().toLowerCase()))
  return (
    <div className="p-16">
      {canSearch && (
        <SearchField value={typed} onChange={setTyped} hint="Nhập tên ngân hàng bạn muốn tìm kiếm" />
      )}
      <p className="py-16 text-14 text-body">
        Hỗ trợ chuyển khoản đến ngân hàng thụ hưởng VPBank bởi tất cả các ngân hàng.
      </p>
      {found.length === 0 ? (
        <p className="py-40 text-center text-14 text-body">
          <b className="block pb-8 text-16 text-ink">Tiếc quá!</b>
          Không tìm thấy ngân hàng trên, vui lòng thử lại từ khóa khác bạn nhé
        </p>
      ) : (
        <ul className="grid grid-cols-4 justify-items-center">
          {found.map((bank) => (
            <li key={bank.name}>
              <button
                type="button"
                onClick={() => void openBank(bank)}
                className="flex size-80 flex-col items-center justify-center gap-4"
              >
                <Picture url={bank.image} width={50} height={50} />
                <span className="w-full truncate text-center text-10">{bank.name}</span>
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}

/**
 * A launch that succeeds ends it silently. A failed one doesn't tell its cause, so the message
 * names both that the application may be missing and that it may have opened before.
 */
async function openBank({ deepLink }: Bank): Promise<void> {
  if (await launchUrl(deepLink)) return
  const message = 'Có vẻ ứng dụng chưa được cài đặt hoặc đã mở thành công trước đó, vui lòng kiểm tra lại.'
  showToast(message, { status: 'error' })
}
