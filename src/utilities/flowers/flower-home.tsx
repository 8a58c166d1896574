/*
 * Chooses what the flower tab shows by the state of the buyer's wallet: the gifts when it is
 * linked, an invitation when the buyer has yet to log in or link it, and otherwise an error to
 * retry or a spinner. Only Gifts fetches the shop's config, so nobody else causes that request. A
 * tap on a kind of gifts opens the shop page and brings category, supplier and codeProduct along,
 * which spares that page from loading them again.
 */
import { type ReactNode, useEffect } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo, userFailureText } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { userBloc } from '@/common/session/user-bloc'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Category } from '../base/catalogue/category'
import type { TabProps } from '../base/frame/services'
import { openPage } from '../base/utility-pages'
import { type FlowerConfig, fetchFlowerConfig, type GiftKind, usualSupplier } from './flower-shop'
import { trackFlowerHome, trackShop } from './track-flowers'

/** What gifts there are, for buyers with a linked wallet. */
export function FlowerHome({ category, link }: TabProps) {
  const { userStatus } = useTirselUser()
  const { href } = link
  // The effect depends on the text of the address and not on link, so a new link object with the
  // same address doesn't track the visit again.
  useEffect(() => void trackFlowerHome(category, new URL(href)), [category, href])

  if (userStatus === 'Linked') return <Gifts category={category} />
  if (userStatus === 'NotLoggedIn') {
    return (
      <Invitation title="Đăng nhập ngay - Đặt hoa liền" button="Đăng nhập" category={category}>
        Đặt hoa và quà tặng từ {usualSupplier} với nhiều ưu đãi khi đăng nhập tài khoản Zorvo.
      </Invitation>
    )
  }
  if (userStatus === 'NotLinked') {
    return (
      <Invitation title="Liên kết ngay - Đặt hoa liền" button="Xác thực" category={category}>
        Đặt hoa và quà tặng từ {usualSupplier} với nhiều ưu đãi khi liên kết ví Tirsel.
      </Invitation>
    )
  }
  // What is left is Error or a status that isn't settled yet. Only the error can be retried, by
  // starting userBloc again.
  return (
    <Waiting>
      {userStatus === 'Error' ? (
        <ErrorLoadingPage message={userFailureText} onRetry={() => void userBloc.init()} />
      ) : (
        <LoadingIndicator />
      )}
    </Waiting>
  )
}

const Waiting = ({ children }: { children: ReactNode }) => (
  <div className="flex min-h-360 grow flex-col justify-center bg-white">{children}</div>
)

interface InvitationProps {
  title: string
  button: string
  /**
   * Only its id is used, for checkAndDo.
   */
  category: Category
  children: ReactNode
}

/**
 * The two invitations differ in their words alone, as the button does the same for both. Nothing
 * needs to be opened from here: once the status is Linked, FlowerHome shows the gifts in place of
 * this.
 */
const Invitation = ({ title, button, category, children }: InvitationProps) => (
  <>
    <div className="grow bg-white p-16 text-14 text-body leading-20">
      <ImageEx url="assets/gas/bg_login_verify.png" className="mb-21 aspect-2/1 w-full" />
      <h2 className="mb-12 font-bold text-20 text-utility-ink leading-28">{title}</h2>
      <p>{children}</p>
    </div>
    <div className="sticky bottom-0 z-1">
      <BottomButton label={button} onTap={() => void checkAndDo(undefined, category.id)} />
    </div>
  </>
)

function Gifts({ category }: { category: Category }) {
  // One Fetched serves this component for as long as it lives, and the effect loads it after the
  // first render.
  const config = useOwnBloc(() => new Fetched(fetchFlowerConfig))
  useEffect(() => void config.load(), [config])
  const { isLoading, answer } = useBloc(config)

  // On the first render there is no answer and perhaps no loading either, so a missing answer
  // counts as waiting. isLoading is asked first, so that a retry shows the spinner even if the
  // former failure is still held.
  if (!answer?.ok) {
    return (
      <Waiting>
        {isLoading || !answer ? (
          <LoadingIndicator />
        ) : (
          <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void config.load()} />
        )}
      </Waiting>
    )
  }
  return (
    <div className="flex flex-col gap-8 py-8">
      <GiftKinds config={answer.value} category={category} />
      <PreferentialList className="bg-white pb-8" />
      <SuggestBanner category="sodo-1k" position="category" />
    </div>
  )
}

function GiftKinds({ config, category }: { config: FlowerConfig; category: Category }) {
  const { banner, supplier, codeProduct } = config
  // A kind without a link has no page to open. It goes before the count below, so the text for an
  // empty shop also appears when there are kinds but none has a link.
  const kinds = config.kinds.filter(({ link }) => link)
  // The default only satisfies the type, as the kinds listed all have a link.
  const open = ({ link = '' }: GiftKind) => {
    trackShop()
    void openPage('flowerShop', { link, shop: { category, supplier, codeProduct } })
  }
  return (
    <>
      {banner?.appBanner && <ImageEx url={banner.appBanner} className="aspect-2/1 w-full" />}
      <section className="bg-white p-16 text-utility-ink">
        <h2 className="mb-16 font-bold text-16">Danh mục quà tặng</h2>
        {kinds.length === 0 && <p className="text-14 text-muted">Cửa hàng hiện chưa có quà tặng nào.</p>}
        <ul className="grid grid-cols-4">
          {kinds.map((kind, place) => (
            <li key={kind.code ?? place}>
              <button
                type="button"
                onClick={() => open(kind)}
                className="flex w-full flex-col items-center gap-10 px-4 pb-12 font-medium text-14 text-body"
              >
                <ImageEx url={kind.icon} fit="cover" width={48} height={48} />
                <span className="w-full text-center wrap-anywhere">{kind.name}</span>
              </button>
            </li>
          ))}
        </ul>
      </section>
    </>
  )
}
