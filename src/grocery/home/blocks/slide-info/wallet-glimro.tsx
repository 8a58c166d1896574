/*
 * Shows the buyer's wallet and points side by side and opens the page behind either. Texts depend
 * on two things: whether the server knows the buyer, and, for the wallet alone, whether the buyer
 * lets the balance be seen. A tap on the wallet is tracked before it is opened; both halves share
 * the button component and the helper that asks for a login first.
 */
import { signedIn } from '@/grocery/base/core/buyer'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { event } from '@/grocery/base/tracking/event'
import { given } from '@/grocery/base/tracking/parameters'
import { toFirebase } from '@/grocery/base/tracking/sinks'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { JsonObject } from '@/platform/json/json-object'
import { useBloc } from '@/platform/state/use-bloc'
import type { PillColors } from './pill-colors'
import type { SlideInfoItem, SlideInfoSubItem } from './slide-info-entity'

interface WalletGlimroProps {
  item: SlideInfoItem | undefined
  /** The server knows the buyer: it tells balances. */
  isLogin: boolean
  colors: PillColors
}

/** The buyer's money and points. */
export function WalletGlimro({ item, isLogin, colors }: WalletGlimroProps) {
  // The hook has to stand above the return for a missing item: React counts on an unchanged order
  // of hooks between renders.
  const isBalanceShown = useBloc(groceryShared.isShowWalletBalance)
  if (!item) return null
  const { walletInfo, glimroInfo } = item
  const { borderColor, background, walletColor } = colors

  const openWallet = () => {
    // An empty link ends the tap here, before the event is sent, so openings are counted just
    // where a page is asked for.
    if (walletInfo.deepLink === '') return
    trackWalletOpen({ toLogin: !isLogin })
    // The balance goes along as the server wrote it, even while the screen shows stars.
    void open(walletInfo.deepLink, { prev_wallet_balance: walletInfo.balance })
  }
  return (
    <div className="flex h-32 items-center rounded-8 border-2" style={{ borderColor, background }}>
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

interface BalanceProps {
  info: SlideInfoSubItem
  text: string
  /**
   * The points pass none; the wallet passes the season's colour, which may be undefined as well.
   */
  color?: string | undefined
  testId: string
  onTap: () => void
}

/**
 * One half of the pill. Its accessible name joins the title and the visible text, for example
 * "Glimro 1.250", and follows the mask: a hidden balance is announced as stars. For a buyer who
 * isn't logged in the text is the title itself, so the name holds it twice.
 */
const Balance = ({ info, text, color, testId, onTap }: BalanceProps) => (
  <button
    type="button"
    data-testid={testId}
    aria-label={`${info.title} ${text}`}
    onClick={onTap}
    className="flex h-full items-center gap-4 px-12 whitespace-nowrap max-[350px]:px-8"
  >
    <GroceryPicture url={info.iconImage} placeholder={null} fit="fill" color={color} width={16} height={16} />
    {text}
  </button>
)

/** Opens a page of the buyer's own, after the login where one is needed. */
const open = (url: string, params: JsonObject) => signedIn(() => goToUrl(url, params))

/**
 * The page is fixed here, while to_login is filled in by each call.
 */
const trackWalletOpen = event('og_wallet_open', toFirebase({ page_id: 'og_home', to_login: given<boolean> }))
