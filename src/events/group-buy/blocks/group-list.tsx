/*
 * Lists the groups that come with the block and lets the buyer fetch more by hand. The state of
 * the next page steers the button: it is gone at "none", turns into a spinner at "loading" and
 * otherwise offers more.
 */
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { useBloc } from '@/platform/state/use-bloc'
import type { BlockProps } from '../block-view'
import { Group } from '../group-records'
import { useContinuedList } from '../use-continued-list'
import { GroupCard } from './group-card'

/** The groups that can be joined. A button brings more of them. */
export function GroupList({ data }: BlockProps<'gb_list_group'>) {
  // Group is passed on as a value here, not only used as a type, so its import cannot be an
  // `import type`.
  const groups = useContinuedList(data, Group, ({ id }) => id)
  const { items, nextPage } = useBloc(groups)
  return (
    <section className="px-16">
      <h2 className="py-16 font-medium text-16">{data.title}</h2>
      <ul className="flex flex-col gap-12">
        {items.map((group, place) => (
          <li key={groups.keyOf(group, place)}>
            <GroupCard group={group} />
          </li>
        ))}
      </ul>
      {nextPage !== 'none' && (
        <button
          type="button"
          className="mt-12 flex h-40 w-full items-center justify-center rounded-4 bg-line font-bold text-12 active:brightness-92"
          onClick={() => void groups.loadMore()}
        >
          {nextPage === 'loading' ? <CircularLoading size={20} lineWidth={2.5} /> : 'Xem thêm'}
        </button>
      )}
    </section>
  )
}
