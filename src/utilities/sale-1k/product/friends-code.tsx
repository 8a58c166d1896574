/*
 * Lets a buyer enter the invite code of a friend. The parent holds the code: FriendsCode either
 * shows it with a button to remove it or offers to enter one. Entering first makes sure that the
 * wallet is linked, then opens a sheet that checks the code with the service. The sheet hands the
 * code back only once it is accepted, and it travels through showCodeSheet() to `onChange`.
 */
import { useState } from 'react'
import { showRuleInfoPopup } from '@/common/help/rule-info-popup'
import { SuggestBannerModel } from '@/common/help/suggest-banner-model'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { TextField } from '@/common/ui/input/text-field'
import { MediumButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { InfoButton } from '@/common/ui/kit/info-button'
import { Ticket } from '@/common/ui/kit/ticket'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showActionSheet } from '@/common/ui/popup/action-sheets'
import { decelerate } from '@/common/ui/scroll/tween'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkInviteCode, type SaleProduct } from '../sale-api'

/** Shows the rules of inviting, where the service names their article. */
export function InviteRulesButton({ article }: { article: string | undefined }) {
  if (!article) return null
  // The popup is built around a banner, so one is made on the spot from the article's link and a
  // button text.
  const banner = SuggestBannerModel.make({ link: article, actionText: 'Tôi đã hiểu' })
  return <InfoButton label="Thể lệ giới thiệu" onTap={() => void showRuleInfoPopup({ banner })} />
}

interface FriendsCodeProps {
  product: SaleProduct
  /**
   * An empty code brings back the button for entering one.
   */
  code: string
  /** Hears '' when the code is given up. */
  onChange: (code: string) => void
  categoryId: string | undefined
}

/** Lets the buyer name the friend who invited them. */
export function FriendsCode({ product, code, onChange, categoryId }: FriendsCodeProps) {
  // `enter` keeps the status of the render in which it was started. After checkAndDo() it
  // therefore still tells how the buyer began, which the condition for going on relies on.
  const { userStatus } = useTirselUser()
  // A second tap during a run must not open a second sheet.
  const enter = useOneAtATime(async () => {
    let isLinked = userStatus === 'Linked'
    if (!isLinked) {
      await checkAndDo(() => {
        // The callback only notes that the check succeeded. If the buyer gives up, it isn't
        // called, the flag stays false and no sheet opens.
        isLinked = true
      }, categoryId)
      // Who had to sign in may find another offer here; the others were only being loaded.
      if (!isLinked || userStatus === 'NotLoggedIn' || userStatus === 'NotLinked') return
    }
    const accepted = await showCodeSheet(product.id)
    // A sheet closed without an accepted code gives nothing back, and the parent's code is left as
    // it was.
    if (accepted) onChange(accepted)
  })
  return (
    <div className="px-20 py-16">
      <div className="flex items-center gap-8">
        <ImageEx url="assets/event1k/ic_coupon.png" width={24} height={24} className="max-[321px]:hidden" />
        <b className="truncate">Bạn có mã giới thiệu</b>
        <InviteRulesButton article={product.inviteRules} />
        {!code && (
          <button type="button" onClick={() => enter()} className="ml-auto shrink-0 text-info">
            Nhập mã ngay
          </button>
        )}
      </div>
      {code && (
        <Ticket
          stubWidth={46}
          className="mt-6 h-40 w-fit"
          stub={
            <button type="button" onClick={() => onChange('')} className="size-full font-semibold text-12">
              Xoá
            </button>
          }
        >
          <b className="flex h-full items-center truncate px-12">{code}</b>
        </Ticket>
      )}
    </div>
  )
}

const showCodeSheet = (product: number | undefined) =>
  showActionSheet<string>(<CodeSheet product={product} />, { duration: 250, curve: decelerate })

function CodeSheet({ product }: { product: number | undefined }) {
  const close = useClose<string>()
  const [code, setCode] = useState('')
  // The type is borrowed from goodsFailureText(), so whatever is stored here can be put into words
  // below the field.
  const [failure, setFailure] = useState<Parameters<typeof goodsFailureText>[0]>()
  const [isChecking, setIsChecking] = useState(false)
  // A refused code won't get better; a lost answer may come the next time.
  const canApply = code.trim() !== '' && !isChecking && failure?.kind !== 'refused'

  const apply = async () => {
    // The check is repeated here because Enter submits the form even when the button is disabled.
    if (!canApply) return
    setIsChecking(true)
    // The old message goes before the new request, so a retry after a lost answer doesn't run
    // beneath it.
    setFailure(undefined)
    const answer = await checkInviteCode(code, product)
    setIsChecking(false)
    // Closing with the code is what tells the opener that it was accepted; on a failure the sheet
    // stays open with the text still in it.
    if (answer.ok) close(code)
    else setFailure(answer.failure)
  }
  return (
    <form
      onSubmit={(event) => {
        // Otherwise the browser would submit the form itself and load the page anew.
        event.preventDefault()
        void apply()
      }}
      className="min-h-[25dvh] text-14 text-utility-ink"
    >
      <header className="flex h-48 items-center border-line border-b">
        <CloseButton className="m-12" />
        <h2 className="mr-48 grow text-center font-medium text-16">Mã giới thiệu</h2>
      </header>
      <div className="flex items-start gap-12 px-16 py-12">
        <TextField
          value={code}
          onChange={(text) => {
            setCode(text)
            // This is also what frees the button after a refusal: a refused code blocks applying
            // until the text changes and the failure is cleared.
            setFailure(undefined)
          }}
          format={(text) => text.toUpperCase()}
          placeholder="Nhập mã giới thiệu"
          maxLength={15}
          autoCapitalize="characters"
          autoComplete="off"
          autoFocus
          isClearable
          error={failure && goodsFailureText(failure)}
          className="min-w-0 grow"
        />
        <MediumButton
          style={canApply ? 'Ghost' : 'Disable'}
          label="Dùng mã"
          onTap={canApply ? () => void apply() : undefined}
        />
      </div>
    </form>
  )
}
