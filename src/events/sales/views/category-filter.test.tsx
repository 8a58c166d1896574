/*
 * Checks through each tab's computed border opacity that the mark follows a drag in progress, not
 * only a finished change of tab.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TabController } from '@/common/ui/frame/tab-controller'
import { SaleCategory } from '../../base/products/sale-records'
import { CategoryFilter } from './category-filter'

test('half-way between two categories, both borders are half as strong', async () => {
  const categories = ['Tất cả', 'Nhà bếp', 'Đồ chơi'].map((name, id) =>
    SaleCategory.read({ name, category_group_id: id }),
  )
  const tabs = new TabController(3)
  await render(<CategoryFilter categories={categories} tabs={tabs} />)
  const borders = () =>
    page
      .getByRole('tab')
      .elements()
      .map((tab) => Number(getComputedStyle(tab.querySelector('.border') ?? tab).opacity))
  expect(borders()).toEqual([1, 0, 0])
  // Half a page on, places 0 and 1 both get 1 - 0.5, while place 2 gets 1 - 1.5, which is clamped
  // to 0.
  tabs.drag(0.5)
  expect(borders()).toEqual([0.5, 0.5, 0])
})
