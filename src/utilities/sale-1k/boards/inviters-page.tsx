/*
 * Shows two tabs about inviting friends: a ranking of inviters for each product, and the buyer's
 * own tickets and invitations. Each tab makes its own paged day list and draws it through
 * DayTickets with a lower half of its own. The buyer's invite code is read from the session
 * wherever it is needed: above both lists and for the invite button. Without a linked wallet, the
 * second tab shows a prompt in place of its list.
 */
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { InfoButton } from '@/common/ui/kit/info-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { inviteFriends } from '../product/invite-friends'
import { fetchOwnTickets, fetchTopInviters, type OwnTickets, type TopInviters } from '../sale-api'
import { showTicketInfo } from '../ticket-info'
import { dayList } from './day-list'
import { DayTickets } from './day-tickets'
import { NothingHere } from './nothing-here'

/** Who has invited the most friends, and what the buyer's own invitations have brought. */
export default function InvitersPage() {
  return (
    <BannerPage
      title="Bảng vàng mời bạn"
      isLeftTitle
      leading={<BackButton />}
      tabs={['Xếp hạng', 'Của tôi']}
      isExpanded
      tabViewBackground="var(--color-line)"
      pages={[<Ranking key="ranking" />, <Own key="own" />]}
    />
  )
}

/** The buyer's wallet account is their code. */
function useInviteCode(): string {
  // Yields an empty string unless the wallet is linked and has an account id, so callers need only
  // test for emptiness.
  const { userStatus, wallet } = useTirselUser()
  // Each level of the profile may be absent. The id is compared with undefined, not tested for
  // truth, so an id of 0 would still become a code.
  const { accountId } = wallet?.profile?.walletAccount ?? {}
  return userStatus === 'Linked' && accountId !== undefined ? String(accountId) : ''
}

function OwnCode() {
  const code = useInviteCode()
  // The ranking is open to everyone, so this strip simply vanishes for those without a code.
  if (!code) return null
  return (
    <div className="mb-16 flex items-center gap-8 rounded-b-4 bg-white px-16 py-12 text-14 text-utility-ink">
      <ImageEx url="assets/event1k/ic_coupon.png" width={24} height={24} />
      <span className="truncate">Mã giới thiệu của bạn</span>
      <BouncingButton
        scaleFactor={0.9}
        onPressed={() => void copyWithToast(code, 'Sao chép thành công.', 5000)}
        className="ml-auto flex items-center gap-8 font-bold"
      >
        {code}
        <ImageEx url="assets/event1k/ic_1k_my_share.png" width={24} height={24} />
      </BouncingButton>
    </div>
  )
}

const nothing = <NothingHere text="Chưa có thông tin" />

function Ranking() {
  // The list is made in a factory so that it stays the same between renders; a new one each time
  // would lose the days already loaded.
  const days = useOwnBloc(() => dayList(fetchTopInviters))
  return (
    <>
      <OwnCode />
      <PagedListView list={days} empty={nothing} className="pt-16">
        {(day) => <DayTickets day={day}>{(product) => <Inviters {...product} />}</DayTickets>}
      </PagedListView>
    </>
  )
}

/** The ranks that have a picture. */
const medals = 5

/**
 * Ranks follow the order of the array, counted from 0. Places 0 to 4 load pictures 1 to 5; place 5
 * has none and shows the number 6.
 */
const Inviters = ({ users }: TopInviters) => (
  <div className="py-12">
    <p className="mb-6 px-16">{users.length > 0 ? 'Top mời bạn thành công' : 'Chưa có danh sách mời bạn'}</p>
    <ol>
      {users.map(({ phone, count }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are known by their rank
        <li key={place} className="flex h-38 items-center gap-8 px-16 even:bg-[#fafafa]">
          {place < medals ? (
            <ImageEx url={`assets/event1k/ic_invite_rank_${place + 1}.png`} width={24} height={24} />
          ) : (
            <span className="w-24 text-center">{place + 1}</span>
          )}
          <b className="grow">{phone}</b>
          <span>
            <b>{count}</b> lượt
          </span>
        </li>
      ))}
    </ol>
  </div>
)

function Own() {
  // The status picks the word as well as the view: who isn't signed in is asked to sign in, and
  // any other unlinked buyer to verify. Both prompts start the same check.
  const { userStatus } = useTirselUser()
  if (userStatus === 'Linked') return <OwnDays />
  if (userStatus === 'NotLoggedIn') return <SignInPrompt action="đăng nhập" />
  return <SignInPrompt action="xác thực" />
}

/**
 * A component of its own because hooks can't be called conditionally: this way the list of own
 * tickets is made only for a linked buyer.
 */
function OwnDays() {
  const days = useOwnBloc(() => dayList(fetchOwnTickets))
  return (
    <>
      <OwnCode />
      <PagedListView list={days} empty={nothing} className="pt-16">
        {(day) => <DayTickets day={day}>{(product) => <OwnProduct {...product} />}</DayTickets>}
      </PagedListView>
    </>
  )
}

/**
 * The action word is itself the button within the sentence. checkAndDo() gets no follow-up here:
 * once the status is 'Linked', Own draws the list in place of the prompt.
 */
const SignInPrompt = ({ action }: { action: string }) => (
  <div className="flex flex-col items-center bg-white pb-16 text-14 text-utility-ink">
    <ImageEx url="assets/event1k/bg_1k_need_login.png" height={200} />
    <p className="font-medium">
      Vui lòng{' '}
      <button type="button" onClick={() => void checkAndDo()} className="text-info">
        {action}
      </button>{' '}
      để xem thêm thông tin
    </p>
  </div>
)

/**
 * A product that can't be bought any more keeps its two counts and loses only the invite button.
 */
function OwnProduct({ total, invited, buyable, slug }: OwnTickets) {
  const code = useInviteCode()
  return (
    <div className="flex flex-col gap-12 p-16">
      <p className="flex items-center gap-8">
        <ImageEx url="assets/event1k/ic_1k_invite_ticket.png" width={24} height={24} />
        <span className="truncate">Số phiếu vận may bạn đang có</span>
        <InfoButton label="Phiếu vận may là gì?" onTap={() => void showTicketInfo()} />
        <b className="ml-auto">{total}</b>
      </p>
      <p className="flex items-center gap-8">
        <ImageEx url="assets/event1k/ic_1k_invite_friend.png" width={24} height={24} />
        <span className="truncate">Số bạn bè đã mời thành công</span>
        <b className="ml-auto">{invited}</b>
      </p>
      {buyable && (
        <BouncingButton
          onPressed={() => void inviteFriends(slug, code)}
          className="h-40 w-full rounded-4 border border-brand bg-brand-tint font-bold text-brand"
        >
          Mời bạn bè
        </BouncingButton>
      )}
    </div>
  )
}
