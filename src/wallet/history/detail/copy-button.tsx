import { copyWithToast } from '@/common/ui/toast/copy-with-toast'

/** Copies the code that it stands beside. */
export const CopyButton = ({ text }: { text: string }) => (
  <button
    type="button"
    aria-label={`Sao chép ${text}`}
    className="-my-10 px-8 py-10 text-13 font-medium text-wallet"
    onClick={() => void copyWithToast(text)}
  >
    Sao chép
  </button>
)
