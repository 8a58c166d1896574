/*
 * Lists help articles as buttons. A tap opens the helpAnswer page with the whole article and the
 * order, if one was given, so the order goes on with the buyer. An article without an id is keyed
 * by its place in the list.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import type { HelpOrder } from '../../base/help/support-row'
import { openPage } from '../../base/utility-pages'
import type { Article } from '../help-api'

interface ArticlesProps {
  articles: readonly Article[]
  /** What the buyer wants help with. */
  order?: HelpOrder
}

/** Questions that lead to their answers. */
export const Articles = ({ articles, order }: ArticlesProps) => (
  <ul className="divide-y divide-line rounded-8 bg-white px-16">
    {articles.map((article, place) => (
      <li key={article.id ?? place}>
        <button
          type="button"
          onClick={() => void openPage('helpAnswer', { article, order })}
          className="flex w-full items-center justify-between gap-8 py-13 text-left text-14 text-ink leading-18"
        >
          {article.title}
          <ActionArrow size={18} />
        </button>
      </li>
    ))}
  </ul>
)
