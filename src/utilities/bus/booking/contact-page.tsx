/*
 * Asks who books the tickets and gets them, then hands the completed order to the checkout. What
 * is typed goes straight into the shared contactDraft and comes back from there as the fields'
 * values, so the page keeps no copy of its own. Choosing a saved passenger fills the same draft.
 * On the way on, the form is checked first, then the draft becomes the contact of a new order,
 * which is tracked and confirmed.
 */
import { useEffect, useRef } from 'react'
import { getConfig, getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField, type TextFieldProps } from '@/common/ui/input/text-field'
import {
  emailValidator,
  idValidator,
  nameValidator,
  phoneValidator,
  type Validator,
} from '@/common/ui/input/validators'
import { BaseCard } from '@/common/ui/kit/base-card'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../base/check-form'
import { confirm } from '../../base/frame/checkout'
import { SavedPassengerFields, SavedPassengerOverlay } from '../../base/passengers/saved-passenger-overlay'
import { busConfig } from '../bus-config'
import type { TripOrder } from '../bus-order'
import { loadBusConfig } from '../buses-api'
import { trackContact } from '../track-buses'
import { busCheckout } from './bus-checkout'
import { type ContactDraft, contactDraft, contactOf, filledWith } from './contact-draft'

const nameFault = 'Vui lòng nhập Tiếng Việt không dấu, không chứa kí tự đặc biệt.'

/** Who books the tickets and gets them. */
export default function ContactPage({ order }: { order: TripOrder }) {
  // Decides both whether the field for the id is shown and whether contactOf passes an id on. The
  // draft may still hold one from a saved passenger or an earlier order; it stays out of an order
  // that doesn't need it.
  const { needsIdNumber } = order.trip
  const form = useRef<HTMLFormElement>(null)
  const draft = useBloc(contactDraft)
  // Until the config is there, the list is empty and the form works without suggestions. The same
  // list goes to the overlay and to contactOf, which looks up the passenger's index in it.
  const saved = useBloc(busConfig)?.recentPassengers ?? []
  // For the numbers that operators have been given lately.
  useEffect(() => void getConfig(), [])
  // The last order may have added a passenger.
  useEffect(() => void loadBusConfig(), [])

  // Reads the draft of the latest render. Nothing is tracked or confirmed while the form has a
  // fault, and the order that came in stays as it was, because the contact goes into a copy.
  const goOn = useOneAtATime(async () => {
    if (!checkForm(form.current)) return
    // The index survives edits: if the buyer takes the second saved passenger and then corrects
    // the name, contactOf still compares the passenger that was taken, not the typed text, and
    // gives index 1. A form typed by hand gives no index.
    const complete = { ...order, contact: contactOf(draft, { needsIdNumber, saved }) }
    trackContact(complete)
    await confirm(busCheckout(complete))
  })
  // Ties a text field to the part of the draft with the same name. The passenger is excluded
  // because it is an object, not text.
  const field = (
    name: Exclude<keyof ContactDraft, 'passenger'>,
  ): Pick<TextFieldProps, 'value' | 'onChange'> => ({
    value: draft[name],
    // Starts from the draft as it is at that moment, not from the rendered one, so a change can't
    // bring back old values of the other fields.
    onChange: (text) => contactDraft.update((draft) => ({ ...draft, [name]: text })),
  })

  return (
    <BannerPage title="Thông tin người đặt vé" leading={<BackButton />}>
      <SavedPassengerOverlay passengers={saved} referenceDate={CalendarDay.today()}>
        <div className="flex size-full flex-col bg-[#f2f2f2]">
          <Scroller className="min-h-0 grow p-16">
            <BaseCard className="p-16 text-14">
              <form ref={form} noValidate className="flex flex-col gap-16">
                <SavedPassengerFields
                  onSelected={(passenger) => contactDraft.update((draft) => filledWith(draft, passenger))}
                >
                  <TextField
                    {...field('lastName')}
                    label="Họ"
                    placeholder="Ví dụ: NGUYEN"
                    autoCapitalize="characters"
                    validate={fault(isName, nameFault)}
                  />
                  <TextField
                    {...field('firstName')}
                    label="Tên đệm & Tên"
                    placeholder="Ví dụ: VAN A"
                    autoCapitalize="characters"
                    validate={fault(isName, nameFault)}
                  />
                  <TextField
                    {...field('email')}
                    inputMode="email"
                    autoCapitalize="none"
                    label="Email nhận vé"
                    placeholder="Ví dụ: nguyenvana@email.example"
                    validate={fault(emailValidator, 'Email không hợp lệ')}
                  />
                  <TextField
                    {...field('phone')}
                    type="tel"
                    label="Số điện thoại"
                    placeholder="Ví dụ: 0901234xxx"
                    validate={fault(
                      phoneValidator(phonePrefixesOf(getLocalConfig())),
                      'Số điện thoại không hợp lệ',
                    )}
                  />
                  {needsIdNumber && (
                    <TextField
                      {...field('idNumber')}
                      inputMode="numeric"
                      label="Nhập số CMND/Thẻ căn cước"
                      placeholder="Ví dụ: 12345xxxx"
                      maxLength={12}
                      format={(text) => text.replace(/\D/g, '')}
                      validate={fault(idValidator, 'Số CMND/Thẻ căn cước không hợp lệ')}
                    />
                  )}
                </SavedPassengerFields>
                <TextField
                  {...field('note')}
                  label="Ghi chú"
                  placeholder="Bạn muốn nhắn gì tới nhà xe không?"
                  maxLength={255}
                  rows="auto"
                />
              </form>
            </BaseCard>
          </Scroller>
          {/* With the keyboard there is no room for it. */}
          <div className="shrink-0 [@media(max-height:440px)]:hidden">
            <BottomButton label="Tiếp tục" onTap={goOn} />
          </div>
        </div>
      </SavedPassengerOverlay>
    </BannerPage>
  )
}

/** Keyboards like to add a blank; blanks alone are no name. */
const isName: Validator = (text) => nameValidator(text?.trim())

/**
 * Turns a validator's yes or no into what a field expects: undefined for a good text, else the
 * message to show.
 */
const fault = (isValid: Validator, error: string) => (text: string) => (isValid(text) ? undefined : error)
