import { ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import type { Film } from '../film'

/** Opens a film's page, once however often it is tapped. */
export const useFilmPage = () => useOneAtATime((film: Film) => openPage('film', { film }))

/** Leads to the list of all films, at one of its tabs. */
export function SeeAll({ tab }: { tab: 'showing' | 'upcoming' }) {
  const open = useOneAtATime(() => openPage('films', { tab }))
  return <ActionArrowButton text="Xem tất cả" onTap={() => open()} />
}
