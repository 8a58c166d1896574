/*
 * Shows the courses of one subject, with a keyword field and a row of buttons for its parts. The
 * filter inside the list is the single source of what is applied: search and choose each change
 * one field of it and load again, so keyword and part work together. Only the text being typed is
 * kept apart, until it is submitted or cleared.
 */
import { useEffect, useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { SearchField } from '@/common/ui/input/search-field'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Category } from '../../base/catalogue/category'
import type { CourseCategory } from '../course'
import { fetchCourseCategories } from '../courses-api'
import { useLikes } from '../use-likes'
import { CourseGrid } from './course-grid'
import { courseList } from './course-list'
import { SearchBar, searchHint } from './search-bar'

interface CoursesOfProps {
  category: Category
  subject: CourseCategory
}

/** The courses of a subject, which can be narrowed to a part of it and by a keyword. */
export default function CoursesOfPage({ category, subject }: CoursesOfProps) {
  const list = useOwnBloc(() => courseList({ category: subject.id }))
  // Read from the list and not kept in a state of its own, so the pressed button shows what the
  // list was last asked for.
  const { filter } = useBloc(list)
  const parts = useParts(subject)
  const [typed, setTyped] = useState('')
  useLikes()

  const search = (name: string) => {
    // A missing name counts as '', so submitting an empty field at the start loads nothing. The
    // spread keeps the chosen part.
    if (name !== (filter.name ?? '')) void list.load({ ...filter, name })
  }
  const choose = (subCategory: number | undefined) => {
    // Undefined stands for the button "Tất cả" and takes the part out of the filter, while the
    // category stays in it. Pressing the chosen button again does nothing.
    if (subCategory !== filter.subCategory) void list.load({ ...filter, subCategory })
  }
  return (
    <BasePaymentMain type="withBar" title={subject.name}>
      <div className="flex size-full flex-col">
        <SearchBar>
          <SearchField
            value={typed}
            onChange={(text) => {
              setTyped(text)
              // Clearing the field lifts the keyword at once, without waiting for a submit.
              if (text === '') search('')
            }}
            hint={searchHint}
            onSubmit={() => {
              hideKeyboard()
              // Trimmed only here, so spaces can still be typed between words; " anh " searches
              // for "anh".
              search(typed.trim())
            }}
          />
        </SearchBar>
        {parts.length > 0 && (
          <div className="relative flex shrink-0 gap-12 overflow-x-auto bg-white p-12 text-14 shadow-[0_2px_6px_#00000019]">
            {[{ id: undefined, name: 'Tất cả' }, ...parts].map(({ id, name }) => (
              <button
                key={id ?? 'all'}
                type="button"
                aria-pressed={id === filter.subCategory}
                onClick={() => choose(id)}
                className="h-36 shrink-0 rounded-full bg-[#e4e4e4] px-12 text-utility-ink active:scale-90 aria-pressed:bg-primary aria-pressed:text-white"
              >
                {name}
              </button>
            ))}
          </div>
        )}
        <div className="min-h-0 grow">
          <CourseGrid list={list} category={category} />
        </div>
      </div>
    </BasePaymentMain>
  )
}

/** A course knows its subject without the parts. */
function useParts({ id, subCategories }: CourseCategory): CourseCategory['subCategories'] {
  // Begins with the parts that came along, so a subject opened from the list of subjects shows its
  // buttons on the first render.
  const [found, setFound] = useState(subCategories)
  useEffect(() => {
    // With parts at hand there is no need to ask for all subjects.
    if (subCategories.length > 0) return
    void fetchCourseCategories().then((answer) => {
      // False after a failure and undefined when no id matches; either way the parts stay empty
      // and the row of buttons is left out.
      const whole = answer.ok && answer.value.find((category) => category.id === id)
      if (whole) setFound(whole.subCategories)
    })
  }, [id, subCategories])
  return found
}
