/*
 * Opens a sheet of operators for the number that is typed in and gives the chosen one to the
 * top-up. If the number is the one in the user's own wallet profile, the choice is also sent to
 * the server and then copied into the session. The top-up changes before that request, so a failed
 * request doesn't undo the choice for this order.
 */
import { goodsClient } from '@/common/services/goods-client'
import { finalUser, tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { Provider } from '../../base/price-list/price-list'
import type { PhoneTopUp } from './phone-top-up'

/** Lets the buyer name the operator of a number that has moved to another one. */
export async function changeProvider(topUp: PhoneTopUp): Promise<void> {
  // An incomplete number ends here with a notice, so the sheet only ever opens for a whole one.
  const { isComplete, provider } = topUp.choice
  if (!isComplete) {
    return showBilvoDialogTitleContent({
      title: 'Thông báo',
      content: 'Vui lòng nhập số điện thoại hợp lệ trước khi sử dụng tính năng chuyển mạng giữ số!',
      primaryButtonText: 'Đồng ý',
    })
  }
  // Taken before the sheet opens, so the sheet and the comparison with the buyer's own number use
  // the same value.
  const { number } = topUp.state
  const chosen = await showTopupActionSheet<Provider>(
    <ProviderSheet number={number} providers={topUp.catalogue.state.providers} selected={provider} />,
  )
  // Closing the sheet without a choice leaves the operator as it was.
  if (!chosen) return
  topUp.chooseProvider(chosen)
  if (number === finalUser.state.user.wallet?.profile?.phoneNumber) await keepDefault(chosen)
}

/** The buyer's own number finds its operator by itself from now on. */
async function keepDefault({ name }: Provider): Promise<void> {
  // The name in small letters, "Viettel" as "viettel", goes both to the server and into the
  // profile.
  const defaultTelco = name.toLowerCase()
  const user = await payingUser()
  const Authorization = tirselTokenForApiDomain(user)
  // Without a token the choice holds for this top-up only.
  if (!Authorization) return
  const answer = await goodsClient.put(
    'statistics/users/telco',
    { telco: defaultTelco },
    { headers: { Authorization } },
  )
  // The session changes only after the server has accepted, so the two don't drift apart.
  if (!answer.ok) return
  finalUser.update((state) => {
    const { wallet } = state.user
    // The session may have changed while the request was under way. A profile with another number
    // is left alone, and returning the same state changes nothing.
    if (!wallet?.profile || wallet.profile.phoneNumber !== user.wallet?.profile?.phoneNumber) return state
    // Each level is copied instead of changed in place, so the earlier state object stays as it
    // was.
    const profile = { ...wallet.profile, defaultTelco }
    return { ...state, user: { ...state.user, wallet: { ...wallet, profile } } }
  })
}

interface ProviderSheetProps {
  number: string
  providers: readonly Provider[]
  selected: Provider | undefined
}

/**
 * Tapping a row closes the sheet with that provider, which is what changeProvider waits for.
 * Picking the one already selected counts as a choice too.
 */
function ProviderSheet({ number, providers, selected }: ProviderSheetProps) {
  const close = useClose<Provider>()
  return (
    <BaseTopupBottomSheet title="Thay đổi nhà mạng">
      <p className="px-24 py-12 text-center text-14 text-muted">
        Lưu ý, Chỉ thực hiện thay đổi khi số điện thoại của bạn ({number}) đã đăng ký giữ số chuyển mạng.
      </p>
      <ul className="pb-[max(16px,env(safe-area-inset-bottom))]">
        {providers.map((provider) => (
          <li key={provider.id}>
            <button
              type="button"
              aria-pressed={provider.id === selected?.id}
              onClick={() => close(provider)}
              className="flex w-full items-center gap-16 px-12 py-10 text-left text-14 text-utility-ink"
            >
              <Logo provider={provider} className="h-40 w-60" />
              <span className="grow">{provider.name}</span>
              {provider.id === selected?.id && (
                <span className="mr-8 rounded-full bg-brand p-4 text-white">
                  <Icon name="check" className="size-12" />
                </span>
              )}
            </button>
            <hr className="ml-88 h-1 border-0 bg-line-strong" />
          </li>
        ))}
      </ul>
    </BaseTopupBottomSheet>
  )
}

export const Logo = ({ provider: { logoUrl }, className }: { provider: Provider; className: string }) => (
  <ImageEx url={logoUrl} className={`shrink-0 rounded-4 border border-line p-4 ${className}`} />
)
