/*
 * Shows the game's rules, which arrive as HTML inside the same config that holds the turns. A
 * config at hand is shown even while a reload runs or after one failed; only without it do the
 * spinner or the error with its retry appear.
 */
import { useEffect } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useBloc } from '@/platform/state/use-bloc'
import { eggGame } from '../egg-game'
import { GamePanel } from '../kit/game-panel'

export default function RulesPage() {
  const { config, isLoading, failure } = useBloc(eggGame)
  useEffect(() => {
    // Coming from the home, the config is usually there already and no request is made.
    if (!eggGame.state.config) void eggGame.load()
  }, [])
  return (
    <GamePanel ground={paper} title="Thể lệ chương trình" titleName="eb_term_condition_title.png">
      {config ? (
        <div className="h-full overflow-y-auto overscroll-contain px-22 py-10">
          <HtmlView html={config.gameConfig.rules ?? ''} className="text-16 text-[#4a4a4a] [&_a]:text-info" />
        </div>
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={failure} onRetry={() => void eggGame.load()} />
      )}
    </GamePanel>
  )
}

/**
 * The order matters: GamePanel stretches the second picture.
 */
const paper = ['eb_bg_terms_top.png', 'eb_bg_terms.png', 'eb_bg_terms_bottom.png']
