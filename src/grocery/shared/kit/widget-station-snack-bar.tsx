/*
 * Draws the notice that the provided cubit holds, inside a container that folds. The cubit owns
 * the state: this component only reads it, and the close button asks the cubit to change it.
 */
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { OGExpandableContainer } from './og-expandable-container'
import { StationSnackBarCubit } from './station-snack-bar-cubit'
import { WidgetOGSnackBar } from './widget-og-snack-bar'

/** The message of the provided `StationSnackBarCubit`. */
export function WidgetStationSnackBar({ animateOnShow = false }: { animateOnShow?: boolean }) {
  const cubit = useProvided(StationSnackBarCubit)
  const state = useBloc(cubit)
  // Has to come before the notice is read from the state. Any state but this one and the shown one
  // still draws the notice, only folded, so that it has content while it closes.
  if (state.kind === 'StationSnackBarHideState') return null
  const { notice, snackBarStyle } = state
  return (
    <OGExpandableContainer
      isExpanded={state.kind === 'StationSnackBarShowState'}
      isAnimateOnInit={animateOnShow}
    >
      <div className="pb-16">
        <WidgetOGSnackBar
          type={notice.type}
          title={notice.title}
          message={notice.message}
          snackBarStyle={snackBarStyle}
          onClose={() => cubit.hideWithAnimated()}
        />
      </div>
    </OGExpandableContainer>
  )
}
