/*
 * Shows up to three invited friends on the page and, where more are loaded, a button that opens
 * the rest in a sheet. Block and sheet read the same paged list, which the bloc owns, so the sheet
 * begins with the friends already loaded. When the list has failed, an alert with a retry takes
 * the whole block's place.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { Divider } from '@/common/ui/kit/divider'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useBloc } from '@/platform/state/use-bloc'
import type { ReferralBuyerInviteUser } from './invite-user'
import type { ReferralBuyerBloc } from './referral-buyer-bloc'

/**
 * Taken from the bloc's own field, so the block and the sheet follow its type when it changes.
 */
type Friends = ReferralBuyerBloc['friends']

/** The last friends who have come; a sheet shows them all. */
export function InviteUserListBlock({ friends }: { friends: Friends }) {
  // Renders again whenever the list changes, also when the sheet brings in further pages.
  const { status, items, answer } = useBloc(friends)
  // Checked before the empty list, since a failed load may have no items either and would
  // otherwise show nothing.
  if (status === 'failed')
    return (
      <p role="alert" className="flex items-center justify-center gap-8 p-16 text-muted">
        Không tải được danh sách bạn bè.
        <button type="button" onClick={() => void friends.load()} className="-my-12 py-12 text-info">
          Thử lại
        </button>
      </p>
    )
  // Covers loading as well as a buyer without friends: nothing is drawn until the first items are
  // there, not even the heading.
  if (items.length === 0) return null
  // The total comes from the server's answer, while the button goes by the items loaded: 3 show no
  // button, 4 show three rows and the button.
  return (
    <section>
      <Divider size="HorizontalFilled" />
      <div className="flex items-center gap-8 p-16">
        <h2 className="grow truncate font-bold">{title}</h2>
        <span className="shrink-0 text-muted">Tổng: {answer?.total}</span>
      </div>
      <ul className="divide-y divide-line border-y border-line">
        {items.slice(0, 3).map((friend, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a friend may come without an id, and stays where they are
          <li key={place}>
            <InviteUserListItem friend={friend} />
          </li>
        ))}
      </ul>
      {items.length > 3 && (
        <button
          type="button"
          onClick={() => void showOGBottomSheet(<InviteUserListPopup friends={friends} />, { label: title })}
          className="flex h-44 w-full items-center justify-center gap-4 text-info"
        >
          Xem tất cả
          <ZVResourceImage image="icon16_chevron_bottom" width={16} height={16} iconColor="currentColor" />
        </button>
      )}
    </section>
  )
}

/**
 * Shared by the block's heading, the sheet's label and the sheet's own heading.
 */
const title = 'Bạn bè đã mời thành công'

/**
 * Is handed the list itself instead of its items, so that PagedListView can follow it. The
 * Scroller needs min-h-0 around it to shrink within the sheet's limited height.
 */
const InviteUserListPopup = ({ friends }: { friends: Friends }) => (
  <section className="flex aspect-[0.9] max-h-[90dvh] min-h-0 w-full flex-col pt-8">
    <SheetHeading title={title} showBottomBorder />
    <div className="min-h-0 grow">
      <Scroller>
        <PagedListView list={friends} empty={null}>
          {(friend) => (
            <div className="border-b border-line">
              <InviteUserListItem friend={friend} />
            </div>
          )}
        </PagedListView>
      </Scroller>
    </div>
  </section>
)

/**
 * An empty avatar falls back to the bundled picture. A long name is cut off, while the date beside
 * it keeps its width.
 */
const InviteUserListItem = ({
  friend: { avatar, fullName, referredAt },
}: {
  friend: ReferralBuyerInviteUser
}) => (
  <div className="flex h-56 items-center gap-12 px-16">
    <ImageEx
      url={avatar || 'packages/online_grocery_app/assets/svg/icon32_referral_no_avatar.svg'}
      width={32}
      height={32}
      fit="cover"
      loadingPlaceHolder={<span className="size-32 rounded-full bg-line" />}
      className="shrink-0 rounded-full"
    />
    <span className="min-w-0 grow truncate">{fullName}</span>
    <span className="shrink-0 text-12 text-muted">{referredAt}</span>
  </div>
)
