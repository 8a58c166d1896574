/*
 * Connects courses to the frame shared by all utilities: the home tab, links, order results and
 * the way back to a course. Links are turned into pages by open. For orders, the course is read
 * back from the order's own details, so no further request is made.
 */
import { readMap } from '@/platform/json/readers'
import { obtainPathAfterTarget } from '@/platform/navigation/address'
import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { openPage, PageView } from '../base/utility-pages'
import { CourseHome } from './catalogue/course-home'
import { forgetQuantity } from './chosen-quantities'
import { Course } from './course'
import { BoughtCourse } from './order/bought-course'
import { trackPurchase } from './track-courses'

export default {
  Tab: CourseHome,
  async open(link, category) {
    if (!category) return undefined
    // Looked at before the screen parameter, so a link with both opens the course.
    const slug = obtainPathAfterTarget(link.href, 'khoa-hoc')
    if (slug) return { page: <PageView page="course" args={{ slug, category }} /> }
    // What else a link may name needs an order, or a subject that only a page knows: for those it opens the home.
    switch (link.searchParams.get('screen')) {
      case 'course_search':
        return { page: <PageView page="courseSearch" args={{ category }} /> }
      case 'course_category_list':
        return { page: <PageView page="courseCategories" args={{ category }} /> }
      case 'course_my_courses':
        return { page: <PageView page="myCourses" args={{ category }} /> }
      default:
        return undefined
    }
  },
  onStatus(order) {
    const course = courseIn(order)
    // The next purchase of this course starts from 1 again. After a failed payment the choice is
    // kept for another try.
    if (isBought(order)) forgetQuantity(course.slug)
    trackPurchase(order, course)
  },
  showTickets: (category) => void openPage('myCourses', { category }),
  ResultInfo: ({ order }) =>
    // Without a payment there are no codes to wait for.
    isBought(order) && (
      <div className="py-8">
        <BoughtCourse course={courseIn(order)} />
      </div>
    ),
  placeAgain: (order) => `tien-ich/khoa-hoc/${encodeURIComponent(courseIn(order).slug)}`,
  ticketOf: (_, category) => category && <PageView page="myCourses" args={{ category }} />,
} satisfies Service

/**
 * A payment still in progress counts as bought, so its quantity is forgotten and its codes are
 * shown as well.
 */
const isBought = ({ status }: OrderDetail) => status === 'success' || status === 'inprogress'

/**
 * The details are read with the same record as the service's answers, which gives a missing slug
 * as ''.
 */
const courseIn = ({ metadata }: OrderDetail) => Course.read(readMap(metadata?.details))
