/*
 * Opens a sheet with groups of categories and resolves with the tapped one and its place. The
 * sheet owns a cubit for its iconId, loads it on mounting and shows a spinner, an error with a
 * retry, or the groups, by the cubit's state. A tap travels from the tile through the groups to
 * one handler, which tracks it, closes the sheet with the answer and, for a link, opens its
 * address.
 */
import { useEffect, useLayoutEffect, useRef } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { IconEntity } from '../goods/icons'
import { goToUrl } from '../links/go-to-url'
import { event } from '../tracking/event'
import { digits, text } from '../tracking/parameters'
import { toFirebase } from '../tracking/sinks'
import { NothingFound } from '../ui/nothing-found'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { CategoryGroupsCubit, type IconGroup } from './category-groups-cubit'
import { TabCat } from './tab-cat'

interface CategoryBottomSheetProps {
  /** The icon that the buyer came by; the server chooses the categories by it. */
  iconId?: string | undefined
  /** Marked, and scrolled into view. */
  selectedIconId?: string | undefined
}

export interface ChosenCategory {
  icon: IconEntity
  /** In its group, from 0. */
  position: number
}

const title = 'Tất cả danh mục'

/** Shows all categories. Answers the one that was tapped, unless it only led elsewhere: then it's already open. */
export const showCategoryBottomSheet = (props: CategoryBottomSheetProps) =>
  showOGBottomSheet<ChosenCategory>(<CategoryBottomSheet {...props} />, { label: title })

/**
 * An absent selectedIconId becomes an empty text, which the groups take as nothing marked, so an
 * icon with an empty id isn't highlighted by accident.
 */
function CategoryBottomSheet({ iconId = '', selectedIconId = '' }: CategoryBottomSheetProps) {
  const close = useClose<ChosenCategory>()
  const categories = useOwnBloc(() => new CategoryGroupsCubit(iconId))
  const state = useBloc(categories)
  useEffect(() => void categories.load(), [categories])

  // The position counts within the group: the first icon of the second group is 0 again. Tracking
  // and the answer use the same number.
  const choose = (icon: IconEntity, position: number) => {
    trackMenuClick({ iconName: icon.name, position })
    const isLink = icon.type === 'deeplink'
    // A link closes the sheet with undefined, just as the button at the bottom does, so the caller
    // can't tell the two apart and has nothing left to do. The sheet closes before the link opens,
    // so that the close concerns the sheet and not the page that comes after it.
    close(isLink ? undefined : { icon, position })
    if (isLink) void goToUrl(icon.deepLink)
  }
  return (
    <section className="flex h-dvh min-h-0 flex-col pt-16">
      <SheetHeading title={title} showBottomBorder />
      <div className="min-h-0 grow">
        {state.kind === 'CategoryLoading' && <CentredSpinner />}
        {state.kind === 'CategoryError' && (
          <NothingFound
            image="img_chi_dai_cry"
            title="Không tải được dữ liệu"
            message="Thử lại sau bạn nhé"
            buttonText="Thử lại"
            onPressed={() => void categories.load()}
          />
        )}
        {state.kind === 'CategoryLoaded' && (
          <IconGroups groups={state.groups} selectedIconId={selectedIconId} onTap={choose} />
        )}
      </div>
      <footer className="h-64 shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Đóng" onTap={() => close()} />
      </footer>
    </section>
  )
}

interface IconGroupsProps {
  groups: readonly IconGroup[]
  selectedIconId: string
  onTap: (icon: IconEntity, position: number) => void
}

/**
 * Is mounted only once the groups are loaded, so the effect finds the tiles in the document at its
 * single run. After a reload that passes through another state it mounts anew and scrolls again.
 */
function IconGroups({ groups, selectedIconId, onTap }: IconGroupsProps) {
  const list = useRef<HTMLDivElement>(null)
  // Once: whoever scrolls on isn't pulled back.
  useLayoutEffect(() => {
    // Finds the marked tile by the attribute that TabCat sets; without a mark the list stays at
    // its top.
    const marked = list.current?.querySelector('[aria-current]')
    if (!list.current || !marked) return
    // How far the tile's lower edge lies below the list's. With edges at 900 and 700, 200 is
    // hidden and the list scrolls to 208, which leaves 8 below the tile. Setting scrollTop rather
    // than adding to it works because a new list starts at 0.
    const hidden = marked.getBoundingClientRect().bottom - list.current.getBoundingClientRect().bottom
    if (hidden > 0) list.current.scrollTop = hidden + 8
  }, [])

  return (
    <div ref={list} className="h-full overflow-y-auto overscroll-contain pt-12 pb-16">
      {groups.map(({ title, icons }, place) => (
        <section
          // biome-ignore lint/suspicious/noArrayIndexKey: groups have nothing else that tells them apart
          key={place}
          aria-label={title}
          className="not-first:before:mx-16 not-first:before:my-12 not-first:before:block not-first:before:border-t not-first:before:border-line"
        >
          {title && <h3 className="px-16 pb-8 text-14 font-normal">{title}</h3>}
          <ul className="grid grid-cols-[repeat(4,minmax(0,78px))] justify-between gap-y-12 px-14">
            {icons.map((icon, position) => (
              <li key={icon.id}>
                <TabCat
                  icon={icon}
                  isHighlighted={selectedIconId !== '' && icon.id === selectedIconId}
                  onTap={() => onTap(icon, position)}
                />
              </li>
            ))}
          </ul>
        </section>
      ))}
    </div>
  )
}

const trackMenuClick = event('og_botsheet_menu_click', toFirebase({ icon_name: text, position: digits }))
