/*
 * Draws recent keywords as buttons in the order given, and hands a tapped keyword back to the
 * caller. With no history it yields false, which React draws as nothing, so the heading goes, too.
 */
import type { SearchHistory } from './search-history'

interface SearchHistoryListProps {
  /**
   * Keywords serve as React keys and must therefore differ from each other.
   */
  histories: readonly SearchHistory[]
  onTap: (keyword: string) => void
}

/** The keywords of late, each to be looked for again. */
export const SearchHistoryList = ({ histories, onTap }: SearchHistoryListProps) =>
  histories.length > 0 && (
    <section className="px-16 pb-16">
      <h2 className="py-12 text-12 font-bold">TÌM KIẾM GẦN ĐÂY</h2>
      <ul className="flex flex-wrap gap-8">
        {histories.map(({ keyword }) => (
          <li key={keyword} className="max-w-full">
            <button
              type="button"
              onClick={() => onTap(keyword)}
              className="h-32 max-w-full truncate rounded-4 bg-surface px-8 text-body active:bg-line"
            >
              {keyword}
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
