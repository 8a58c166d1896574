/*
 * Draws a bar with a back button and, where rules are given, a button that opens the
 * luckyWheelRules page with them. Rules are tested against undefined, so an empty string still
 * brings the button.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { pop } from '@/platform/navigation/wing-pages'

interface ClaimRewardAppBarProps {
  /** Without rules, the way back stands alone. */
  rulesHtml?: string
  /**
   * If it is left out, the button calls pop().
   */
  onBack?: () => void
}

/** The way back and the way to the rules, below the status bar. */
export const ClaimRewardAppBar = ({ rulesHtml, onBack = () => void pop() }: ClaimRewardAppBarProps) => (
  <header className="flex shrink-0 justify-between px-6 pt-[env(safe-area-inset-top)]">
    <button type="button" aria-label="Quay lại" onClick={onBack} className={button}>
      <ResourceImage name="icon16_wheel_back.png" width={24} height={24} />
    </button>
    {rulesHtml !== undefined && (
      <button
        type="button"
        aria-label="Thể lệ"
        onClick={() => void openPage('luckyWheelRules', { rulesHtml })}
        className={button}
      >
        <ResourceImage name="icon_wheel_info.png" width={24} height={24} />
      </button>
    )}
  </header>
)

/**
 * Gives both icons of 24 the same larger area to tap. It is read only on rendering, so it may
 * stand below the bar.
 */
const button = 'flex size-44 items-center justify-center'
