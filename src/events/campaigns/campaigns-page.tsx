/*
 * Shows one sale of a group at a time, with a row of choices to switch between them. The sales
 * come from a PagedList that the page owns and opens after mounting; its status decides whether a
 * loading view, an error with a retry or a line for an empty list is drawn. The choice is kept as
 * an id and looked up on each render, so it still holds when a reload brings new records.
 */
import { useEffect, useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { BaseList } from '../base/base-list'
import { ShopAppBar } from '../base/shop-app-bar'
import { EventPageLoading } from '../base/ui/event-page-loading'
import { type Campaign, fetchCampaigns } from './campaign-api'
import { CampaignView } from './campaign-view'
import { Choices } from './choices'

interface CampaignsPageProps {
  group: string
  campaign?: string
}

/** The sales of a group. One is on show, with its banner and products. */
export default function CampaignsPage({ group, campaign: first = '' }: CampaignsPageProps) {
  const campaigns = useOwnBloc(
    () =>
      new PagedList({
        fetch: () => fetchCampaigns(group, first),
        itemsOf: (campaigns) => campaigns,
        // One answer is taken as the whole list, so no second page is ever asked for.
        hasMore: () => false,
      }),
  )
  const { status, items } = useBloc(campaigns)
  const [chosen, setChosen] = useState(first)
  const [loads, setLoads] = useState(0)
  useEffect(() => void campaigns.open(), [campaigns])

  // An empty or unknown id falls back to the first sale: with the ids 1 and 2, a choice of 9 shows
  // 1. With no sales at all this is undefined, and the bar shows its default title.
  const campaign = items.find(({ id }) => id === chosen) ?? items[0]
  const reload = async () => {
    const { ok } = await campaigns.refresh()
    // The count is part of the key of CampaignView, so going from 0 to 1 turns "1 0" into "1 1"
    // and React mounts the view anew. A failed reload leaves the key alone, and with it the state
    // of the view.
    if (ok) setLoads(loads + 1)
    else showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' })
  }
  return (
    <main className="flex size-full flex-col" style={coloursOf(campaign)}>
      <ShopAppBar title={campaign?.name ?? 'Deal sốc'} />
      <div className="min-h-0 grow">
        {campaign && (
          <BaseList onRefresh={reload}>
            <Choices
              label="Chương trình"
              names={items.map(({ name }) => name)}
              chosen={items.indexOf(campaign)}
              onChoose={(place) => setChosen(items[place]?.id ?? '')}
            />
            <CampaignView key={`${campaign.id} ${loads}`} campaign={campaign} />
          </BaseList>
        )}
        {status === 'loading' && <EventPageLoading />}
        {status === 'failed' && <ErrorLoadingPage onRetry={() => void campaigns.load()} />}
        {status === 'loaded' && !campaign && (
          <p className="p-40 text-center text-14">Chưa có chương trình nào.</p>
        )}
      </div>
    </main>
  )
}

/**
 * Also called with undefined, before the first answer or when there are no sales.
 */
const coloursOf = (campaign?: Campaign) => ({
  background: hexToColor(campaign?.backgroundColor, 'var(--color-surface)'),
  color: hexToColor(campaign?.textColor, 'var(--color-ink)'),
})
