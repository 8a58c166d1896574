/*
 * Draws the wallet and the points as two buttons in one pill. The answer's item gives both texts
 * and links, the shared setting decides whether the wallet's balance is readable, and isLogin
 * chooses between balances and plain titles. Both taps end in the same helper, which goes through
 * signedIn before the link is followed.
 */
import { signedIn } from '@/grocery/core/buyer'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { ogShared } from '@/grocery/core/og-shared'
import { trackWalletOpen } from '@/grocery/core/tracking/grelby-wallet-events'
import { OGImage } from '@/grocery/shared/kit/og-image'
import type { JsonObject } from '@/platform/json/json-object'
import { useBloc } from '@/platform/state/use-bloc'
import type { PillColors } from './pill-colors'
import type { SlideInfoItemEntity, SlideInfoSubItemEntity } from './slide-info-entity'

interface WalletGlimroWidgetProps {
  item: SlideInfoItemEntity | undefined
  /** The server knows the buyer: it tells balances. */
  isLogin: boolean
  colors: PillColors
}

/** The buyer's money and points. */
export function WalletGlimroWidget({ item, isLogin, colors }: WalletGlimroWidgetProps) {
  // Read before the early return, since React needs the same hooks in the same order on each
  // render, with or without an item.
  const isBalanceShown = useBloc(ogShared.isShowWalletBalance)
  if (!item) return null
  const { walletInfo, glimroInfo } = item
  const { borderColor, background, walletColor } = colors

  const openWallet = () => {
    // Without a link the tap neither counts as an opening nor leads anywhere, so this check has to
    // come before the tracking.
    if (walletInfo.deepLink === '') return
    // Buyers the server doesn't know are counted as going to the login: isLogin false gives
    // toLogin true.
    trackWalletOpen({ toLogin: !isLogin })
    void open(walletInfo.deepLink, { prev_wallet_balance: walletInfo.balance })
  }
  return (
    <div className="flex h-32 shrink-0 items-center rounded-8 border-2" style={{ borderColor, background }}>
      <Balance
        info={walletInfo}
        text={!isLogin ? walletInfo.title : isBalanceShown ? walletInfo.balance : '******'}
        color={walletColor}
        testId="grelby_wallet_label"
        onTap={openWallet}
      />
      <span className="h-16 w-1" style={{ background: borderColor }} />
      <Balance
        info={glimroInfo}
        text={isLogin ? glimroInfo.balance : glimroInfo.title}
        testId="glimro_label"
        onTap={() => void open(glimroInfo.deepLink, { prev_glimro_balance: glimroInfo.balance })}
      />
    </div>
  )
}

/**
 * What differs between the two halves of the pill. The text is chosen by the parent, so the
 * masking rule stays in one place.
 */
interface BalanceProps {
  info: SlideInfoSubItemEntity
  text: string
  color?: string | undefined
  testId: string
  onTap: () => void
}

/**
 * The label for screen readers is built from the shown text, so a hidden balance is read out as
 * stars, too.
 */
const Balance = ({ info, text, color, testId, onTap }: BalanceProps) => (
  <button
    type="button"
    data-testid={testId}
    aria-label={`${info.title} ${text}`}
    onClick={onTap}
    className="flex h-full items-center gap-4 px-12 whitespace-nowrap"
  >
    <OGImage url={info.iconImage} placeholder={null} fit="fill" color={color} width={16} height={16} />
    {text}
  </button>
)

/** Opens a page of the buyer's own, after the login where one is needed. */
const open = (url: string, params: JsonObject) => signedIn(() => goToUrl(url, params))
