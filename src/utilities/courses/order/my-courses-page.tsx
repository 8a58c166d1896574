/*
 * Shows two tabs for a linked buyer: the courses bought, fetched page by page, and the courses
 * liked, taken from the shared likes. The bought list belongs to its tab, whereas the likes are
 * shared state that loadLikes fills. Both tabs ask for the likes, and loadLikes lets them share
 * one request. Failures become a message with a retry, and an empty list becomes a hint with a
 * button that leaves the page.
 */
import { useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { Fetched } from '@/platform/state/fetched'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Category } from '../../base/catalogue/category'
import { openPage } from '../../base/utility-pages'
import { CourseCard } from '../catalogue/course-grid'
import { fetchBoughtCourses, pageSize } from '../courses-api'
import { likes, loadLikes } from '../likes'
import { useLikes } from '../use-likes'
import { BoughtCourse } from './bought-course'

/** The courses that the buyer has bought, and those that they like. */
export default function MyCoursesPage({ category }: { category: Category }) {
  const title = 'Khóa học của bạn'
  return (
    <LinkedBuyerPage title={title}>
      <BannerPage
        title={title}
        leading={<BackButton />}
        tabs={['Danh sách khóa học', 'Khóa học yêu thích']}
        isExpanded
        tabViewBackground="#f2f2f2"
        pages={[<Bought key="bought" category={category} />, <Liked key="liked" category={category} />]}
      />
    </LinkedBuyerPage>
  )
}

function Bought({ category }: { category: Category }) {
  // The cards here have hearts, which need the likes even if the other tab is never opened.
  useLikes()
  const list = useOwnBloc(
    () =>
      new PagedList({
        fetch: fetchBoughtCourses,
        itemsOf: ({ list }) => list,
        // A full page is taken as a sign that more may follow, even when it happens to be the last
        // one; a shorter page ends the list.
        hasMore: ({ list }) => list.length >= pageSize,
      }),
  )
  return (
    <PagedListView
      list={list}
      className="py-6"
      empty={<Nothing category={category} />}
      failed={(retry, failure) => (
        <ErrorLoadingPage onRetry={retry} message={failure && goodsFailureText(failure)} />
      )}
    >
      {(course) => (
        <BoughtCourse
          course={course}
          onOpen={() => void openPage('course', { slug: course.slug, category })}
        />
      )}
    </PagedListView>
  )
}

function Liked({ category }: { category: Category }) {
  // Serves for the loading state and the failure only. The courses themselves are read from
  // `likes`, so a like that is changed elsewhere shows here without another request.
  const fetched = useOwnBloc(() => new Fetched(loadLikes))
  const { isLoading, answer } = useBloc(fetched)
  const courses = useBloc(likes)
  // If the likes are already known, loadLikes answers with them at once and no request is sent.
  useEffect(() => void fetched.load(), [fetched])
  // Comes before the grid because an empty array is truthy. It also applies when the buyer takes
  // back the last like while looking at this tab.
  if (courses?.length === 0) return <Nothing category={category} isOfLikes />
  if (courses) {
    return (
      <div className="grid grid-cols-2 gap-12 p-12">
        {courses.map((course) => (
          <CourseCard key={course.id} course={course} category={category} />
        ))}
      </div>
    )
  }
  // Reached only while the likes are unknown. Before the first answer there is nothing to tell
  // yet, so the spinner shows then too, and only a failed answer gives the error page. The retry
  // sends a new request, since loadLikes forgets a failed one.
  return (
    <div className="h-400">
      {isLoading || !answer || answer.ok ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void fetched.load()} message={goodsFailureText(answer.failure)} />
      )}
    </div>
  )
}

function Nothing({ category, isOfLikes = false }: { category: Category; isOfLikes?: boolean }) {
  const leave = useBackOrExit()
  const service = (category.shortName ?? 'khóa học').toLowerCase()
  return (
    <div className="flex grow flex-col items-center justify-center gap-12 py-64 text-14 text-muted">
      <ImageEx url={`assets/payment/course/${isOfLikes ? 'no_wishlist' : 'no_course'}.svg`} height={120} />
      {isOfLikes ? `Bạn chưa có ${service} yêu thích nào` : `Bạn chưa có ${service} nào`}
      <MediumButton style="Primary" label={`Mua ${service} ngay`} onTap={leave} />
    </div>
  )
}
