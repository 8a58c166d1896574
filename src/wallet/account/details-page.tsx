/*
 * Collects a name and, if the user likes, a birthday, an email and an address, and saves them to
 * the wallet account. The fields live in local state until `submit` builds a request from those
 * that are filled in. Only a successful answer updates the session and closes the page with true.
 */
import { useState } from 'react'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { isEmail } from '@/platform/format/email'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { DayField } from '../base/kit/date-field'
import { Field } from '../base/kit/field'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { isHomeAddress, isPersonName } from '../base/kit/person-rules'
import { useRequest } from '../base/kit/use-request'
import { updateSession } from '../base/session/wallet-session'
import { saveDetails } from './account-api'
import { StepHeading } from './step-frame'

/** Asks who the user is, where the wallet knows only a phone number. Only the name has to be given. */
export default function DetailsPage() {
  const close = useClose<boolean>()
  const [name, setName] = useState('')
  const [birthday, setBirthday] = useState<CalendarDay>()
  const [email, setEmail] = useState('')
  const [address, setAddress] = useState('')
  const { isLoading, send } = useRequest()
  useBackHandler(() => true)

  // The fault functions answer undefined for an empty text, so a valid name alone is enough. The
  // birthday needs no check here: it is either a whole day or undefined.
  const isComplete = isPersonName(name) && [emailFault(email), addressFault(address)].every((fault) => !fault)
  const submit = async () => {
    // Spreading an empty string or undefined adds no key, so a field left blank is absent from the
    // request. The birthday is sent as the instant its day began at UTC+7: the first day of 1970
    // gives -25,200,000.
    const details = {
      name,
      ...(email && { email }),
      ...(birthday && { dob: midnightOf(birthday) }),
      ...(address && { address }),
    }
    const answer = await send(() => saveDetails(details), { onSessionOver: () => close(false) })
    // Anything but a success leaves the typed values in place for another try.
    if (!answer?.ok) return
    // Comes after the save, so the session doesn't take on a name that the service turned down.
    updateSession({ fullName: name })
    close(true)
  }
  return (
    <PageFrame
      bar="none"
      isLoading={isLoading}
      footer={<MainButton label="Hoàn tất" isDisabled={!isComplete} onTap={() => void submit()} />}
    >
      <div className="px-16 pt-[max(40px,env(safe-area-inset-top))]">
        <StepHeading
          title="Thiết lập tài khoản"
          subtitle="Thiết lập thông tin cá nhân của bạn giúp liên kết tài khoản và chứng thực tài khoản dễ dàng hơn"
        />
      </div>
      <div className="flex flex-col gap-16 py-24">
        <Field
          title="Họ và Tên *"
          placeholder="Nhập họ tên đúng như trên CMND của bạn"
          maxLength={60}
          value={name}
          onChange={setName}
          validate={(text) =>
            text && !isPersonName(text)
              ? 'Họ tên phải lớn hơn 3 ký tự và không chứa ký tự đặc biệt'
              : undefined
          }
        />
        <DayField
          title="Ngày sinh"
          placeholder="--/ --/ ----"
          kind="birthday"
          day={birthday}
          onChange={setBirthday}
        />
        <Field
          title="Email"
          placeholder="Nhập email của bạn"
          keyboard="email"
          maxLength={60}
          value={email}
          onChange={setEmail}
          validate={emailFault}
        />
        <Field
          title="Địa chỉ"
          placeholder="Nhập địa chỉ của bạn ( tối đa 60 ký tự)"
          maxLength={60}
          value={address}
          onChange={setAddress}
          validate={addressFault}
        />
      </div>
    </PageFrame>
  )
}

/**
 * Gives the message to show, or undefined. The field and `isComplete` share it, so the button
 * can't accept an email that the field complains about.
 */
const emailFault = (text: string) => (text && !isEmail(text) ? 'Sai định dạng email' : undefined)
const addressFault = (text: string) =>
  text && !isHomeAddress(text) ? 'Địa chỉ không được quá 60 ký tự' : undefined

/** When a day began in Vietnam. */
const midnightOf = ({ year, month, day }: CalendarDay): number =>
  DateTime.utc(year, month, day).minus({ hours: 7 }).epoch
