/*
 * Shows who receives the next delivery of a pack, where and when, with links to change each. It
 * draws everything from next and holds no state; a tap passes the bloc on to changeReceiver,
 * changeStation or changeDates. The first two also get next, the last gets the bloc alone.
 */
import type { ReactNode } from 'react'
import { ZvdsDivider } from '@/common/ui/kit/zvds-divider'
import { HtmlView } from '@/common/ui/media/html-view'
import { OGImage } from '@/grocery/shared/kit/og-image'
import type { NextDeliveryInfoEntity } from '../economy-pack-detail-entity'
import { changeDates, changeReceiver, changeStation } from './change-deliveries'
import type { EconomyPackDetailBloc } from './economy-pack-detail-bloc'

interface WidgetEconomyPackReceivingInfoProps {
  /**
   * Not read here, only passed to the change functions, so a change becomes visible when the
   * parent renders with a new next.
   */
  bloc: EconomyPackDetailBloc
  next: NextDeliveryInfoEntity
}

/** Who receives the next delivery, where and when. */
export const WidgetEconomyPackReceivingInfo = ({ bloc, next }: WidgetEconomyPackReceivingInfoProps) => (
  <>
    <section className="p-16">
      <h2 className="text-16 leading-22 font-bold">{next.title}</h2>
      <Row icon={next.userIcon}>
        <p className="min-w-0 grow truncate font-bold">
          {next.userName} - {next.userPhone}
        </p>
        {next.userInfoChangable && (
          <Change name="Thay đổi người nhận" onTap={() => void changeReceiver(bloc, next)}>
            Thay đổi
          </Change>
        )}
      </Row>
      <ZvdsDivider />
      <Row icon={next.stationIcon}>
        <div className="min-w-0 grow">
          <div className="flex justify-between gap-8">
            <p className="text-body">Nhận hàng tại</p>
            {next.stationChangable && (
              <Change name="Thay đổi điểm nhận hàng" onTap={() => void changeStation(bloc, next)}>
                Thay đổi
              </Change>
            )}
          </div>
          <div className="mt-8 rounded-8 bg-surface p-12">
            <p className="truncate font-bold">{next.stationName}</p>
            {next.openTime && <HtmlView html={next.openTime} className="mt-4 text-12 leading-16 text-body" />}
          </div>
        </div>
      </Row>
      {next.dateReceiptText && (
        <Row icon={next.dateReceiptIcon}>
          <HtmlView html={next.dateReceiptText} className="min-w-0 grow" />
          <Change name="Đổi ngày nhận hàng" onTap={() => void changeDates(bloc)}>
            Đổi
          </Change>
        </Row>
      )}
    </section>
    <ZvdsDivider size="HorizontalFilled" />
  </>
)

/**
 * Without an icon the children start at the left edge, as no empty picture is kept in its place.
 * The min-w-0 and grow classes that let long text be cut belong to the children, not to the row.
 */
const Row = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <div className="flex items-start gap-8 py-12 last:pb-0">
    {icon && <OGImage url={icon} placeholder={null} width={16} height={16} className="mt-1 shrink-0" />}
    {children}
  </div>
)

interface ChangeProps {
  /** Tells the links apart for those who don't see them. */
  name: string
  /**
   * Returns nothing, so callers put void before the promise of a change function.
   */
  onTap: () => void
  children: string
}

/**
 * Screen readers get name instead of the visible word, which is the same for receiver and station.
 * The negative margin takes back the padding, leaving a larger tap area in the same layout.
 */
const Change = ({ name, onTap, children }: ChangeProps) => (
  <button type="button" aria-label={name} onClick={onTap} className="-m-12 shrink-0 p-12 text-info">
    {children}
  </button>
)
