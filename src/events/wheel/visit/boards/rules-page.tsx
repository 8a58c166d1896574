/*
 * Shows the rules' HTML on the shared board, which loads it and deals with waiting and failure.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../../base/event-pages'
import { BoardPage } from './board-page'
import { fetchRules } from './fetch-rules'

/** How a wheel is played, as the help centre tells it. */
export default function RulesPage({ kind }: Pages['wheelRules']['arguments']) {
  // `fetchRules` takes no wheel, so both kinds ask for the rules in the same way; `kind` only
  // changes the look.
  const rules = useOwnBloc(() => new Fetched(fetchRules))
  return (
    <BoardPage
      wheel={kind}
      title={{ text: 'Thể lệ', picture: 'graphic_elements/the_le_title.png' }}
      fetched={rules}
    >
      {(html) => <HtmlView html={html} className="p-10 text-14 [&_a]:text-[#00f]! [&_:is(td,th)]:p-5" />}
    </BoardPage>
  )
}
