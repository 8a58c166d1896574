import type { Category } from '../base/catalogue/category'
import type { PageEntries } from '../base/utility-pages'
import type { CourseList } from './catalogue/course-list'
import type { CourseCategory } from './course'

declare module '../base/utility-pages' {
  interface Pages {
    course: { arguments: { slug: string; category: Category }; result: undefined }
    /** `begun` is a list that the buyer has looked at: it stands there until they search. */
    courseSearch: { arguments: { category: Category; begun?: CourseList }; result: undefined }
    courseCategories: { arguments: { category: Category }; result: undefined }
    /** The courses of one subject. */
    coursesOf: { arguments: { category: Category; subject: CourseCategory }; result: undefined }
    /** Those that the buyer has bought, and those that they like. */
    myCourses: { arguments: { category: Category }; result: undefined }
  }
}

export default {
  course: { load: () => import('./course-page') },
  courseSearch: { load: () => import('./catalogue/search-page') },
  courseCategories: { load: () => import('./catalogue/categories-page') },
  coursesOf: { load: () => import('./catalogue/courses-of-page') },
  myCourses: { load: () => import('./order/my-courses-page') },
} satisfies PageEntries
