/*
 * Builds the paged list that the course pages share, with fetchCourses as its source and the
 * filter as its starting point.
 */
import { PagedList } from '@/platform/state/paged-list'
import type { Course } from '../course'
import { type CourseFilter, fetchCourses, pageSize } from '../courses-api'

export type CourseList = PagedList<Course, CoursesAnswer, CourseFilter>

interface CoursesAnswer {
  list: readonly Course[]
}

export const courseList = (filter: CourseFilter = {}): CourseList =>
  new PagedList({
    fetch: (page, filter) => fetchCourses(page, filter),
    itemsOf: ({ list }) => list,
    // A full page suggests another: 10 courses go on, 7 end the list.
    hasMore: ({ list }) => list.length >= pageSize,
    idOf: ({ id }) => id,
    filter,
  })
