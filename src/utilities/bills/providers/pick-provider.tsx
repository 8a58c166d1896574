import { type ReactNode, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { Icon } from '@/common/ui/media/icon'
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
  const groups = groupsOf(kind, providers)
  const hasGroups = groups.length > 0
  const isOfAreas = kind?.id === 'water-bill'
  const shown = matchingProviders(hasGroups ? (group?.providers ?? []) : providers, search)

  const pick = (provider: BillProvider, list: readonly BillProvider[]) => {
    trackProvider({ provider, shown: list, search })
    close(provider)
  }
  const openGroup = (chosen: GroupOfProviders) => {
    const [only, ...others] = chosen.providers
    if (only && others.length === 0) pick(only, chosen.providers)
    else if (only) setGroup(chosen)
  }
  const back = () => {
    setGroup(undefined)
    setSearch('')
  }

  if (hasGroups && !group) {
    return (
      <Sheet title={isOfAreas ? 'Chọn khu vực' : 'Chọn nhà cung cấp'}>
        <GroupList items={groups} onTap={openGroup} />
      </Sheet>
    )
  }
  const isOfNames = !hasGroups || isOfAreas
  return (
    <Sheet title={isOfNames ? 'Chọn nhà cung cấp' : 'Chọn khu vực'} {...(group && { onBack: back })}>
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
  /** To the groups. */
  onBack?: () => void
  children: ReactNode
}

const Sheet = ({ title, onBack, children }: SheetProps) => (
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
    <div className="h-[calc(100vh-150px)] pt-8">{children}</div>
  </BaseTopupBottomSheet>
)
