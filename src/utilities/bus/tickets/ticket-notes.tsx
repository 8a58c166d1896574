/*
 * Lists what goes with a bought ticket: a payment warning, the vehicle and driver, a button to
 * call the driver, boarding instructions and the terms of cancelling. The vehicle's card is there
 * in every case, with a hint to look at the operator's ticket while the number is unknown. The
 * other parts appear when the ticket has something for them. The card that frames these parts is
 * exported for further sections of a page.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { callPhoneNumber } from '@/platform/device/device-actions'
import type { BusTicket } from '../bus-tickets'
import { Fact } from '../fact'

/** What the passenger has to know beside the ticket itself. */
export function TicketNotes({ ticket }: { ticket: BusTicket }) {
  const { paymentWarning, warnings, policies, policyWarning } = ticket
  // Vehicle and driver are taken from the first itinerary, which is undefined for an empty list;
  // hence the optional access below.
  const [trip] = ticket.itineraries
  // The first number is the one to call. Without a trip or without numbers this is undefined, and
  // the button is left out.
  const [driverPhone] = trip?.driverPhones ?? []
  // A fragment, so that the parts become direct children of the caller's flex column and get its
  // gap between them.
  return (
    <>
      {paymentWarning && (
        <p className="flex items-start gap-8 rounded-8 border-[1.5px] border-warning bg-white p-12 text-14 text-utility-ink">
          <span className="pt-4">
            <StatusIcon status="warning" size={12} />
          </span>
          Lưu ý: {paymentWarning}
        </p>
      )}
      <Card title="Thông tin xe">
        {trip?.vehicleNumber ? (
          <dl className="-my-8 divide-y divide-line *:py-8">
            <Fact name="Biển số xe">
              <b className="text-16">{trip.vehicleNumber}</b>
            </Fact>
            <Fact name="Tài xế">{trip.driverName || onTheTicket}</Fact>
          </dl>
        ) : (
          onTheTicket
        )}
      </Card>
      {driverPhone && (
        <button
          type="button"
          onClick={() => void callPhoneNumber(driverPhone)}
          className="rounded-8 border border-success/30 bg-success-tint p-16 font-bold text-14 text-success active:opacity-60"
        >
          Gọi cho tài xế
        </button>
      )}
      {warnings.length > 0 && (
        <Card title="Hướng dẫn lên xe">
          <ul className="list-disc pl-16 marker:text-faint">
            {warnings.map((warning) => (
              <li key={warning} className="py-4 font-medium">
                {warning}
              </li>
            ))}
          </ul>
        </Card>
      )}
      {(policies.length > 0 || policyWarning) && (
        <Card title="Điều kiện hủy vé">
          {policies.length > 0 && (
            <table className="w-full">
              <thead className="text-12 text-muted">
                <tr>
                  <th className="w-3/5 pb-8 text-left font-normal">Thời gian hủy</th>
                  <th className="pb-8 text-right font-normal">Phí hủy</th>
                </tr>
              </thead>
              <tbody className="divide-y divide-line">
                {policies.map(({ id, title, feeContent }, place) => (
                  <tr key={id ?? place}>
                    <td className="py-8 pr-16">{title}</td>
                    <td className="py-8 text-right">{feeContent}</td>
                  </tr>
                ))}
              </tbody>
            </table>
          )}
          {policyWarning && (
            <p className="mt-4">
              <b>Lưu ý: </b>
              {policyWarning}
            </p>
          )}
        </Card>
      )}
    </>
  )
}

/**
 * Stands in for the whole list when there is no vehicle number, and for the name alone when just
 * the driver is unknown.
 */
const onTheTicket = 'Xem thông tin trên vé được xuất bởi nhà xe.'

export const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="rounded-8 bg-white text-14 text-utility-ink">
    <h2 className="border-line border-b p-16 font-bold">{title}</h2>
    <div className="p-16">{children}</div>
  </section>
)
