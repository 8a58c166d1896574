import type { ReactNode } from 'react'
import { checkAndDo } from '@/common/session/check-and-do'
import { MediumButton } from '../kit/buttons'
import { ImageEx } from '../media/image-ex'

interface EmptyProps {
  image?: ReactNode
  title?: ReactNode
  content?: ReactNode
  action?: ReactNode
  /** Begins at a fifth of the screen instead of near the top. */
  isCentered?: boolean
  /** Space above the title, the content and the action, also where there are none. */
  paddingTopTile?: number
  paddingTopContent?: number
  paddingTopAction?: number
}

/** Says why a page has nothing to show, and what can be done about it. */
export const EmptyState = ({
  image,
  title,
  content,
  action,
  isCentered = false,
  paddingTopTile = 42,
  paddingTopContent = 12,
  paddingTopAction = 40,
}: EmptyProps) => (
  <div className={`size-full overflow-y-auto px-16 text-center ${isCentered ? 'pt-[20vh]' : 'pt-24'}`}>
    <div className="flex justify-center">{image}</div>
    <div style={{ paddingTop: paddingTopTile }}>{title}</div>
    <div style={{ paddingTop: paddingTopContent }}>{content}</div>
    <div className="flex justify-center" style={{ paddingTop: paddingTopAction }}>
      {action}
    </div>
  </div>
)

export const EmptyTitle = ({ children = 'Bạn chưa có hóa đơn nào' }: { children?: ReactNode }) => (
  <h2 className="text-16 font-bold text-body">{children}</h2>
)

export const EmptyContent = ({
  children = 'Trải nghiệm dịch vụ thanh toán nhanh, đơn giản, tiết kiệm thời gian cùng Zorvo!',
}: {
  children?: ReactNode
}) => <p className="text-14 text-muted">{children}</p>

type Place = Pick<EmptyProps, 'isCentered'>

const checkUser = () => void checkAndDo()

/** The buyer has to sign in first. */
export const NotLoggedIn = (place: Place) => (
  <EmptyState
    {...place}
    title={<EmptyTitle />}
    content={<EmptyContent />}
    action={<MediumButton label="Đăng nhập để tiếp tục" onTap={checkUser} />}
  />
)

/** The buyer has no e-wallet linked to the account. */
export const NotLinked = (place: Place) => (
  <EmptyState
    {...place}
    image={<ImageEx url="assets/ic_24_wallet.svg" width={60} height={60} />}
    title={<EmptyTitle>Chưa liên kết Tirsel</EmptyTitle>}
    content={<EmptyContent>Vui lòng đăng nhập tài khoản để liên kết Tirsel</EmptyContent>}
    action={<MediumButton label="Liên kết ví Tirsel" onTap={checkUser} />}
  />
)
