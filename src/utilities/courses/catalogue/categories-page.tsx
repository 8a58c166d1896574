/*
 * Loads the subjects of courses once the page is mounted and lists them as cards; a tap on one
 * opens the page of its courses. The answer lives in a Fetched that belongs to this page, and both
 * the first load and the retry button go through its load(). The category is not used for the
 * request: it is only handed on to the next page.
 */
import { useEffect } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Category } from '../../base/catalogue/category'
import { openPage } from '../../base/utility-pages'
import type { CourseCategory } from '../course'
import { fetchCourseCategories } from '../courses-api'
import { NoCourses } from './course-grid'

/** What courses are about. */
export default function CourseCategoriesPage({ category }: { category: Category }) {
  // The fetch function is passed without being called, as nothing is to be asked for before load()
  // runs in the effect below.
  const subjects = useOwnBloc(() => new Fetched(fetchCourseCategories))
  // The answer is looked at before isLoading, so a good list stays on screen even while another
  // load runs. An ok answer with no rows is not an error: it shows NoCourses.
  const { isLoading, answer } = useBloc(subjects)
  useEffect(() => void subjects.load(), [subjects])
  return (
    <BasePaymentMain type="withBar" title="Danh mục khóa học">
      {answer?.ok ? (
        <Scroller className="px-12 pb-[max(12px,env(safe-area-inset-bottom))]">
          {answer.value.length === 0 && <NoCourses />}
          {answer.value.map((subject) => (
            <Subject
              key={subject.id}
              subject={subject}
              onTap={() => void openPage('coursesOf', { category, subject })}
            />
          ))}
        </Scroller>
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void subjects.load()} />
      )}
    </BasePaymentMain>
  )
}

/**
 * An empty image address falls back to the placeholder just as a missing one does, because of ||
 * in place of ??. The second line joins the descriptions of the parts, not their names.
 */
const Subject = ({ subject, onTap }: { subject: CourseCategory; onTap: () => void }) => (
  <BouncingButton scaleFactor={0.96} onPressed={onTap} className="mt-12 block w-full text-left">
    <BaseCard animate={false} className="flex items-center gap-12 px-12 py-10">
      <ImageEx url={subject.image || 'assets/payment/course/none.png'} width={44} height={44} />
      <span className="min-w-0 grow">
        <b className="block truncate font-semibold text-16 text-utility-ink">{subject.name}</b>
        <span className="block truncate text-14 text-muted">
          {subject.subCategories.map(({ description = '' }) => description).join(', ')}
        </span>
      </span>
      <ImageEx url="assets/payment/chevron_right.png" width={16} height={16} />
    </BaseCard>
  </BouncingButton>
)
