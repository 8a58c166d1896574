/*
 * Checks when feedback is ready to send and what a claim sends. Most cases run from a link's query
 * through `readForm` and `feedbackOf`, so the link's rules are tested along with the form's. The
 * three categories differ in their number of topics: two, one and none.
 */
import { expect, test } from 'vitest'
import { feedbackBody } from './feedback-api'
import { feedbackOf, isComplete, readForm } from './feedback-rules'

const topic = (key: string) => ({ key, name: key, topics: [] })
const grocery = { key: 'grelby', name: 'Đi chợ', topics: [topic('a'), topic('b')] }
const shop = { key: 'shop', name: 'Cửa hàng', topics: [topic('c')] }
const bare = { key: 'bare', name: 'Khác', topics: [] }

/**
 * The phone is empty, so the expected body of a claim further down has no `phone` at all.
 */
const profile = { name: 'Mai', phone: '', email: 'mai@example.com', qeltId: 7 }
const nobody = { ...profile, name: '' }
const draft = { name: '', title: '', content: 'Rau tươi' }
/**
 * Lays the changes over a draft that holds nothing but a text. An empty query chooses no group, so
 * such feedback needs a title.
 */
const about = (query: string, changes = {}, user = profile) =>
  feedbackOf(readForm(`https://help.zorvo.example/requests/new?${query}`), user, [grocery, shop, bare], {
    ...draft,
    ...changes,
  })

test.each([
  ['the link chooses the category, the topic is missing', about('cat=grelby'), false],
  ['and is there', about('cat=grelby', { topic: topic('a') }), true],
  ['the only topic needs no choice', about('', { category: shop, title: 'x' }), true],
  ['a title is missing', about('', { category: shop }), false],
  ['no topics, no choice', about('', { category: bare, title: 'x' }), true],
  ['a claim needs a text only', about('is_claim=1'), true],
  ['but a name, too', about('is_claim=1', {}, nobody), false],
  ['which the buyer may type', about('is_claim=1', { name: 'Mai' }, nobody), true],
  ['nothing is told', about('is_claim=1', { content: '' }), false],
])('%s', (_, feedback, isReady) => {
  expect(isComplete(feedback)).toBe(isReady)
})

// The link's category isn't in the list here, so the draft's choice counts, and its only topic
// fills itself in. The title stays optional because the link's group is still the grocery.
test('the grocery’s form has no title, and asks for none in another category', () => {
  const form = readForm('https://help.zorvo.example/requests/new?cat=grelby')
  expect(isComplete(feedbackOf(form, profile, [shop], { ...draft, category: shop }))).toBe(true)
})

// A category is chosen, yet none of its fields may reach the body.
test('more about a claim names the order and no category', () => {
  expect(feedbackBody(about('is_claim=true&order_number=12&sr=seller', { category: shop }))).toEqual({
    contactName: 'Mai',
    content: 'Rau tươi',
    caseType: 'seller',
    email: 'mai@example.com',
    zorvoId: '7',
    isClaim: true,
    orderNumber: '12',
  })
})
