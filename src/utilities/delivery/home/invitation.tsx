/*
 * Shows a buyer the four steps to complete before ordering gas or water, above a button that
 * sticks to the bottom. The heading and the button's label follow isSignedIn and the goods named
 * follow the sort, while the list of steps stays the same. A tap hands checkAndDo only the
 * category's id and no action, so nothing here goes on to an order afterwards.
 */
import { checkAndDo } from '@/common/session/check-and-do'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { Category } from '../../base/catalogue/category'
import type { Sort } from '../sort'

interface InvitationProps {
  sort: Sort
  category: Category
  /** Only the wallet isn't linked yet. */
  isSignedIn: boolean
}

/** Tells what a buyer needs for a delivery. */
export const Invitation = ({ sort, category, isSignedIn }: InvitationProps) => (
  <>
    <div className="grow bg-white p-16 text-14 text-utility-ink">
      <ImageEx url="assets/gas/bg_login_verify.png" className="mb-16 aspect-2/1 w-full" />
      <h2 className="mb-12 font-bold text-20">
        {isSignedIn ? 'Liên kết ngay' : 'Đăng nhập ngay'} - {sort.invitation}
      </h2>
      <p className="mb-8">Để đặt {sort.category === 'gas' ? 'gas' : 'nước'} trên Zorvo bạn chỉ cần:</p>
      <ul className="flex list-disc flex-col gap-8 pl-20 font-bold">
        <li>Đăng nhập tài khoản Zorvo</li>
        <li>Xác thực số điện thoại</li>
        <li>Liên kết ví Tirsel</li>
        <li>Điền vị trí giao hàng</li>
      </ul>
    </div>
    <div className="sticky bottom-0 z-1">
      <BottomButton
        label={isSignedIn ? 'Xác thực' : 'Đăng nhập'}
        onTap={() => void checkAndDo(undefined, category.id)}
      />
    </div>
  </>
)
