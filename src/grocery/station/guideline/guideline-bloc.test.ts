/*
 * Checks how the toast message of the introduction becomes the snack bar's notice, with its type,
 * its title and its least duration.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { GuidelineBloc } from './guideline-bloc'

// Seconds become milliseconds: '5' gives 5000, '1' gives 1000 and is raised to 2000, and a missing
// duration ends at 2000 as well. A missing or unknown type becomes 'info'.
test.each([
  [
    { description: 'Chào bạn', duration: '5', type: 'warning' },
    { type: 'warning', duration: 5000 },
  ],
  [
    { description: 'Chào bạn', duration: '1' },
    { type: 'info', duration: 2000 },
  ],
  [
    { title: 'Chào bạn', type: 'x' },
    { type: 'info', title: 'Chào bạn', duration: 2000 },
  ],
])('the message %j stays long enough to be read', async (toast_message, notice) => {
  answerWith(http.get('*/config/introduction', () => HttpResponse.json({ code: 0, data: { toast_message } })))
  const bloc = new GuidelineBloc()
  await bloc.add({ kind: 'GetOGGuidelineEvent' })
  expect(bloc.state).toMatchObject({ status: 'loaded', contents: [], snackBar: notice })
})
