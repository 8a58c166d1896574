/*
 * Checks how a service's path and link turn into what its home shows: the pure choice of category
 * and tabs first, then whole loads of the bloc. The server is imitated by request handlers, and
 * the service module by a small entry whose `open` each test supplies. Blocs are given that entry
 * directly, so no real service is loaded.
 */
import { HttpResponse, http } from 'msw'
import catalogue, { services } from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { categories } from '../../base/catalogue/categories-api'
import { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import type { Service } from '../../base/frame/services'
import { categoryAt, ServiceHomeBloc, tabsFor } from './service-home-bloc'

const known = services.map(Category.read)
const bills = ['electric-bill', 'water-bill', 'internet-bill', 'cabletv-bill', 'finance-bill']
const link = (text: string) => new URL(text, 'https://zorvo.example/tien-ich/')
const idsOf = (tabs: readonly Category[]) => tabs.map(({ id }) => id)

// Both stores are shared by all tests here. Without the reset, a list loaded by one test could
// hide the failure that another wants to see.
beforeEach(() => {
  categories.update([])
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
})

// 'water-bill' is second among the bills, hence index 1. 'home-bill' is not among them, so its
// search gives -1, which is raised to 0 while the group's tabs are kept.
test.each([
  ['ve-tau', 've-tau?from=HN', 'train', ['air-ticket', 'air-ticket-intl', 'train', 'bus-ticket'], 2],
  ['thanh-toan-hoa-don', '?lhd=water-bill', 'water-bill', bills, 1],
  ['thanh-toan-hoa-don', '?lhd=home-bill', 'home-bill', bills, 0],
])('%s of %s is %s, among its group', (path, address, id, tabs, index) => {
  const category = categoryAt(path, link(address), known)
  expect(category?.id).toBe(id)
  const home = tabsFor(category ?? {}, known)
  expect([idsOf(home.tabs), home.index]).toEqual([tabs, index])
})

test('a service that is not to be seen among the others stands alone', () => {
  const hidden = Category.make({ id: 'train', rootGroupId: 'ticket-service', isDisplay: false })
  // The hidden service replaces the listed one, so its group is still full of others; it must
  // stand alone all the same.
  expect(tabsFor(hidden, [hidden, ...known.filter(({ id }) => id !== 'train')]).tabs).toEqual([hidden])
})

/**
 * The tab draws nothing, as these tests look only at the bloc's state.
 */
const serviceThat = (open: NonNullable<Service['open']>) => ({
  paths: ['ve-tau'] as const,
  categories: {},
  load: async () => ({ default: { Tab: () => null, open } }),
})

test('a service has its own page for a link, also while no list of services is to be had', async () => {
  // With every request failing there are no services, yet the page wins, because `open` is asked
  // before the empty list is judged.
  answerWith(http.all('*', () => HttpResponse.error()))
  const open = vi.fn(async () => ({ page: 'Vé của tôi' }))
  const home = new ServiceHomeBloc('ve-tau', link('ve-tau?screen=tickets'), serviceThat(open))
  await home.load()
  expect(home.state).toEqual({ id: 'page', page: 'Vé của tôi' })

  const plain = new ServiceHomeBloc(
    've-tau',
    link('ve-tau'),
    serviceThat(async () => undefined),
  )
  await plain.load()
  expect(plain.state).toEqual({ id: 'failed' })
  // The same bloc is loaded again, as a retry would do. Now the list is there, `open` still
  // returns undefined, and 'train' is third in its group, hence index 2.
  answerWith(...catalogue)
  await plain.load()
  expect(plain.state).toMatchObject({ id: 'tabs', index: 2 })
})

test('an order to be confirmed at once is told of with the category that the server knows', async () => {
  answerWith(...catalogue)
  // The checkout merely hands back the category it was given, so the expectation below proves that
  // `open` received the server's one.
  const open: Service['open'] = async (_, category) => ({ checkout: { category } as Checkout })
  const home = new ServiceHomeBloc('ve-tau', link('ve-tau?ttn=true'), serviceThat(open))
  const confirm = vi.fn()
  // The order is sent in the course of `load`, so the listener has to be there first.
  home.ordered.listen(confirm)
  await home.load()
  expect(confirm).toHaveBeenCalledExactlyOnceWith({
    category: expect.objectContaining({ checkoutVersion: 'v3' }),
  })
})

test('a service whose file cannot be had can be tried again', async () => {
  answerWith(...catalogue)
  // Only the first call is rejected; the test sets a good answer before the second load, which
  // must ask the entry again rather than keep the failure.
  const entry = {
    ...serviceThat(async () => undefined),
    load: vi.fn().mockRejectedValueOnce(new TypeError('gone')),
  }
  const home = new ServiceHomeBloc('ve-tau', link('ve-tau'), entry)
  await home.load()
  expect(home.state).toEqual({ id: 'failed' })
  entry.load.mockResolvedValue({ default: { Tab: () => null } })
  await home.load()
  expect(home.state).toMatchObject({ id: 'tabs' })
})
