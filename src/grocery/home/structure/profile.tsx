/*
 * Shows a login button or the buyer's avatar, with a rank badge if there is an icon for it. The
 * login state is read while rendering and nothing here subscribes to it, so the switch from one to
 * the other needs a new render from above. Each button starts its own asynchronous step, with
 * follow-up work once that has finished.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { isLogin, login } from '@/grocery/base/core/buyer'
import { stationCode } from '@/grocery/base/core/chosen-station'
import { saveIgnoreSyncStation } from '@/grocery/base/core/ignore-sync-station'
import { autoRedeemCode } from '@/grocery/base/core/referral-program'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface ProfileProps {
  avatar: string
  rankIcon: string
}

/** Leads to the buyer's profile, or to the login: the home draws it anew after that. */
export function Profile({ avatar, rankIcon }: ProfileProps) {
  if (!isLogin()) {
    return (
      <button
        type="button"
        data-testid="login_label"
        onClick={signIn}
        className="relative h-28 shrink-0 rounded-full bg-white px-12 text-12 font-bold text-body before:absolute before:-inset-8"
      >
        Đăng nhập
      </button>
    )
  }
  return (
    <button
      type="button"
      aria-label="Tài khoản"
      data-testid="user_avatar_label"
      onClick={openProfile}
      className="relative shrink-0"
    >
      <GroceryPicture
        url={avatar}
        width={40}
        height={40}
        fit="cover"
        placeholder={<ZVResourceImage image="icon20_user" width={40} height={40} />}
        className="rounded-full"
      />
      {rankIcon && (
        <span className="absolute top-0 -right-6">
          <GroceryPicture url={rankIcon} placeholder={null} width={16} height={16} />
        </span>
      )}
    </button>
  )
}

async function signIn(): Promise<void> {
  // A login that didn't succeed leaves the station setting untouched.
  if (!(await login())) return
  // The buyer goes on at the station chosen before, whatever the account remembers.
  const station = stationCode()
  // With no station chosen there is nothing to hold on to, so nothing is saved.
  if (station) saveIgnoreSyncStation(station)
}

async function openProfile(): Promise<void> {
  // The code is redeemed only after openPage's promise has resolved; if it rejects, that step is
  // left out.
  await openPage('ogProfile')
  autoRedeemCode()
}
