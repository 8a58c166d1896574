/*
 * Shows the members that come with the block in a grid of one column, which is handed the list
 * itself to bring more. Loading and emptiness draw nothing; only a failure gets a line of its own,
 * with a retry.
 */
import { PagedGrid } from '../../base/ui/paged-grid'
import type { BlockProps } from '../block-view'
import { Member } from '../group-records'
import { useContinuedList } from '../use-continued-list'
import { MemberRow } from './member-row'

/** The members of a group. More of them come as the buyer nears the end. */
export function MemberList({ data }: BlockProps<'gb_list_customer'>) {
  const members = useContinuedList(data, Member)
  return (
    <section aria-label="Thành viên" className="px-8">
      <PagedGrid
        list={members}
        columns={1}
        gap={0}
        loading={null}
        empty={null}
        retryLabel={
          <span className="text-muted">
            Quá trình tải dữ liệu có chút trục trặc. <b className="text-info">Thử lại</b> bạn nhé.
          </span>
        }
      >
        {(member) => <MemberRow member={member} />}
      </PagedGrid>
    </section>
  )
}
