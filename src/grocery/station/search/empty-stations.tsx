/*
 * Gives each reason for an empty station list its own picture, words and ways out, all drawn
 * through one common layout. The reasons are a place without stations, a region without them, a
 * phone that wasn't found and a location that isn't shared. What happens after a tap on an address
 * button is left to the caller, while the links to other pages are opened here.
 */
import type { ReactNode } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { backToHomeC2C } from '@/grocery/base/core/grocery-channel'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackLocationButton } from '../station-events'

/** What the buyer sees where no station can be listed. */
const NoStations = ({ image, title, message, children }: NoStationsProps) => (
  <div className="flex flex-col items-center px-16 py-24 text-center">
    <ZVResourceImage image={image} width={206} height={206} />
    <h2 className="mt-16 line-clamp-2 text-16 font-bold">{title}</h2>
    <p className="mt-8 line-clamp-3 text-muted">{message}</p>
    {children}
  </div>
)

/**
 * Pictures are square at 206, the title is cut after two lines and the message after three, so
 * longer server texts lose their end.
 */
interface NoStationsProps {
  image: NameImage
  title: string
  message: string
  /**
   * The buttons beneath the message. Left out where the buyer has nothing to tap here, as with the
   * location permission.
   */
  children?: ReactNode
}

/**
 * Used for a single place, and for a region when the server sends no title.
 */
const noStationTitle = 'Chưa có điểm nhận hàng gần nơi này'
/**
 * A function and not a constant, so that genderTitle is asked at each render. A constant would
 * keep the form of address that held when the module was loaded.
 */
const noStationMessage = () => `Grelby đang cố gắng mở thêm, ${genderTitle()} vui lòng đợi nha.`

/** No station serves the place. */
export const EmptyStation = ({ onTapSearchAddress }: { onTapSearchAddress: () => void }) => (
  <NoStations image="img_mascot_error" title={noStationTitle} message={noStationMessage()}>
    <button
      type="button"
      className="mt-8 p-8 text-info underline"
      onClick={() => {
        // Not awaited, so the tap is tracked at once and not after the buyer has closed that page.
        void openPage('AvailableSupportStationPage')
        trackLocationButton({ buttonName: 'district_listing' })
      }}
    >
      Danh sách nơi có điểm nhận hàng
    </button>
    <WideButton label="Tìm với địa chỉ khác" onTap={onTapSearchAddress} className="mt-16" />
  </NoStations>
)

interface EmptyStationInRegionProps {
  /** The server's texts; without them, our own stand there. */
  emptyTitle: string
  /**
   * Title and message fall back separately: a server title with no message is shown above our own
   * message. An empty text falls back just as a missing one does.
   */
  emptyMessage: string
  /**
   * Leads to another address; the second button, which leaves the grocery for the home page, needs
   * nothing from the caller.
   */
  onTapOtherAddress: () => void
}

/** No station serves the whole region. */
export const EmptyStationInRegion = ({
  emptyTitle,
  emptyMessage,
  onTapOtherAddress,
}: EmptyStationInRegionProps) => (
  <NoStations
    image="img_chi_dai_cry_1"
    title={emptyTitle || noStationTitle}
    message={emptyMessage || noStationMessage()}
  >
    <WideButton label="Nhập địa chỉ khác" onTap={onTapOtherAddress} className="mt-24" />
    <button type="button" onClick={() => void backToHomeC2C()} className="mt-8 p-12 text-info">
      Đến Zorvo
    </button>
  </NoStations>
)

/** The phone couldn't be found. */
export const DetectLocationFail = ({ onTapEnterAddress }: { onTapEnterAddress: () => void }) => (
  <NoStations
    image="img_questioning"
    title="Không tìm ra điểm nhận hàng gần bạn"
    message="Thua keo này ta bày keo khác. Nhập địa chỉ của bạn để tìm nhé."
  >
    <WideButton label="Nhập địa chỉ" onTap={onTapEnterAddress} className="mt-24" />
  </NoStations>
)

/** The buyer hasn't allowed the location; the bar above the page does that. */
export const RequestPermission = () => (
  <NoStations
    image="img_mascot_like"
    title="Chia sẻ vị trí để tìm điểm nhận hàng"
    message="Grelby sẽ gợi ý điểm nhận hàng gần địa chỉ của anh/chị để mình tiện đường đến lấy, không mất phí vận chuyển."
  />
)
