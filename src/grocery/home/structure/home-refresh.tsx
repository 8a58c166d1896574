import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import type { HomeBloc } from '../home-bloc'
import { reloadHomePage } from '../reload-home-page'

/** Lets the buyer pull the home down to load it anew. */
export const HomeRefresh = ({ home }: { home: HomeBloc }) => (
  <RefreshIndicator onRefresh={() => reload(home)} />
)

/** Completes when the new home is on the page; what it has to tell the buyer comes later. */
function reload(home: HomeBloc): Promise<void> {
  const { content } = home.state
  return new Promise((resolve) => {
    const stop = home.subscribe((state) => state.content !== content && end())
    const end = () => {
      stop()
      resolve()
    }
    void reloadHomePage(home).then(end)
  })
}
