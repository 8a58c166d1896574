/*
 * Joins two sources on one scrolling page: the partner's configuration feeds the banner and the
 * ways to invite, and the list of invited users fills the rows below. Each loads and fails on its
 * own, so a failed configuration leaves the list in use. Pulling to refresh renews both.
 */
import { Divider } from '@/common/ui/kit/divider'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { dateTextIn } from '@/platform/format/date-texts'
import { formatCurrencyD } from '@/platform/format/money'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import { EmptyList } from '../empty-list'
import { ListHeading } from '../list-heading'
import { ListPage } from '../list-page'
import { fetchPartnerConfig, type PartnerConfig } from '../partner-api'
import { partnerFailureText } from '../partner-client'
import type { InvitedUsers } from '../partner-lists'
import { PersonRow } from '../person-row'
import { InvitationBanner } from './invitation-banner'
import { type TrackInvitation, WaysToInvite } from './ways-to-invite'

interface InviteTabProps {
  config: Fetched<PartnerConfig>
  users: InvitedUsers
  track: TrackInvitation
  onScrolled: () => void
}

/** How the partner invites buyers, and who has come. */
export function InviteTab({ config, users, track, onScrolled }: InviteTabProps) {
  const { isLoading, answer } = useBloc(config)
  // A good answer stays on the screen even while a new one is loading. The spinner stands for no
  // answer yet, or for a retry after a failure; the error shows once loading has ended with one.
  const invitation = answer?.ok ? (
    <>
      <InvitationBanner config={answer.value} />
      <WaysToInvite invitation={answer.value} track={track} />
    </>
  ) : (
    <div className="grid py-32">
      {isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={partnerFailureText(answer.failure)} onRetry={() => void config.load()} />
      )}
    </div>
  )
  return (
    <ListPage
      list={users}
      label={title}
      above={
        <>
          {invitation}
          <Divider size="HorizontalFilled" />
          <ListHeading title={title} />
        </>
      }
      empty={
        <EmptyList
          title="Chưa có danh sách mời bạn thành công"
          guidelineLink={answer?.ok ? answer.value.guidelineLink : undefined}
        />
      }
      onRefresh={() => {
        // What is shown stays when that fails.
        void config.load(async () => {
          // A failed refresh gives back the answer held at that moment, so a banner already shown
          // is not replaced by an error. With no answer held, the failure itself is passed on.
          const next = await fetchPartnerConfig()
          return next.ok ? next : (config.state.answer ?? next)
        })
        // Whoever awaits the refresh waits for the list alone; the configuration may arrive later.
        return users.refresh()
      }}
      onScrolled={onScrolled}
      onLoadMore={() => track({ action: 'invite_success_load_more' })}
    >
      {(user) => (
        <PersonRow person={user} lines={[dateTextIn(user.referredAt)]}>
          <b>{formatCurrencyD(user.totalCommission)}</b>
        </PersonRow>
      )}
    </ListPage>
  )
}

/**
 * Used both as the list's label and as its visible heading, so the two stay the same.
 */
const title = 'Bạn bè đã mời thành công'
