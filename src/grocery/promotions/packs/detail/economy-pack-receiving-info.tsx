/*
 * Shows the next delivery of a bought pack and offers to change its receiver, station or dates.
 * The component keeps no state: each link passes the bloc to a function from change-deliveries,
 * which does the rest. The receiver and station links each depend on a flag of the delivery, while
 * the date link comes with the date row, which needs a dateReceiptText.
 */
import type { ReactNode } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { NextDeliveryInfo } from '../economy-pack-detail'
import { changeDates, changeReceiver, changeStation } from './change-deliveries'
import type { EconomyPackDetailBloc } from './economy-pack-detail-bloc'

interface EconomyPackReceivingInfoProps {
  /**
   * Only handed on to the change functions; nothing here subscribes to it, so new data has to
   * arrive through next.
   */
  bloc: EconomyPackDetailBloc
  next: NextDeliveryInfo
}

/** Who receives the next delivery, where and when. */
export const EconomyPackReceivingInfo = ({ bloc, next }: EconomyPackReceivingInfoProps) => (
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
      <Divider />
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
    <Divider size="HorizontalFilled" />
  </>
)

/**
 * An empty icon leaves out the picture and its gap, and the content moves to the left edge. The
 * last row of a section drops its bottom padding, since the section has its own.
 */
const Row = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <div className="flex items-start gap-8 py-12 last:pb-0">
    {icon && (
      <GroceryPicture url={icon} placeholder={null} width={16} height={16} className="mt-1 shrink-0" />
    )}
    {children}
  </div>
)

interface ChangeProps {
  /** Tells the links apart for those who don't see them. */
  name: string
  onTap: () => void
  /**
   * The visible word. Two links share the same one, so it can't serve as their accessible name.
   */
  children: string
}

/**
 * The aria-label replaces the visible word for screen readers. Margin and padding of 12 cancel
 * out, so the tap area grows but the row doesn't.
 */
const Change = ({ name, onTap, children }: ChangeProps) => (
  <button type="button" aria-label={name} onClick={onTap} className="-m-12 shrink-0 p-12 text-info">
    {children}
  </button>
)
