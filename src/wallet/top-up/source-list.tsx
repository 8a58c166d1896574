/*
 * Draws one radio button for each source, and below them a button for linking another. It holds no
 * state: the parent passes the chosen source in and hears of a new choice through `onChoose`.
 */
import { Icon } from '@/common/ui/media/icon'
import { Picture } from '../base/kit/picture'
import type { LinkedBank } from '../base/linked-banks/linked-banks'

interface SourceListProps {
  /**
   * The `bankListID` of each is its React key, so no two may share one. An empty list shows a line
   * of text instead.
   */
  sources: readonly LinkedBank[]
  /**
   * Compared by identity: it must be one of the objects in `sources`, as a copy with the same
   * fields would leave every button unchecked.
   */
  chosen: LinkedBank | undefined
  onChoose: (source: LinkedBank) => void
  onLink: () => void
}

/** The linked banks and cards that can pay, and the way to another. */
export const SourceList = ({ sources, chosen, onChoose, onLink }: SourceListProps) => (
  <fieldset className="border-surface border-t-8 p-16 *:clear-both">
    <legend className="float-left mb-4 w-full text-16 font-bold">Nguồn tiền</legend>
    {sources.length === 0 && (
      <p className="py-12 text-14 text-muted">Bạn chưa liên kết ngân hàng hoặc thẻ nào để nạp tiền.</p>
    )}
    {sources.map((source) => (
      <label
        key={source.bankListID}
        className="flex h-64 items-center gap-12 border-line border-b text-14 has-focus-visible:outline-2"
      >
        <Picture url={source.imageUrl} width={40} height={40} className="shrink-0" />
        <span className="min-w-0 grow">
          <span className="block truncate font-medium">{source.bankName}</span>
          <span className="text-12 text-muted">{hiddenNumber(source)}</span>
        </span>
        <input
          type="radio"
          name="source"
          checked={source === chosen}
          onChange={() => onChoose(source)}
          className="size-20 accent-wallet"
        />
      </label>
    ))}
    <button
      type="button"
      onClick={onLink}
      className="flex h-56 w-full items-center text-left text-14 font-medium text-wallet"
    >
      <span className="grow">Liên kết ngân hàng hoặc thẻ khác</span>
      <Icon name="chevronDown" className="size-20 -rotate-90" />
    </button>
  </fieldset>
)

/**
 * Keeps the last four characters, so 0123456789 shows as "**** 6789". A missing or empty number
 * gives an empty text without the stars.
 */
const hiddenNumber = ({ bankAccountNo = '' }: LinkedBank) =>
  bankAccountNo && `**** ${bankAccountNo.slice(-4)}`
