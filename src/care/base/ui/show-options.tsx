import { useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { SearchField } from '@/common/ui/input/search-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'

export interface Option {
  /** Tells it from the others. */
  key: string
  text: string
  /** Stands before the text: a bank's sign. */
  imageUrl?: string
  /** A second line, which may be HTML. */
  note?: string
}

export interface OptionSheetProps {
  title: string
  options: readonly Option[]
  /** The key of the present choice. */
  chosen?: string | undefined
  /** Offers a search, with this text in its field. */
  searchHint?: string | undefined
  /** A tap only marks an option; a button chooses it. */
  isConfirmed?: boolean | undefined
}

/** Lets the buyer choose one of some options; nothing when they turn back. */
export const showOptions = (props: OptionSheetProps): Promise<Option | undefined> =>
  showSheet<Option>(<OptionSheet {...props} />, { label: props.title })

function OptionSheet({ title, options, chosen, searchHint, isConfirmed = false }: OptionSheetProps) {
  const close = useClose<Option>()
  const [marked, setMarked] = useState(chosen)
  const [search, setSearch] = useState('')
  const choice = options.find(({ key }) => key === marked)
  const found = options.filter(({ text }) => text.toLowerCase().includes(search.toLowerCase()))
  return (
    <div className="flex max-h-[calc(100dvh-20px)] min-h-0 flex-col text-14 text-body">
      <header className="mt-16 flex h-44 shrink-0 items-center gap-12 border-b border-line px-16">
        <CloseButton />
        <h2 className="mr-24 min-w-0 grow truncate text-center text-16 font-medium text-ink">{title}</h2>
      </header>
      {searchHint !== undefined && (
        <div className="m-16 shrink-0">
          <SearchField value={search} onChange={setSearch} hint={searchHint} />
        </div>
      )}
      <div className="min-h-0 grow overflow-y-auto">
        <RadioGroup
          label={title}
          closesOnChoice={!isConfirmed}
          className={options.some(({ note }) => note) ? 'divide-y divide-line px-16' : 'px-16'}
        >
          {found.map((option) => (
            <Radio
              key={option.key}
              isChosen={option.key === marked}
              onChoose={() => (isConfirmed ? setMarked(option.key) : close(option))}
              className={`gap-12 py-12 ${option.note ? 'items-start' : 'items-center'}`}
            >
              {option.imageUrl && <ImageEx url={option.imageUrl} height={48} className="max-w-96" />}
              <span className="min-w-0 grow">
                {option.text}
                {option.note && <BasicHtml data={option.note} className="mt-8 text-muted" />}
              </span>
            </Radio>
          ))}
        </RadioGroup>
      </div>
      {isConfirmed && (
        <footer className="shrink-0 border-t border-line p-12">
          <WideButton
            label="Xác nhận"
            style={choice ? 'Primary' : 'Disable'}
            onTap={() => choice && close(choice)}
          />
        </footer>
      )}
    </div>
  )
}
