/*
 * Shows a bought course as a card with its activation codes and, once a code is there, a second
 * card on where and how to use it. Whether onOpen is given decides between two forms: an entry in
 * a list, which can be tapped and liked and tells the amount paid, or a plain view without these.
 * The codes pass from the course to CourseCodes, which shows a waiting text, a folded list or the
 * full list, and each is drawn by CodeBlock with buttons for copying.
 */
import { useState } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { BaseCard } from '@/common/ui/kit/base-card'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { type Course, type CourseCode, pictureOf } from '../course'
import { LikeButton } from '../like-button'

interface BoughtCourseProps {
  course: Course
  /** In the buyer's list: opens the course, and the card tells what was paid. */
  onOpen?: () => void
}

/** A course with the codes that the buyer has for it. */
export function BoughtCourse({ course, onOpen }: BoughtCourseProps) {
  // The usage card depends on `code`, while the list of codes is drawn from `codes`. With onOpen,
  // the name's button stretches an invisible layer over the whole upper card, which is why that
  // card is `relative`. The heart, the copy buttons and the unfolding button are `relative` too,
  // so that they lie above this layer and get their own taps.
  const { name, subject, supplier, category, sku, codes, code, payment, usage, article } = course
  return (
    <article className="mx-12 text-12 text-utility-ink">
      <BaseCard radius={6} hasShadow={false} className="relative mt-6 overflow-hidden">
        <ImageEx url={pictureOf(course)} fit="cover" alignment="top" className="h-142 w-full" />
        <div className="p-12">
          <div className="flex items-start justify-between">
            <h3 className="font-bold text-16">
              {onOpen ? (
                <button type="button" onClick={onOpen} className="text-left after:absolute after:inset-0">
                  <span className="line-clamp-2">{name}</span>
                </button>
              ) : (
                <span className="line-clamp-2">{name}</span>
              )}
            </h3>
            {onOpen && <LikeButton course={course} className="relative -m-8" />}
          </div>
          <p className="mt-4 mb-8 line-clamp-3 whitespace-pre-line text-muted">
            {`${subject?.name ?? ''}\n${supplier?.name ?? ''} / ${category?.name ?? ''}${sku === undefined ? '' : `\nSKU ${sku}`}`}
          </p>
          <CourseCodes codes={codes} />
        </div>
      </BaseCard>
      {code && (
        <BaseCard radius={6} hasShadow={false} className="mb-6 text-14">
          <DashedLineDivider className="mx-2" />
          <div className="flex flex-col gap-8 p-12">
            {onOpen && payment?.totalAmount !== undefined && (
              <p className="font-bold">Tổng tiền thanh toán: {formatCurrencyD(payment.totalAmount)}</p>
            )}
            <h4 className="font-bold">Địa điểm áp dụng mã</h4>
            <HtmlView html={usage} />
            {article && (
              <button
                type="button"
                onClick={() => void showZenDeskScreen(article)}
                className="self-start text-info"
              >
                Chi tiết sử dụng / kích hoạt
              </button>
            )}
          </div>
        </BaseCard>
      )}
    </article>
  )
}

/**
 * How many codes stay visible while the list is folded; no button for unfolding appears up to this
 * number.
 */
const folded = 2

/**
 * With 5 codes, the folded list shows the first 2 and the button offers the other 3. Unfolded, the
 * end of the slice is undefined, which takes them all.
 */
function CourseCodes({ codes }: { codes: readonly CourseCode[] }) {
  const [isFolded, setIsFolded] = useState(true)
  // No codes yet means that the order is still being processed, so a waiting text stands in their
  // place.
  if (codes.length === 0) {
    return (
      <div className="flex flex-col gap-8 text-14 text-muted">
        <DashedLineDivider />
        Mã kích hoạt
        <span className="text-16 text-info">Đang xử lý...</span>
      </div>
    )
  }
  return (
    <>
      <ul>
        {codes.slice(0, isFolded ? folded : undefined).map((code, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: codes that are still to come have nothing else
          <li key={place}>
            <CodeBlock code={code} number={codes.length > 1 ? place + 1 : undefined} />
          </li>
        ))}
      </ul>
      {codes.length > folded && (
        <button
          type="button"
          onClick={() => setIsFolded(!isFolded)}
          className="relative mt-8 font-medium text-14 text-info"
        >
          {isFolded ? `Xem thêm (${codes.length - folded} mã)` : 'Thu gọn'}
        </button>
      )}
    </>
  )
}

/**
 * The number is given only when there are several codes, and counts from 1. A code whose text is
 * still empty shows the waiting text, and its copy button is disabled.
 */
function CodeBlock({ code, number }: { code: CourseCode; number: number | undefined }) {
  const { status, serial, expiredAt } = code
  // A code that hasn't come yet isn't shown as a bad one. Once it has a text, any status but
  // ACTIVE gives it the other colour, also a missing status; the note on expiry needs INACTIVE
  // itself.
  const isGood = !code.code || status === 'ACTIVE'
  return (
    <div className="border-line border-t py-12 text-14 text-muted">
      <p className="text-utility-ink">Mã kích hoạt {number}</p>
      <CopyButton text={code.code} className={`font-bold text-16 ${isGood ? 'text-info' : 'text-primary'}`}>
        {code.code || 'Đang xử lý...'}
      </CopyButton>
      {status === 'INACTIVE' && <p className="my-6 font-medium text-primary">(mã đã hết hạn sử dụng)</p>}
      <p className="mt-12">
        Mã mật khẩu:{' '}
        <CopyButton text={serial} className={serial ? 'text-info' : ''}>
          {serial || '-'}
        </CopyButton>
      </p>
      <p>Ngày hết hạn: {expiredAt?.toLocal().format('dd/MM/yyyy') ?? '-'}</p>
    </div>
  )
}

interface CopyButtonProps {
  /**
   * What is copied. It can differ from the children, which show a waiting text or a dash when
   * there is nothing to copy.
   */
  text: string | undefined
  className: string
  children: string
}

/**
 * An empty or missing text disables the button, and the check in onClick also narrows the type for
 * copyWithToast.
 */
const CopyButton = ({ text, className, children }: CopyButtonProps) => (
  <button
    type="button"
    disabled={!text}
    aria-label={text && `Sao chép ${text}`}
    onClick={() => text && void copyWithToast(text)}
    className={`relative inline-flex items-center gap-4 ${className}`}
  >
    {children}
    <ImageEx url="assets/payment/course/ic_copy.svg" width={16} height={16} />
  </button>
)
