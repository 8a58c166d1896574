import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useBloc } from '@/platform/state/use-bloc'
import { SimpleItemListDialog } from '../../base/pickers/simple-item-list-dialog'
import { allTrains, type SortKey, type TrainList, trainsToChoose } from './train-list'

const sorts: readonly (readonly [SortKey, string])[] = [
  ['departure', 'Giờ đi'],
  ['duration', 'Thời gian chạy'],
  ['arrival', 'Giờ đến'],
]

/** Narrows the list to one train, or puts it in order. */
export function SortBar({ list }: { list: TrainList }) {
  const state = useBloc(list)
  const { filter, marked, isAscending } = state.bar
  const trains = trainsToChoose(state)
  if (!trains) return null

  const pickTrain = () => {
    const codes = new Set(trains.flatMap(({ code }) => code ?? []))
    if (codes.size === 0) return
    void showTopupActionSheet(
      <SimpleItemListDialog
        items={[allTrains, ...codes]}
        selected={filter?.code}
        onSelected={(code) => list.showTrain(code)}
      />,
    )
  }
  return (
    <div className="flex h-48 border-line border-t bg-white">
      <SortButton label={filter?.code ?? allTrains} isMarked={filter !== undefined} onTap={pickTrain}>
        <path d="M3 4l5 5 5-5" />
      </SortButton>
      {sorts.map(([by, label]) => (
        <SortButton key={by} label={label} isMarked={marked === by} onTap={() => list.sort(by)}>
          <path d={isAscending[by] ? 'M8 1v10M4 7l4 4 4-4' : 'M8 11V1M4 5l4-4 4 4'} />
        </SortButton>
      ))}
    </div>
  )
}

interface SortButtonProps {
  label: string
  isMarked: boolean
  onTap: () => void
  /** Its sign. */
  children: React.ReactNode
}

const SortButton = ({ label, isMarked, onTap, children }: SortButtonProps) => (
  <button
    type="button"
    aria-pressed={isMarked}
    onClick={onTap}
    className={`flex min-w-0 grow items-center justify-center gap-2 px-4 text-12 active:scale-95 ${isMarked ? 'text-utility-ink' : 'text-utility-muted'}`}
  >
    {label}
    <svg
      viewBox="0 0 16 12"
      className="h-12 w-16 shrink-0"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.5"
      aria-hidden="true"
    >
      {children}
    </svg>
  </button>
)
