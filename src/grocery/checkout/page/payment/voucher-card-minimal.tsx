import { toTextColor } from '@/common/ui/kit/to-text-color'
import { Icon } from '@/common/ui/media/icon'

interface VoucherCardMinimalProps {
  voucherText: string
  /** A colour text of the server's. */
  voucherTextColor: string
  /** The voucher doesn't hold any more. */
  isError: boolean
  onTap: () => void
  onTapIcon: () => void
}

/** The voucher on the order, as a ticket whose stub is a button of its own. */
export const VoucherCardMinimal = ({
  voucherText,
  voucherTextColor,
  isError,
  onTap,
  onTapIcon,
}: VoucherCardMinimalProps) => (
  <div className={isError ? '' : 'drop-shadow-[0_0_2px_rgb(158_158_158/60%)]'}>
    <div
      className={`flex h-34 items-center rounded-4 mask-[radial-gradient(circle_6px_at_calc(100%-44px)_0,#0000_98%,#000),radial-gradient(circle_6px_at_calc(100%-44px)_100%,#0000_98%,#000)] mask-intersect ${isError ? 'bg-line' : 'bg-white'}`}
    >
      <button
        type="button"
        onClick={onTap}
        className="h-full min-w-0 grow truncate pr-8 pl-10 text-left font-bold"
        style={{ color: toTextColor(voucherTextColor, 'var(--color-ink)') }}
      >
        {voucherText}
      </button>
      <button
        type="button"
        aria-label={isError ? 'Bỏ mã ưu đãi' : 'Đổi mã ưu đãi'}
        onClick={onTapIcon}
        className="relative flex h-full w-44 shrink-0 items-center justify-center before:absolute before:left-0 before:h-16 before:border-l before:border-dashed before:border-faint"
      >
        <Icon
          name={isError ? 'clear' : 'check'}
          className={isError ? 'size-20 text-muted' : 'size-20 text-brand'}
        />
      </button>
    </div>
  </div>
)
