/*
 * Shows the form by which a firm is verified. The page first makes sure of the account, then
 * fetches the places to choose from, and mounts the fields once both have succeeded. From then on
 * one FirmForm in state holds what is typed, chosen and photographed; the fields and both camera
 * flows write to it through updater functions. On submit that form is split into data and photos,
 * which go to submitIdentity separately. The session gives the first values and also decides
 * whether the firm's name can be edited.
 */
import { useEffect, useState } from 'react'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { DayField } from '../../base/kit/date-field'
import { Field, FixedField } from '../../base/kit/field'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { walletSession } from '../../base/session/wallet-session'
import { knownAccount } from '../known-account'
import { personBefore } from '../person-before'
import { faultIn, tooLongPlace } from '../rules'
import { Section } from '../section'
import { takePhotos } from '../take-photos'
import { TypeChangeLink } from '../type-change-link'
import { submitIdentity } from '../upload/submit-identity'
import { useTypeChange } from '../use-type-change'
import {
  cardName,
  type FirmForm,
  firmData,
  firmForm,
  firmPhotos,
  isFirmComplete,
  pageNames,
  withPages,
  withSides,
} from './firm-form'
import { PhotoSlots } from './photo-slots'
import { NationField, SeatFields } from './place-fields'
import { fetchRegions, type Regions } from './regions'

const title = 'Chứng thực tài khoản'

/** Verifies a firm by its licence, and who stands for it. */
export default function FirmPage() {
  // The result goes through tellIfSessionOver before it is stored, so the check of answer.ok below
  // judges what that function hands on.
  const regions = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchPlaces())))
  const { isLoading, answer } = useBloc(regions)
  // Without void the arrow would return the promise of load, which React would take for the
  // cleanup function of the effect.
  useEffect(() => void regions.load(), [regions])
  // FirmFields computes its first values while mounting, so it must not appear before the account
  // has been asked for.
  if (answer?.ok) return <FirmFields regions={answer.value} />
  return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void regions.load()} />
}

/** The form begins with what is known of the account. */
async function fetchPlaces() {
  // The account comes first because the form is filled from it. If it fails, its failure is
  // returned as it is and no places are requested. If it succeeds, its value is dropped here,
  // since FirmFields reads the account from walletSession.
  const account = await knownAccount()
  return account.ok ? fetchRegions() : account
}

function FirmFields({ regions }: { regions: Regions }) {
  // The initializer runs once, at mount. Later changes of the session or of personBefore don't
  // overwrite what the user has typed.
  const [form, setForm] = useState(() => firmForm(walletSession.state.account, personBefore.state))
  // A missing account or missing moreInfo counts as false, and the name is then shown as fixed
  // text. The value follows the session while the form is open.
  const mayChangeName = useBloc(walletSession, {
    select: (session) => session.account?.moreInfo?.isVerifyAccount ?? false,
  })
  // Merges one part into the latest form, so change({ licence: '12' }) leaves the other fields as
  // they are.
  const change = (part: Partial<FirmForm>) => setForm((last) => ({ ...last, ...part }))
  // Renamed to changeType, because change already stands for an edit of the form. Its isLoading
  // drives the page frame.
  const { isLoading, change: changeType } = useTypeChange('person')

  // The index of the tapped slot does two things: it picks the page name for the camera, and it
  // tells withPages where the new photos belong. The form is read through last after the camera is
  // done, so edits made in the meantime are kept.
  const takePage = useOneAtATime(async (place: number) => {
    const taken = await takePhotos('licence', pageNames[place])
    setForm((last) => ({ ...last, licencePages: withPages(last.licencePages, place, taken) }))
  })
  // PhotoSlots passes the tapped place, but it isn't used here: a tap on the front or on the back
  // starts the same capture, and withSides puts the result into the form.
  const takeCard = useOneAtATime(async () => {
    const taken = await takePhotos('identityCard', cardName)
    setForm((last) => ({ ...last, cardSides: withSides(last.cardSides, taken) }))
  })
  // The photos are already in the form, so the callback just picks them out. It is still a
  // function, because submitIdentity asks for photos that way; the page for persons opens the
  // camera at that point.
  const submit = useOneAtATime(() => submitIdentity(firmData(form), async () => firmPhotos(form)))

  // The place fields get setForm itself instead of change, because they pass updater functions
  // that may alter several fields together.
  const places = { form, onChange: setForm, regions }
  return (
    <PageFrame title={title} isLoading={isLoading}>
      <Section title="Thông tin tài khoản">
        <Field
          title="Giấy phép đăng ký kinh doanh"
          placeholder="Nhập số GPDKKD của doanh nghiệp"
          maxLength={20}
          value={form.licence}
          onChange={(licence) => change({ licence })}
          validate={faultIn.licence}
          autoFocus
        />
        {mayChangeName ? (
          <Field
            title="Tên doanh nghiệp"
            placeholder="VD: Công ty TNHH Ví Qelt"
            maxLength={100}
            value={form.name}
            onChange={(name) => change({ name })}
            validate={faultIn.firmName}
          />
        ) : (
          <FixedField title="Tên doanh nghiệp" value={form.name} />
        )}
        <SeatFields {...places} />
        <Field
          title="Mã số thuế"
          placeholder="Nhập mã số thuế của doanh nghiệp"
          value={form.taxCode}
          onChange={(taxCode) => change({ taxCode })}
          validate={faultIn.taxCode}
        />
        <DayField
          title="Ngày cấp"
          kind="past"
          placeholder="--/ --/ ----"
          day={form.licenceDay}
          onChange={(licenceDay) => change({ licenceDay })}
        />
        <Field
          title="Nơi cấp"
          placeholder="Nhập nơi cấp"
          maxLength={200}
          value={form.licencePlace}
          onChange={(licencePlace) => change({ licencePlace })}
          error={tooLongPlace(form.licencePlace)}
        />
        <PhotoSlots
          title="Hình ảnh giấy phép đăng ký kinh doanh"
          text="Chụp đầy đủ GPKD của bạn, tối thiểu 1 hình ảnh"
          captions={['(Bắt buộc *)', '(Chụp thêm - nếu có)', '(Chụp thêm - nếu có)']}
          photos={form.licencePages}
          onTap={takePage}
        />
      </Section>
      <Section title="Người đại diện theo pháp luật">
        <Field
          title="Họ và tên"
          placeholder="Nhập họ và tên người đại diện"
          maxLength={100}
          value={form.person}
          onChange={(person) => change({ person })}
          validate={faultIn.personName}
        />
        <DayField
          title="Ngày sinh"
          kind="birthday"
          placeholder="--/ --/ ----"
          day={form.birthday}
          onChange={(birthday) => change({ birthday })}
        />
        <Field
          title="Số CMND/ Hộ chiếu"
          placeholder="Nhập số CMND/ Hộ chiếu"
          maxLength={30}
          value={form.number}
          onChange={(number) => change({ number })}
          validate={faultIn.identityNumber}
        />
        <DayField
          title="Ngày cấp"
          kind="issue"
          placeholder="--/ --/ ----"
          day={form.numberDay}
          onChange={(numberDay) => change({ numberDay })}
        />
        <Field
          title="Nơi cấp"
          placeholder="Nhập nơi cấp"
          maxLength={200}
          value={form.numberPlace}
          onChange={(numberPlace) => change({ numberPlace })}
          error={tooLongPlace(form.numberPlace)}
        />
        <NationField {...places} />
        <PhotoSlots
          title="Hình ảnh CCCD/CMND người đại diện"
          text="Vui lòng chụp 2 ảnh (mặt trước/mặt sau) trên CCCD/CMND của người đại diện pháp luật"
          captions={['(Mặt trước *)', '(Mặt sau *)']}
          photos={form.cardSides}
          onTap={takeCard}
        />
      </Section>
      <div className="p-16">
        <MainButton label="Tiếp tục" isDisabled={!isFirmComplete(form)} onTap={submit} />
        <TypeChangeLink to="person" onTap={changeType} />
      </div>
    </PageFrame>
  )
}
