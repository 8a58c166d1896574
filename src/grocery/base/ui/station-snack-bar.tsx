/*
 * Draws the provided cubit's state as a notice that unfolds and folds. Closing it goes back to the
 * cubit, whose new state then folds the container.
 */
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { NoticeBar } from './notice-bar'
import { StationSnackBarCubit } from './station-snack-bar-cubit'

/** The message of the provided `StationSnackBarCubit`. */
export function StationSnackBar({ animateOnShow = false }: { animateOnShow?: boolean }) {
  const cubit = useProvided(StationSnackBarCubit)
  const state = useBloc(cubit)
  // The folding state must still render: it carries the notice, so the text stays visible while
  // the container closes. Once the cubit's timer hides the message, nothing is left.
  if (state.kind === 'StationSnackBarHideState') return null
  const { notice, snackBarStyle } = state
  return (
    <ExpandableContainer
      isExpanded={state.kind === 'StationSnackBarShowState'}
      isAnimateOnInit={animateOnShow}
    >
      <div className="pb-16">
        <NoticeBar
          type={notice.type}
          title={notice.title}
          message={notice.message}
          snackBarStyle={snackBarStyle}
          onClose={() => cubit.hideWithAnimated()}
        />
      </div>
    </ExpandableContainer>
  )
}
