import { showToast } from '@/common/ui/toast/show-toast'
import { copyText } from '@/platform/device/copy-text'

/** Copies the code that it stands beside. */
export const CopyButton = ({ text }: { text: string }) => (
  <button
    type="button"
    aria-label={`Sao chép ${text}`}
    className="-my-10 px-8 py-10 text-13 font-medium text-wallet"
    onClick={async () => {
      if (await copyText(text)) showToast('Đã sao chép')
    }}
  >
    Sao chép
  </button>
)
