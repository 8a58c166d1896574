/*
 * Shows a page for a service that can't be opened, with a text chosen by a bloc made from the
 * address. The bloc starts out loading; `init` asks for the categories and then emits either an
 * error or the final state. That final state leads to a text and two ways on: the list of services
 * on the mobile site, or the store listing.
 */
import { type ReactNode, useEffect } from 'react'
import { Domain } from '@/common/services/domain'
import { BackButton } from '@/common/ui/frame/back-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { launchUrl } from '@/platform/device/launch-url'
import { router } from '@/platform/navigation/router'
import { setting } from '@/platform/settings/setting'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { BannerPage } from '../frame/banner-page'
import { Page404ScreenBloc } from './page-404-screen-bloc'

/** Stands for a utilities service that this version of the module can't open. */
export const Page404Screen = ({ url }: { url: string }) => (
  <BannerPage title="Cập nhật ứng dụng" leading={<BackButton />} isLeftTitle centerTitle>
    <div className="size-full overflow-y-auto bg-white">
      <Content url={url} />
    </div>
  </BannerPage>
)

function Content({ url }: { url: string }) {
  const bloc = useOwnBloc(() => new Page404ScreenBloc(url))
  // `void` drops the promise, since React would take a returned value for the cleanup function.
  useEffect(() => void bloc.init(), [bloc])
  // The bloc leaves `message` undefined for services other than `the-game` and `tu-thien`; those
  // get the advice to update.
  const { state, message = defaultMessage } = useBloc(bloc)

  if (state === 'STATE_LOADING') return <LoadingIndicator />
  if (state === 'STATE_ERROR') {
    return (
      <p className="flex size-full items-center justify-center px-16 text-center text-14 text-[#4a4a4a]">
        Đã có lỗi xảy ra. Bạn vui lòng thử lại!
      </p>
    )
  }
  return (
    <div className="flex flex-col px-16 pt-40">
      <ImageEx url="assets/payment/page_404_banner.png" height={180} className="w-full" />
      <p className="mt-28 whitespace-pre-line text-center text-13 font-bold text-body">{message}</p>
      <div className="mt-24 grid grid-cols-2 gap-21">
        <Choice
          className="bg-line text-body"
          onPressed={() => void router.show(`${Domain.MOBILE_WEB_URL()}tien-ich`)}
        >
          Tiện ích
        </Choice>
        <Choice className="bg-brand text-white" onPressed={() => void launchUrl(storeListing)}>
          Cập nhật
        </Choice>
      </div>
    </div>
  )
}

interface ChoiceProps {
  children: ReactNode
  className: string
  onPressed: () => void
}

/**
 * `children` and `onPressed` reach the button through the rest props.
 */
const Choice = ({ className, ...button }: ChoiceProps) => (
  <BouncingButton scaleFactor={0.9} className={`h-48 rounded-4 text-14 font-bold ${className}`} {...button} />
)

/**
 * The line break shows only because the paragraph has `whitespace-pre-line`.
 */
const defaultMessage = 'Chị Đại mới “tút” lại tính năng này.\nBạn cập nhật ứng dụng để tiếp tục sử dụng nha.'

const storeListing = setting('addresses.appStore', 'https://apps.example/zorvo')
