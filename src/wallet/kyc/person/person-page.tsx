/*
 * Shows the form by which a person is verified. It waits for the account and then fills the fields
 * from it once; after that the form lives in local state, while the phone number and the right to
 * edit the name keep following the session. Unlike the firm's form, it has no places for photos:
 * the camera is opened during submission, and the number typed decides which paper is
 * photographed.
 */
import { useEffect, useState } from 'react'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { hidePhone } from '../../base/confirm/hidden-phone'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { DayField } from '../../base/kit/date-field'
import { Field, FixedField } from '../../base/kit/field'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import type { AccountInfo } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { knownAccount } from '../known-account'
import { faultIn, tooLongAddress, tooLongPlace } from '../rules'
import { Section } from '../section'
import { takePhotos } from '../take-photos'
import { TypeChangeLink } from '../type-change-link'
import { submitIdentity } from '../upload/submit-identity'
import { useTypeChange } from '../use-type-change'
import { isOnCard, isPersonComplete, type PersonForm, personData, personForm } from './person-form'

/** Verifies who somebody is, by what they type and by photos of their papers and their face. */
export default function PersonPage() {
  // Uses the account already in the session if it has its details, and asks the server otherwise.
  // A retry from the waiting page runs the same function again.
  const account = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await knownAccount())))
  const { isLoading, answer } = useBloc(account)
  useEffect(() => void account.load(), [account])
  // PersonFields gets the account as a prop, so its first render already has the values to begin
  // with.
  if (answer?.ok) return <PersonFields account={answer.value} />
  return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void account.load()} />
}

/**
 * Declared below PersonPage, yet ready in time, because the component runs only after the module
 * has been evaluated.
 */
const title = 'Chứng thực tài khoản'

function PersonFields({ account }: { account: AccountInfo }) {
  // Shown in hidden form and not part of PersonForm, so it isn't sent with the typed data.
  const phone = useBloc(walletSession, { select: (session) => session.phone ?? '' })
  // Filled once, at mount; a later account passed as a prop doesn't replace what the user has
  // edited.
  const [form, setForm] = useState(() => personForm(account))
  // Without account details this is false, so the name can't be edited and is shown as it came
  // from the account.
  const mayChangeName = useBloc(walletSession, {
    select: (session) => session.account?.moreInfo?.isVerifyAccount ?? false,
  })
  // Builds on the latest form, so two changes in quick succession don't undo each other.
  const change = (part: Partial<PersonForm>) => setForm((last) => ({ ...last, ...part }))
  const { isLoading, change: changeType } = useTypeChange('firm')

  // The data and the kind of paper come from the same form value, so the type sent always agrees
  // with the photos asked for.
  const submit = useOneAtATime(async () => {
    await submitIdentity(personData(form), async () => {
      // The camera opens when submitIdentity calls this function, not before. A number such as
      // "012345678" asks for an identity card, "B1234567" for a passport.
      const photos = await takePhotos(isOnCard(form) ? 'identityCard' : 'passport')
      // Keeps the first three photos and passes on just their content; fewer are passed on as they
      // are.
      return photos.slice(0, 3).map(({ content }) => content)
    })
  })

  // The frame shows loading for a change of the account's type; the submission isn't part of
  // isLoading.
  return (
    <PageFrame title={title} isLoading={isLoading}>
      <Section title="Tài khoản">
        {mayChangeName ? (
          <Field
            title="Họ và tên"
            placeholder="Nhập họ và tên của bạn"
            maxLength={100}
            value={form.name}
            onChange={(name) => change({ name })}
            validate={faultIn.personName}
          />
        ) : (
          <FixedField title="Họ và tên" value={form.name} />
        )}
        <DayField
          title="Ngày sinh"
          kind="birthday"
          placeholder="--/ --/ ----"
          day={form.birthday}
          onChange={(birthday) => change({ birthday })}
        />
        <Field
          title="Địa chỉ"
          placeholder="Nhập địa chỉ thường trú"
          maxLength={60}
          value={form.address}
          onChange={(address) => change({ address })}
          error={tooLongAddress(form.address)}
        />
        <FixedField title="Số điện thoại" value={hidePhone(phone)} hasLine={false} />
      </Section>
      <Section title="Giấy tờ tuỳ thân">
        <Field
          title="Số CMND/ Hộ chiếu"
          placeholder="Nhập số CMND/ Hộ chiếu của bạn"
          maxLength={30}
          value={form.number}
          onChange={(number) => change({ number })}
          validate={faultIn.identityNumber}
        />
        <DayField
          title="Ngày cấp"
          kind="issue"
          placeholder="--/ --/ ----"
          day={form.issueDay}
          onChange={(issueDay) => change({ issueDay })}
        />
        <Field
          title="Nơi cấp"
          placeholder="Nhập nơi cấp"
          maxLength={200}
          hasLine={false}
          value={form.issuePlace}
          onChange={(issuePlace) => change({ issuePlace })}
          error={tooLongPlace(form.issuePlace)}
        />
      </Section>
      <div className="p-16">
        <MainButton label="Tiếp tục" isDisabled={!isPersonComplete(form)} onTap={submit} />
        <TypeChangeLink to="firm" onTap={changeType} />
      </div>
    </PageFrame>
  )
}
