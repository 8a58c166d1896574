import { useEffect, useRef, useState } from 'react'
import { getConfig } from '@/common/payment/config-api'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { CalendarDay } from '@/platform/format/calendar-day'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { BookingService } from '../../base/bookings/booking-services-api'
import { checkForm } from '../../base/check-form'
import { fullName, type PassengerInfo } from '../../base/passengers/passenger-info'
import { SavedPassengerFields, SavedPassengerOverlay } from '../../base/passengers/saved-passenger-overlay'
import { fetchSavedPassengers } from '../../base/passengers/saved-passengers-api'
import { openPage } from '../../base/utility-pages'
import { contactFields, FormTextField, type FormTexts } from '../form-text-field'
import { tellOutcome } from '../tell-outcome'
import { invoiceRequest, otherRequest } from './booking-fields'
import { sendBookingRequest } from './booking-requests-api'

export interface BookingRequestArguments {
  /** "air-ticket", "air-ticket-intl", "bus-ticket" */
  category: string
  reservationId: string
  service: BookingService
  /** The contact of the booking. */
  name?: string | undefined
  phone?: string | undefined
  email?: string | undefined
}

/** Asks for a service after a booking: an invoice, or anything else in the buyer's words. */
export default function BookingRequestPage(booking: BookingRequestArguments) {
  const { category, reservationId, service, name = '', phone = '', email = '' } = booking
  const close = useClose()
  const form = useRef<HTMLFormElement>(null)
  const [texts, setTexts] = useState<FormTexts>({
    contactName: name,
    contactPhoneNumber: phone,
    contactEmail: email,
  })
  const passengers = useOwnBloc(() => new Fetched(fetchSavedPassengers))
  const { answer } = useBloc(passengers)
  useEffect(() => {
    void passengers.load()
    // Knows how phone numbers begin.
    void getConfig()
  }, [passengers])

  // All flights are in one list.
  const listed = category === 'air-ticket-intl' ? 'air-ticket' : category
  const isInvoice = service.type === 'INVOICE'
  const groups = isInvoice ? invoiceRequest : otherRequest
  const send = useOneAtATime(async () => {
    if (!checkForm(form.current)) return
    hideKeyboard()
    const empty = Object.fromEntries(groups.flatMap(({ fields }) => fields).map(({ name }) => [name, '']))
    const wanted = { category, reservationId, serviceId: String(service.id), texts: { ...empty, ...texts } }
    await tellOutcome(await withSpinner(sendBookingRequest(wanted)), {
      showRequests: () => void openPage('bookingRequests', { category: listed, reservationId }),
      leave: close,
    })
  })
  const fillIn = (passenger: PassengerInfo) =>
    setTexts((typed) => ({
      ...typed,
      contactName: fullName(passenger),
      contactEmail: passenger.email ?? '',
      contactPhoneNumber: passenger.phone ?? '',
    }))

  return (
    <BannerPage title={service.name} leading={<BackButton />}>
      <SavedPassengerOverlay passengers={answer?.ok ? answer.value : []} referenceDate={CalendarDay.today()}>
        <div className="flex size-full flex-col">
          <Scroller className={`min-h-0 grow text-14 ${isInvoice ? 'bg-surface' : 'bg-white'}`}>
            {isInvoice && (
              <p className="flex gap-8 bg-brand-tint p-16 text-body">
                <StatusIcon status="error" size={12} />
                Yêu cầu xuất hóa đơn chỉ được xử lý đối vơi những giao dịch được phát sinh trong cùng 1 tháng.
              </p>
            )}
            <form ref={form} noValidate onSubmit={(event) => event.preventDefault()}>
              {groups.map(({ title, fields }) => (
                <section key={title ?? ''} className="mb-8 bg-white">
                  {title && <h2 className="border-utility-line border-b p-16 font-bold text-16">{title}</h2>}
                  <div className="flex flex-col gap-12 px-16 pt-12 pb-16">
                    {fields.map((field) => {
                      const input = (
                        <FormTextField key={field.name} {...{ field, texts }} onChange={setTexts} />
                      )
                      if (!contactFields.some(({ name }) => name === field.name)) return input
                      return (
                        <SavedPassengerFields key={field.name} onSelected={fillIn}>
                          {input}
                        </SavedPassengerFields>
                      )
                    })}
                  </div>
                </section>
              ))}
            </form>
            {isInvoice && (
              <p className="mb-46 bg-[#fdede2] px-16 py-12 text-warning">
                Bạn vui lòng kiểm tra thông tin trước khi gửi, thông tin sẽ không thể thay đổi nếu có sai sót.
              </p>
            )}
          </Scroller>
          <BottomButton label="Gửi yêu cầu" onTap={() => send()} />
        </div>
      </SavedPassengerOverlay>
    </BannerPage>
  )
}
