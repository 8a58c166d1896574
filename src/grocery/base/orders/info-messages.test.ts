import { expect, test } from 'vitest'
import {
  getHighestPriorityMessage,
  getNextPriorityMessage,
  InfoMessage,
  sortByPriority,
} from './info-messages'

const messages = [
  ['late', 'snackbar', 3],
  ['section', 'section_message', 0],
  ['first', 'snackbar', '1'],
  ['second', 'snackbar', 2],
].map(([message, type, priority]) => InfoMessage.read({ message, type, priority, snack_bar_type: 'WARNING' }))

test('messages come one after the other, the smallest number first', () => {
  expect(sortByPriority(messages, 'snackbar').map(({ message }) => message)).toEqual([
    'first',
    'second',
    'late',
  ])
  expect(getHighestPriorityMessage(messages, 'section_message')?.message).toBe('section')
  expect(getNextPriorityMessage(messages, 1)?.message).toBe('second')
  expect(getNextPriorityMessage(messages, 3)).toBeUndefined()
  expect(messages[0]?.snackBarType).toBe('info')
})
