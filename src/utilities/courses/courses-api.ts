/*
 * Holds the requests to the course service and says how each answer is read. Lists of courses
 * share one shape, and every request except the one for subjects carries the paying user's token.
 * That token is obtained anew for each request, before it is sent.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { required } from '@/platform/json/field-kinds'
import { list, or, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { Course, CourseCategory } from './course'

export interface CourseFilter {
  name?: string
  category?: number | undefined
  /** Counts in place of its category. */
  subCategory?: number | undefined
}

/**
 * Sent as perPage and also compared with the length of an answer to tell whether more may follow,
 * so both have to use this one value.
 */
export const pageSize = 10

const Courses = record({ list: list(Course) })

const authorized = async () => ({ Authorization: tirselUserTokenForApiDomain(await payingUser()) })

/**
 * An empty name is left out of the filter. A part replaces its category: category 3 with part 7
 * sends only subCategoryId 7, and category 3 alone sends categoryId 3.
 */
export const fetchCourses = async (page: number, { name, category, subCategory }: CourseFilter) =>
  goodsClient.post(
    'courses/1.0/courses',
    {
      filter: {
        ...(name && { name }),
        ...(subCategory === undefined
          ? category !== undefined && { categoryId: category }
          : { subCategoryId: subCategory }),
      },
      page,
      perPage: pageSize,
    },
    { as: Courses, headers: await authorized() },
  )

/** Those that the buyer has bought, with their codes. */
export const fetchBoughtCourses = async (page: number) =>
  goodsClient.post(
    'courses/1.0/courses/getCoursesBooked',
    { page, perPage: pageSize },
    { as: Courses, headers: await authorized() },
  )

/**
 * The slug is made into one path segment. A course is required, so an ok answer has one.
 */
export const fetchCourse = async (slug: string) =>
  goodsClient.get(`courses/1.0/courses/${segment(slug)}`, {
    as: required(strict.one(Course)),
    headers: await authorized(),
  })

export const fetchCourseCategories = () =>
  goodsClient.get('courses/1.0/categories', { as: or(strict.rows(CourseCategory), []) })

export const fetchLikedCourses = async () =>
  goodsClient.post('courses/1.0/wishlist', undefined, { as: Courses, headers: await authorized() })

/**
 * A like sends the id alone; taking it back adds status 0.
 */
export const changeLike = async (id: number | undefined, isLiked: boolean) =>
  goodsClient.post(
    'courses/1.0/wishlist/updateWishList',
    { itemId: id, ...(!isLiked && { status: 0 }) },
    { headers: await authorized() },
  )
