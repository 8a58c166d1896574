/*
 * Shows what is known of the account's holder, with the switch for biometrics and the way to the
 * account's type. The page fetches the account anew when it opens and whenever it is resumed, and
 * draws the details from that answer; only the phone number and a spare name come from the
 * session. A person's details stand at the top. For a firm, the firm's own come first and those of
 * its representative follow in a section of their own. Rows without a value are dropped in one
 * place, `Rows`, so the lists above it can name everything.
 */
import { type ReactNode, useEffect } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { useLifecycle } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { BiometricSwitch } from '../base/confirm/biometric-switch'
import { hidePhone } from '../base/confirm/hidden-phone'
import { AwaitedPage } from '../base/kit/awaited-page'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { type AccountInfo, nameOf, type Verification, verificationOf } from '../base/session/account-info'
import { refreshAccount } from '../base/session/session-api'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { birthdayOf, dayOf, hideNumber, initialsOf, shownDay, verifications } from './account-texts'

/** What the wallet knows of its user, and whether payments are confirmed by finger or face. */
export default function AccountInfoPage() {
  // Belongs to this page. The session-over check sits inside the fetch, so it covers the first
  // load, a retry and a resume alike.
  const account = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await refreshAccount())))
  const { isLoading, answer } = useBloc(account)
  useEffect(() => void account.load(), [account])
  // The pages opened from here can change the account, so it is loaded again on coming back.
  useLifecycle({ onResume: () => void account.load() })

  const title = 'Thông tin tài khoản'
  // Holds both before the first answer and after a failed one; AwaitedPage gets `isLoading` to
  // tell the two apart. Below this, `answer.value` is there.
  if (!answer?.ok)
    return (
      <AwaitedPage
        title={title}
        isLoading={isLoading}
        message={'Có lỗi xảy ra khi lấy thông tin cơ bản\nvui lòng thử lại sau'}
        onRetry={() => void account.load()}
      />
    )
  return (
    <PageFrame title={title} className="bg-surface">
      <Information account={answer.value} />
    </PageFrame>
  )
}

function Information({ account }: { account: AccountInfo }) {
  // `fullName` is used only for the initials, when nameOf gives nothing for the account.
  const { phone = '', fullName = '' } = useBloc(walletSession)
  // Each of the three may be undefined, which is why each block below checks for its own part.
  const { personalInfo: person, businessInfo: firm, moreInfo } = account
  // Decides where `personalInfo` goes: to the top for a person, or under the heading of the legal
  // representative.
  const isPerson = moreInfo?.accountType === 1
  const verification = verificationOf(account)
  return (
    <div className="flex flex-col gap-8 pt-4 *:bg-white *:px-16">
      <div className="py-24">
        <div className="mx-auto grid size-80 place-items-center rounded-full bg-[#dce5f4] text-32 font-bold text-ink/30">
          {initialsOf(nameOf(account) || fullName)}
        </div>
        {firm && !isPerson && (
          <Rows
            rows={[
              ['Tên doanh nghiệp', firm.name],
              ['Giấy phép ĐKKD', firm.passportNo],
              ['Trụ sở', firm.address],
              ['Mã số thuế', firm.taxCode],
              ['Ngày cấp', shownDay(dayOf(firm.createDate))],
              ['Nơi cấp', firm.passportPlace],
              ['Số điện thoại', hidePhone(phone)],
            ]}
          />
        )}
        {person && isPerson && <PersonRows person={person} phone={hidePhone(phone)} />}
      </div>
      {person && !isPerson && (
        <section className="pt-16 pb-8">
          <h2 className="text-16 font-bold">Người đại diện theo pháp luật</h2>
          <PersonRows person={person} />
        </section>
      )}
      <button
        type="button"
        onClick={() => void openPage('kyc_account_type')}
        className="flex h-52 items-center gap-6 text-14"
      >
        <span className="grow text-left text-ink/50">Loại tài khoản</span>
        {verification && (
          <>
            <StatusIcon status={signs[verification]} size={12} />
            <span className="sr-only">{verifications[verification].text}</span>
          </>
        )}
        <span className="font-medium">
          {moreInfo?.accountType === 2 ? 'Tài khoản doanh nghiệp' : 'Tài khoản cá nhân'}
        </span>
        <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
      </button>
      <div className="empty:hidden">
        <BiometricSwitch />
      </div>
      <section className="pt-16 pb-24">
        <h2 className="text-16 font-bold">Thông tin thêm</h2>
        <Rows
          rows={[
            ['Mã tài khoản', String(moreInfo?.accountId ?? '')],
            ['Tình trạng hoạt động', stateOf(moreInfo?.statusID)],
            ['Ngày kích hoạt', shownDay(dayOf(moreInfo?.createDate))],
          ]}
        />
      </section>
    </div>
  )
}

/**
 * The `satisfies` demands an icon for each state of verification, while `as const` keeps the exact
 * names that StatusIcon is given.
 */
const signs = { inReview: 'waiting', verified: 'success', notVerified: 'error' } as const satisfies Record<
  Verification,
  string
>

/**
 * Undefined makes `Rows` leave the row out, so an unknown state isn't shown as locked. Of the
 * known ids only 1 is active; any other number, 0 included, reads as locked.
 */
function stateOf(id: number | undefined): ReactNode {
  if (id === undefined) return undefined
  return id === 1 ? (
    <span className="text-success">Đang hoạt động</span>
  ) : (
    <span className="text-brand">Đang bị khoá</span>
  )
}

interface PersonRowsProps {
  /**
   * Can't be undefined here, so whoever uses this checks first that the account has it.
   */
  person: NonNullable<AccountInfo['personalInfo']>
  /** Only people have it here; a firm's stands with the firm. */
  phone?: string
}

/**
 * Leaving `phone` out does two things: its row disappears, and the day and place of issue are
 * added, as for a firm's representative. The test is for undefined, not for emptiness: an empty
 * phone has no row either, but doesn't bring those two.
 */
const PersonRows = ({ person, phone }: PersonRowsProps) => (
  <Rows
    rows={[
      ['Họ và Tên', person.fullName],
      ['Email', person.email],
      ['Ngày sinh', shownDay(birthdayOf(person.birthDay))],
      ['Địa chỉ', person.address],
      ['Số điện thoại', phone],
      ['CMND/ Hộ chiếu', hideNumber(person.passportNo)],
      ...(phone === undefined
        ? ([
            ['Ngày cấp', shownDay(dayOf(person.passportCreateDate))],
            ['Nơi cấp', person.passportPlace],
          ] as const)
        : []),
    ]}
  />
)

/** What isn't known has no row. */
const Rows = ({ rows }: { rows: readonly (readonly [label: string, value: ReactNode])[] }) => (
  <dl className="mt-8 text-14">
    {rows
      .filter(([, value]) => value !== undefined && value !== '')
      .map(([label, value]) => (
        <div
          key={label}
          className="flex min-h-48 items-center justify-between gap-16 border-surface border-b py-8 last:border-none"
        >
          <dt className="shrink-0 text-ink/50">{label}</dt>
          <dd className="min-w-0 text-right font-medium break-words">{value}</dd>
        </div>
      ))}
  </dl>
)
