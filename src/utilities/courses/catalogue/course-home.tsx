/*
 * Puts a redeem banner, a search button and the grid of courses under each other. The list is made
 * here without a filter and is also handed to the search page, which shows it until a keyword is
 * searched for.
 */
import { useEffect } from 'react'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { TabProps } from '../../base/frame/services'
import { openPage } from '../../base/utility-pages'
import { trackCourseHome } from '../track-courses'
import { useLikes } from '../use-likes'
import { CourseGrid } from './course-grid'
import { courseList } from './course-list'
import { SearchBar, searchHint } from './search-bar'

/** All courses that are for sale. */
export function CourseHome({ category, link: { href } }: TabProps) {
  const list = useOwnBloc(() => courseList())
  useLikes()
  // Tracks the visit again when the category or the link changes, but not on other renders.
  useEffect(() => trackCourseHome(category, new URL(href)), [category, href])
  return (
    <>
      <RedeemBanner category={category.id ?? 'course'} />
      <SearchBar category={category}>
        <SearchFieldButton
          text=""
          hint={searchHint}
          onTap={() => void openPage('courseSearch', { category, begun: list })}
        />
      </SearchBar>
      <CourseGrid list={list} category={category} empty={null} />
    </>
  )
}
