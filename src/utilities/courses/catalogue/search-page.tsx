/*
 * Searches courses by a keyword that takes effect on submit. Until then it can show the list that
 * the home had begun, so nothing is loaded twice; results go into a second list of its own. Which
 * list the grid gets depends on the keyword alone.
 */
import { useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { SearchField } from '@/common/ui/input/search-field'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { Category } from '../../base/catalogue/category'
import { useLikes } from '../use-likes'
import { CourseGrid } from './course-grid'
import { type CourseList, courseList } from './course-list'
import { SearchBar, searchHint } from './search-bar'

interface CourseSearchProps {
  category: Category
  begun?: CourseList
}

/** Finds courses by what is typed, once that is finished. */
export default function CourseSearchPage({ category, begun }: CourseSearchProps) {
  const [typed, setTyped] = useState('')
  // What was last searched for, while typed follows each key. The grid has it as its key, so React
  // builds a fresh grid for each new keyword.
  const [keyword, setKeyword] = useState('')
  const found = useOwnBloc(() => courseList())
  useLikes()
  const search = (name: string) => {
    setKeyword(name)
    // An empty keyword needs no request when there is a begun list to return to; without one, all
    // courses are loaded into found.
    if (name || !begun) void found.load({ name })
  }
  return (
    <BasePaymentMain type="withBar" title={category.name}>
      <div className="flex size-full flex-col">
        <SearchBar category={category}>
          <SearchField
            value={typed}
            onChange={(text) => {
              setTyped(text)
              // Does nothing if no search was made yet.
              if (text === '' && keyword !== '') search('')
            }}
            hint={searchHint}
            autoFocus
            onSubmit={() => {
              hideKeyboard()
              search(typed.trim())
            }}
          />
        </SearchBar>
        <div className="min-h-0 grow">
          <CourseGrid
            key={keyword}
            list={keyword === '' && begun ? begun : found}
            category={category}
            {...(keyword === '' && { empty: null })}
          />
        </div>
      </div>
    </BasePaymentMain>
  )
}
