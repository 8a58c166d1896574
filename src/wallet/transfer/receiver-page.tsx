/*
 * Finds a receiver and opens `transfer_amount` for them. On mount it asks for the phone's contacts
 * and fetches the recent transfers side by side. What is typed decides what is shown: a full
 * number brings a button for that number, anything else filters the contacts or, with Grelby
 * chosen, leaves a note on that wallet. Rows and button all end in `choose`, which strips the
 * number and hands it on. `isAllowed` picks the text under an empty list and decides whether
 * coming back to the app reads the contacts again.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { LongList } from '@/common/ui/scroll/long-list'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { showToast } from '@/common/ui/toast/show-toast'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { tellFailure } from '../base/kit/tell-failure'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { askForContacts, mayReadContacts } from './contacts/ask-for-contacts'
import { plainPhone, searchContacts } from './contacts/contact'
import { ContactBook } from './contacts/contact-book'
import { Person } from './contacts/person'
import { fetchRecentTransfers, type RecentTransfer } from './transfer-api'
import { WalletChoice } from './wallet-choice'

/** Chooses to whom money goes: somebody who got some lately, one of the phone's contacts, or a typed number. */
export default function ReceiverPage() {
  // Undefined as long as there is no account, which hides the choice of wallet just as a plain no
  // does.
  const canFillGrelby = useBloc(walletSession, { select: ({ account }) => account?.moreInfo?.canTopupGrelby })
  const book = useOwnBloc(() => new ContactBook())
  const { contacts, isLoading } = useBloc(book)
  const [recent, setRecent] = useState<readonly RecentTransfer[]>([])
  const [typed, setTyped] = useState('')
  const [isToGrelby, setIsToGrelby] = useState(false)
  // Starts as true, so that the request for access doesn't flash up before the phone has answered.
  const [isAllowed, setIsAllowed] = useState(true)

  // Only these three kinds of failure are told. After another kind the page just goes on with the
  // contacts the book has.
  const load = async (options?: { isNew: boolean }) => {
    // `ask` has set this already, but on a return from the settings `load` is called without it,
    // and the request for access has to go.
    setIsAllowed(true)
    const failure = await book.load(options)
    if (failure && ['unreachable', 'sessionOver', 'notSent'].includes(failure.kind))
      await tellFailure(failure)
  }
  // `insists` also turns into `isNew`. Pulling to refresh and the button for access therefore both
  // load with `isNew: true`, while the first call on mount loads with `isNew: false`.
  const ask = async (options?: { insists: boolean }) => {
    const isNowAllowed = await askForContacts(options)
    setIsAllowed(isNowAllowed)
    if (isNowAllowed) await load({ isNew: options?.insists ?? false })
  }
  const begin = useEffectEvent(async () => {
    // Not awaited, so an open question about the contacts doesn't hold back the recent transfers.
    void ask()
    const answer = await fetchRecentTransfers()
    // Recent transfers are an extra: when fetching them fails, the list stays empty, its section
    // is left out and nothing is told.
    if (answer.ok) setRecent(answer.value)
  })
  useEffect(() => void begin(), [])
  useLifecycle({
    // The buyer may come back from the phone's settings.
    onResume: async () => {
      // Reads again only if access was refused before and is there now. Other returns to the app
      // leave the list as it is.
      if (!isAllowed && (await mayReadContacts())) void load()
    },
  })

  // A typed number comes without a name, which is then passed on as an empty text.
  const choose = ({ phone, name = '' }: { phone: string; name?: string | undefined }) => {
    // Numbers are compared and handed on without separators: "0912-345-678" from the book becomes
    // "0912345678". Without this the buyer's own number, written with blanks, would slip past the
    // next check.
    const plain = plainPhone(phone)
    // The buyer's own number is refused only between Tirsel wallets; filling one's own Grelby
    // wallet goes through.
    if (plain === walletSession.state.phone && !isToGrelby)
      return showToast('Bạn không được chuyển tiền cho chính mình.', { status: 'warning' })
    void openPage('transfer_amount', { contact: { phone: plain, name }, isToGrelby })
  }

  // Filtering keeps the order of the book. Blanks alone leave the list whole, and `isSearching`
  // below treats them the same way, so the headings stay too.
  const shown = searchContacts(contacts, typed)
  const isSearching = typed.trim() !== ''
  return (
    <PageFrame title="Chọn người nhận">
      {!isToGrelby && <RefreshIndicator onRefresh={() => ask({ insists: true })} />}
      {canFillGrelby && (
        <WalletChoice
          isToGrelby={isToGrelby}
          onChange={(isNowToGrelby) => {
            // The field is emptied along with the switch, so a number typed for one wallet isn't
            // left standing as the receiver for the other.
            setIsToGrelby(isNowToGrelby)
            setTyped('')
          }}
        />
      )}
      <div className="sticky top-0 z-1 bg-white px-16 py-8">
        <SearchField
          value={typed}
          onChange={setTyped}
          hint={isToGrelby ? 'Nhập số điện thoại' : 'Nhập tên hoặc số điện thoại'}
        />
      </div>
      {isPhone(typed) ? (
        <section className="px-16 pt-24 text-center">
          <p className="text-14 text-muted">Bạn muốn chuyển tiền tới số</p>
          <p className="my-16 text-28 font-medium">{typed}</p>
          <MainButton label="Chuyển tiền" onTap={() => choose({ phone: typed })} />
        </section>
      ) : isToGrelby ? (
        <AboutGrelby />
      ) : (
        <>
          {!isSearching && recent.length > 0 && (
            <section aria-label="Chuyển gần đây">
              <Title>Chuyển gần đây</Title>
              <ul className="flex overflow-x-auto">
                {recent.map(({ fullName = '', receiverMobile = '' }, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the same person may stand there twice
                  <li key={index} className="w-200 shrink-0">
                    <Person
                      name={fullName}
                      phone={receiverMobile}
                      hasWallet
                      onTap={() => choose({ phone: receiverMobile, name: fullName })}
                      className="h-72 w-full"
                    />
                  </li>
                ))}
              </ul>
            </section>
          )}
          {!isSearching && <Title>Tất cả danh bạ</Title>}
          {shown.length > 0 ? (
            <LongList items={shown} keyOf={({ name, phone }) => `${name} ${phone}`} label="Danh bạ">
              {(contact) => (
                <Person
                  {...contact}
                  onTap={() => choose(contact)}
                  className="h-74 w-full border-surface border-t"
                />
              )}
            </LongList>
          ) : (
            <div className="flex flex-col items-center gap-16 p-32 text-center text-14 text-muted">
              {isLoading ? (
                <WaitingDots />
              ) : isAllowed ? (
                'Không tìm thấy số điện thoại trong danh bạ'
              ) : (
                <>
                  Cho phép truy cập danh bạ để chọn người nhận, hoặc nhập số điện thoại.
                  <MainButton
                    label="Cho phép truy cập"
                    look="plain"
                    onTap={() => void ask({ insists: true })}
                  />
                </>
              )}
            </div>
          )}
        </>
      )}
    </PageFrame>
  )
}

/** Names are searched for, however long they are. */
const isPhone = (typed: string) => /^\+?\d{10,}$/.test(plainPhone(typed))

const Title = ({ children }: { children: string }) => (
  <h2 className="px-16 pt-12 pb-8 text-12 font-medium text-ink/50">{children}</h2>
)

/**
 * Takes the place of recent transfers and contacts while Grelby is chosen, so a receiver there can
 * only be typed. A full number then replaces this note with the button.
 */
const AboutGrelby = () => (
  <section className="px-16 pt-16 text-14 leading-21">
    <h2 className="font-medium">Tài khoản Ví Grelby của bạn:</h2>
    <ul className="mt-8 list-disc pl-16 text-muted">
      <li>Sẽ được sử dụng để mua sắm và thanh toán nhanh chóng khi đi chợ tại Grelby</li>
      <li>Số dư tài khoản sẽ không được rút.</li>
    </ul>
  </section>
)
