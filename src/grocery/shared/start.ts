/*
 * Runs the start functions of the dialogs and the survey, in that order.
 */
import startDialogs from './dialogs/start'
import startSurvey from './survey/start'

export default function startShared(): void {
  startDialogs()
  startSurvey()
}
