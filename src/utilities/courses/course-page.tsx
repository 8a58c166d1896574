/*
 * Loads a course by its slug and shows it with its poster, price, texts and a bar for buying.
 * CoursePage owns the request and passes the loaded course down to the parts. The quantity isn't
 * passed between them: it is kept by slug in chosen-quantities, where the stepper changes it.
 * Buying first goes through checkAndDo, and only if that lets it pass does the checkout open.
 */
import { useEffect, useRef } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { FadingAppBar } from '@/common/ui/frame/fading-app-bar'
import { Stepper } from '@/common/ui/input/stepper'
import { Avatar } from '@/common/ui/kit/avatar'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Collapsible } from '@/common/ui/kit/collapsible'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { type VideoHandle, VideoPlayer } from '@/common/ui/media/video-player'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../base/catalogue/category'
import { confirm } from '../base/frame/checkout'
import { openPage } from '../base/utility-pages'
import { wayOn } from '../base/way-on'
import { chooseQuantity, useQuantity } from './chosen-quantities'
import { type Course, discountOf, mostOf, pictureOf } from './course'
import { fetchCourse } from './courses-api'
import { LikeButton } from './like-button'
import { courseCheckout } from './order/course-checkout'
import { trackBuying, trackView } from './track-courses'
import { useLikes } from './use-likes'

interface CoursePageProps {
  slug: string
  category: Category
}

/** A course with all that there is to know about it, and the way to buy its code. */
export default function CoursePage({ slug, category }: CoursePageProps) {
  // The slug is bound here, so load() needs no argument and a retry asks for the same course.
  const fetched = useOwnBloc(() => new Fetched(() => fetchCourse(slug)))
  const { isLoading, answer } = useBloc(fetched)
  useLikes()
  useEffect(() => void fetched.load(), [fetched])
  // Undefined until an ok answer is there, which lets the effect below be called on every render,
  // as hooks must be, and still wait for the course.
  const course = answer?.ok ? answer.value : undefined
  useEffect(() => {
    // Tracks a view only of a course that was really loaded, not of a failed request.
    if (course) trackView(course, category)
  }, [course, category])

  // Comes after all hooks, whose order must not change between renders.
  if (answer?.ok) return <CourseView course={answer.value} category={category} />
  // No answer counts as loading too: the first render comes before the effect has called load(),
  // and would otherwise have no failure to read a message from.
  return (
    <BasePaymentMain type="withBar" title={category.name}>
      {isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void fetched.load()} />
      )}
    </BasePaymentMain>
  )
}

/**
 * The scroller takes the height that BuyBar leaves, so the way to buy stays in sight. The app bar
 * lies over the poster and takes no room itself.
 */
function CourseView({ course, category }: { course: Course; category: Category }) {
  // The description, article and subject sections are left out when there is nothing to put in
  // them, while the usage section is drawn even if its text is empty.
  const { description, usage, article, sku = 0, inventory = 0, subject } = course
  return (
    <div className="relative flex size-full flex-col bg-white text-14 text-utility-ink">
      <Scroller className="min-h-0 grow">
        <Poster course={course} category={category} />
        <div className="relative -mt-12 divide-y-8 divide-surface rounded-t-12 bg-white">
          <section>
            <Price course={course} category={category} />
            <p className="flex justify-between border-surface border-t-2 px-16 py-8 text-muted">
              <span>SKU {sku}</span>
              <span>Còn {inventory} sản phẩm</span>
            </p>
          </section>
          {description && (
            <Collapsible
              className="px-20 pt-20 pb-70"
              seeMore={<Fold className="h-100 bg-linear-to-t from-50% from-white to-white/25">Xem thêm</Fold>}
              seeLess={<Fold className="h-70">Thu gọn</Fold>}
            >
              <HtmlView html={description} />
            </Collapsible>
          )}
          <section className="p-20">
            <h2 className="mb-8 font-bold text-16">Địa điểm áp dụng mã</h2>
            <HtmlView html={usage} />
            {article && (
              <button
                type="button"
                onClick={() => void showZenDeskScreen(article)}
                className="mt-8 font-medium text-info"
              >
                Chi tiết sử dụng / kích hoạt
              </button>
            )}
          </section>
          {subject && (
            <section className="p-20">
              <h2 className="mb-8 font-bold text-16">{subject.blockTitle}</h2>
              <Lecturer course={course} />
              <HtmlView html={subject.description ?? ''} className="mt-8" />
            </section>
          )}
        </div>
      </Scroller>
      <div className="absolute inset-x-0 top-0 [--opacity:0]">
        <FadingAppBar leading={<BackButton />} actionBackground="#22222280" />
      </div>
      <BuyBar course={course} category={category} />
    </div>
  )
}

const Fold = ({ className, children }: { className: string; children: string }) => (
  <span className={`flex w-screen items-end pb-20 pl-20 font-medium text-info ${className}`}>{children}</span>
)

/**
 * The incoming category is renamed because the course has one of its own: the first is the service
 * that the next page belongs to, the second the subject that it lists. The picture lies over the
 * player, so the video is seen only once the button asks for full screen.
 */
function Poster({ course, category: service }: CourseViewProps) {
  const { name, videoUrl, supplier, category } = course
  // Stays null without a videoUrl, and until the player has mounted; hence the ?. at the play
  // button.
  const video = useRef<VideoHandle>(null)
  return (
    <div className="relative h-400 overflow-hidden">
      {videoUrl && (
        <div className="absolute inset-0">
          <VideoPlayer ref={video} link={videoUrl} />
        </div>
      )}
      <ImageEx url={pictureOf(course)} fit="cover" className="absolute inset-0 size-full" />
      <div className="absolute inset-0 bg-linear-to-t from-black/87 to-transparent" />
      <div className="absolute inset-x-12 bottom-24 flex flex-col gap-8 text-white">
        <div className="flex gap-5 text-11">
          {supplier?.name && <span className="rounded-10 bg-[#f5a623] p-5">{supplier.name}</span>}
          {category && (
            <button
              type="button"
              onClick={() => void openPage('coursesOf', { category: service, subject: category })}
              className="rounded-10 bg-info p-5"
            >
              {category.name}
            </button>
          )}
        </div>
        <h1 className="line-clamp-2 font-bold text-22">{name}</h1>
        <div className="flex items-center justify-between">
          <Lecturer course={course} />
          <LikeButton course={course} />
        </div>
      </div>
      {videoUrl && (
        <BouncingButton
          label="Xem giới thiệu"
          scaleFactor={0.9}
          onPressed={() => video.current?.playFullscreen()}
          className="absolute inset-0 m-auto size-64"
        >
          <ImageEx url="assets/payment/cinema/play_btn.png" width={64} height={64} />
        </BouncingButton>
      )}
    </div>
  )
}

/**
 * Stands on the poster and again in the section about the subject. The poster draws it without
 * checking for a subject, so each field has to cope with there being none.
 */
const Lecturer = ({ course: { subject } }: { course: Course }) => (
  <div className="flex items-center gap-8">
    <span className="shrink-0">
      <Avatar name={subject?.name ?? ''} imageUrl={subject?.image} />
    </span>
    <p className="min-w-0 wrap-anywhere">
      {subject?.title}
      <b className="block">{subject?.name}</b>
    </p>
  </div>
)

interface CourseViewProps {
  course: Course
  category: Category
}

/**
 * The stepper appears only for a linked user and a course that is in stock. Its value is shared by
 * slug, so what is chosen here holds on other pages as well.
 */
function Price({ course, category }: CourseViewProps) {
  const { userStatus } = useTirselUser()
  const quantity = useQuantity(course)
  const { price, originalPrice } = course
  // For 525,000 instead of 700,000 this is 100 - 75 = 25. It is undefined when a price is missing.
  // A gap that rounds to 0, such as 997 instead of 1,000, is hidden like no discount at all.
  const discount = discountOf(course)
  // At most 10, or fewer if the stock is smaller; 0 hides the stepper.
  const most = mostOf(course)
  return (
    <div className="flex items-center justify-between px-20 py-12">
      <div>
        <p className="font-bold text-22 text-primary">{price !== undefined && formatCurrencyD(price)}</p>
        {discount !== undefined && originalPrice !== undefined && discount > 0 && (
          <p className="text-12 text-muted">
            <s>{formatCurrencyD(originalPrice)}</s> <span className="ml-8 text-info">Giảm -{discount}%</span>
          </p>
        )}
      </div>
      {userStatus === 'Linked' && most > 0 && (
        <Stepper
          value={quantity}
          min={1}
          max={most}
          onStep={(isIncrease) => {
            // Counts from the value on screen, which useQuantity has already held between 1 and
            // the most that can be bought: with 3 in stock, a stored 5 shows as 3, and a step down
            // stores 2.
            chooseQuantity(course, quantity + (isIncrease ? 1 : -1))
            // The view is tracked again with every step, after the new quantity was stored.
            trackView(course, category)
          }}
        />
      )}
    </div>
  )
}

/**
 * Turns a tap into a checkout. The whole way from the check to the end of confirm is one awaited
 * task, handed to useOneAtATime.
 */
function BuyBar({ course, category }: CourseViewProps) {
  const { userStatus } = useTirselUser()
  const buy = useOneAtATime(async () => {
    // The callback only raises this flag, so the checkout starts after checkAndDo has finished and
    // not inside it. If the callback is never run, the flag stays false and the tap ends without a
    // checkout.
    let isBuying = false
    await checkAndDo(() => {
      isBuying = true
    }, category.id)
    if (!isBuying) return
    // Tracked once the check is passed and before the checkout opens, so a purchase given up there
    // has still been counted as begun.
    trackBuying(course, category)
    await confirm(courseCheckout(course, category))
  })
  // Sold out, or without a price to charge: the button then gets no onTap. A price of 0 is not a
  // missing one and can go on.
  if (mostOf(course) === 0 || course.price === undefined) return <BottomButton label="Hết hàng" />
  // The label depends on the user's status, as the same button may first have to lead to something
  // other than buying.
  return <BottomButton label={wayOn(userStatus, 'Mua ngay')} onTap={() => buy()} />
}
