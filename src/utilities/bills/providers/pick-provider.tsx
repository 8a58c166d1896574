/*
 * Shows a sheet on which the buyer picks who sends the bill, and settles the promise of
 * pickProvider with that provider, or with undefined if none was picked. Where the kind has
 * groups, the sheet starts with them and then shows the providers of the chosen one; otherwise it
 * starts with all providers. The chosen group and the search text are state of ProviderSheet, and
 * what is listed is worked out from both on every render.
 */
import { type ReactNode, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { Icon } from '@/common/ui/media/icon'
import { SlideIn } from '@/common/ui/motion/appear'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import { trackProvider } from '../track-bills'
import type { BillKind, BillProvider } from './bill-providers'
import { type GroupOfProviders, groupsOf, matchingProviders } from './provider-groups'
import { GroupList, ProviderList } from './provider-rows'

interface Providers {
  kind: BillKind | undefined
  /** All of the kind. */
  providers: readonly BillProvider[]
}

/** Lets the buyer say who sends the bill: at once, or by way of an area or a group. */
export const pickProvider = (choice: Providers): Promise<BillProvider | undefined> =>
  showTopupActionSheet<BillProvider>(<ProviderSheet {...choice} />)

function ProviderSheet({ kind, providers }: Providers) {
  const close = useClose<BillProvider>()
  const [group, setGroup] = useState<GroupOfProviders>()
  const [search, setSearch] = useState('')
  // Stays true once a group was opened, so the first view appears without motion, while later ones
  // slide in, the groups too after going back.
  const [hasMoved, setHasMoved] = useState(false)
  const groups = groupsOf(kind, providers)
  const hasGroups = groups.length > 0
  const isOfAreas = kind?.id === 'water-bill'
  // While groups exist but none is chosen, this is empty and not shown, as the sheet returns early
  // with the groups.
  const shown = matchingProviders(hasGroups ? (group?.providers ?? []) : providers, search)

  const pick = (provider: BillProvider, list: readonly BillProvider[]) => {
    // Tracking gets the list the provider was picked from, so that its place among the others can
    // be told.
    trackProvider({ provider, shown: list, search })
    close(provider)
  }
  const openGroup = (chosen: GroupOfProviders) => {
    // A group of one needs no second sheet: its provider is picked at once. An empty group, such
    // as an area nobody serves, does nothing when tapped.
    const [only, ...others] = chosen.providers
    if (only && others.length === 0) pick(only, chosen.providers)
    else if (only) {
      setGroup(chosen)
      setHasMoved(true)
    }
  }
  const back = () => {
    // The search has to go with the group, or the next group opened would start out filtered by
    // the old text.
    setGroup(undefined)
    setSearch('')
  }

  // The two views have different keys, so React mounts the second anew instead of updating the
  // first, and its slide starts from the beginning.
  if (hasGroups && !group) {
    return (
      <Sheet key="groups" title={isOfAreas ? 'Chọn khu vực' : 'Chọn nhà cung cấp'} slidesIn={hasMoved}>
        <GroupList items={groups} onTap={openGroup} />
      </Sheet>
    )
  }
  // Says what the rows of the second view are. For water the groups are areas and the rows are
  // companies; for other grouped kinds the groups are companies and the rows their areas.
  const isOfNames = !hasGroups || isOfAreas
  return (
    <Sheet
      key="providers"
      slidesIn={hasMoved}
      title={isOfNames ? 'Chọn nhà cung cấp' : 'Chọn khu vực'}
      {...(group && { onBack: back })}
    >
      <div className="sticky top-0 z-1 bg-white px-16 pb-8">
        <SearchField
          value={search}
          onChange={setSearch}
          hint={isOfNames ? 'Nhập tên nhà cung cấp' : 'Nhập tên khu vực'}
        />
      </div>
      {shown.length > 0 ? (
        <ProviderList items={shown} onTap={(provider) => pick(provider, shown)} />
      ) : (
        <p role="status" className="p-32 text-center text-14 text-utility-muted">
          Không có nhà cung cấp
        </p>
      )}
    </Sheet>
  )
}

interface SheetProps {
  title: string
  /** It takes the other one's place. */
  slidesIn: boolean
  /** To the groups. */
  onBack?: () => void
  children: ReactNode
}

/**
 * Without onBack neither left button prop is passed at all, so the bottom sheet falls back to its
 * own behaviour.
 */
const Sheet = ({ title, slidesIn, onBack, children }: SheetProps) => (
  <BaseTopupBottomSheet
    title={title}
    titleFontSize={16}
    {...(onBack && {
      onLeftButtonTap: onBack,
      leftButton: (
        <>
          <Icon name="chevronDown" className="size-24 rotate-90" />
          <span className="sr-only">Quay lại</span>
        </>
      ),
    })}
  >
    <div className="h-[calc(100vh-150px)] overflow-x-clip pt-8">
      {slidesIn ? (
        <SlideIn duration={300} offset={{ x: 1, y: 0 }} easing="ease-out">
          {children}
        </SlideIn>
      ) : (
        children
      )}
    </div>
  </BaseTopupBottomSheet>
)
