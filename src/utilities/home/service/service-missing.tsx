/*
 * Tells the buyer why a service can't be opened and offers a way on: back to the utilities or to
 * the app's store listing. It first fetches the web site's categories, because the wording for
 * some services needs their name. Until that list is there, no notice is shown; a failed or empty
 * answer leads to an error page whose retry loads it again.
 */
import { useEffect } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { WideButton } from '@/common/ui/kit/buttons'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { launchUrl } from '@/platform/device/launch-url'
import { setting } from '@/platform/settings/setting'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchWebCategories } from '../../base/catalogue/categories-api'
import type { Category } from '../../base/catalogue/category'
import { backTo } from '../../base/frame/back-to'

/** Stands for a service that this version of the app doesn't have. */
export default function ServiceMissing({ path }: { path: string }) {
  const services = useOwnBloc(() => new Fetched(fetchWebCategories))
  const { isLoading, answer } = useBloc(services)
  useEffect(() => void services.load(), [services])
  return (
    <BannerPage title="Cập nhật ứng dụng" leading={<BackButton />} isLeftTitle centerTitle>
      <div className="size-full bg-white">
        {isLoading ? (
          <LoadingIndicator />
        ) : answer?.ok && answer.value.length > 0 ? (
          <Notice text={noticeFor(path, answer.value)} />
        ) : (
          <ErrorLoadingPage
            message="Đã có lỗi xảy ra. Bạn vui lòng thử lại!"
            onRetry={() => void services.load()}
          />
        )}
      </div>
    </BannerPage>
  )
}

/**
 * `whitespace-pre-line` keeps the line break that one of the texts contains; without it both
 * sentences would run together.
 */
const Notice = ({ text }: { text: string }) => (
  <div className="flex flex-col gap-24 px-16 pt-40">
    <ImageEx url="assets/payment/page_404_banner.png" className="mb-4 h-180 w-full" />
    <p className="whitespace-pre-line text-center font-bold text-13 text-body">{text}</p>
    <div className="grid grid-cols-2 gap-21">
      <WideButton style="Secondary" label="Tiện ích" onTap={() => void backTo('tien-ich')} />
      <WideButton label="Cập nhật" onTap={() => void launchUrl(storeListing)} />
    </div>
  </div>
)

/** Services that only the web site has are named; for all others a newer app may help. */
function noticeFor(path: string, services: readonly Category[]): string {
  // The paths that exist on the web site alone are fixed here. For any other path the fetched list
  // plays no part in the wording.
  if (!['the-game', 'tu-thien'].includes(path)) {
    return 'Chị Đại mới “tút” lại tính năng này.\nBạn cập nhật ứng dụng để tiếp tục sử dụng nha.'
  }
  // The first category whose address contains the path after a slash gives the name: 'tu-thien' is
  // found by "/tu-thien". If none matches, or it has no short name, 'này' makes the sentence read
  // "this service".
  const name = services.find(({ href }) => href?.includes(`/${path}`))?.shortName ?? 'này'
  return `Bạn không thể sử dụng dịch vụ ${name} trên ứng dụng điện thoại. Thử lại trên website Zorvo bạn nhé.`
}

/**
 * Read only when the button is tapped, so it may stand below the component that uses it.
 */
const storeListing = setting('storeListing', 'https://zorvo.example/tai-ung-dung')
