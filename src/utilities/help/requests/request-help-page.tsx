/*
 * Lets a linked buyer write to the help centre, with an order and an article as the optional
 * subject. The page first passes the buyer through a gate, then mounts the form, which holds
 * contact, text and photo addresses in its own state. Sending checks the form, logs the attempt,
 * posts the request and lets `tellOutcome` decide whether to leave. Photos are already stored by
 * then, so the request carries just their addresses.
 */
import { type ReactNode, useRef, useState } from 'react'
import { finalUser } from '@/common/session/final-user'
import { LoginPage } from '@/common/session/login-page'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField } from '@/common/ui/input/text-field'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../base/check-form'
import type { HelpOrder } from '../../base/help/support-row'
import { openPage, replacePage } from '../../base/utility-pages'
import { contactFields, FormTextField, type FormTexts } from '../form-text-field'
import type { Article } from '../help-api'
import { tellOutcome } from '../tell-outcome'
import { sendHelpRequest } from './help-requests-api'
import { PhotoTiles } from './photo-tiles'

/** What a request is about, as far as the buyer comes from there. */
export interface RequestSubject {
  order?: HelpOrder | undefined
  article?: Article | undefined
}

/** Asks the help centre for help. */
export default function RequestHelpPage(subject: RequestSubject) {
  return (
    <BannerPage title="Tạo yêu cầu trợ giúp" isLeftTitle leading={<BackButton />}>
      <LinkedBuyer>
        <RequestForm {...subject} />
      </LinkedBuyer>
    </BannerPage>
  )
}

/**
 * 'Linked' shows the form and 'Empty' a spinner; any other status gets the login page, with one
 * text for logging in and one for verifying the phone number. As the form mounts only behind this
 * gate, it reads the buyer's profile once the buyer is linked.
 */
function LinkedBuyer({ children }: { children: ReactNode }) {
  const { userStatus } = useTirselUser()
  if (userStatus === 'Linked') return children
  if (userStatus === 'Empty') return <CentredSpinner />
  return (
    <LoginPage
      loginContent={
        <Gate title="Đăng nhập để tiếp tục" content="Bạn cần đăng nhập để gửi yêu cầu trợ giúp" />
      }
      verifyContent={
        <Gate
          title="Xác thực số điện thoại để tiếp tục"
          content="Bạn cần Xác thực số điện thoại để gởi yêu cầu trợ giúp"
        />
      }
    />
  )
}

const Gate = ({ title, content }: { title: string; content: string }) => (
  <>
    <ImageEx url="assets/faq/faq_bg_need_login.png" className="mb-18 h-160" />
    <h2 className="mb-16 font-bold text-20 text-ink">{title}</h2>
    <p className="mb-16 text-14 text-body">{content}</p>
  </>
)

function RequestForm({ order, article }: RequestSubject) {
  const route = useRoute()
  const form = useRef<HTMLFormElement>(null)
  // The function itself is passed, so React calls it for the first render alone. A later change of
  // the profile doesn't overwrite what the buyer has typed.
  const [contact, setContact] = useState(contactOfBuyer)
  const [content, setContent] = useState('')
  const [images, setImages] = useState<readonly string[]>([])
  const [isUploading, setIsUploading] = useState(false)

  // The check comes first: a form with errors is neither logged nor sent. The event goes out
  // before the answer is known, so it counts attempts, including those that fail.
  const send = useOneAtATime(async () => {
    if (!checkForm(form.current)) return
    hideKeyboard()
    logRequest({ order, article }, content, images)
    // The names cross over here: `reservationId` takes the order's `serviceId`, while `serviceId`
    // takes the article's id. An order with serviceId 'S1' and categoryId '' and an article with
    // id 7 give reservationId 'S1', serviceId '7' and category 'all'. The `||` matters, as `??`
    // would let the empty category through.
    const request = sendHelpRequest({
      contact,
      content,
      images,
      category: order?.categoryId || 'all',
      reservationId: order?.serviceId ?? '',
      serviceId: String(article?.id ?? ''),
    })
    // `leave` runs after the buyer has closed the dialog of success. By then this page may be
    // gone, so it is replaced only if its route is still open; otherwise the list would push
    // itself on a buyer who went elsewhere. `showRequests` opens the list without replacing the
    // form, so the text is kept for another try.
    await tellOutcome(await withSpinner(request), {
      showRequests: () => void openPage('helpRequests'),
      leave: () => rootNavigator.isOpen(route) && void replacePage('helpRequests', {}, { old: route }),
    })
  })

  // The form turns off the browser's own checks, as `checkForm` does that work, and its submit
  // event is stopped so that Enter doesn't reload the page. During an upload the send button has
  // no `onTap`, or a request could go out without the photo still on its way.
  return (
    <div className="flex size-full flex-col">
      <Scroller className="min-h-0 grow p-16 text-14">
        <p className="mb-16 text-body leading-18">
          Bạn vui lòng cho chúng tôi biết vấn đề bạn cần trợ giúp để chúng tôi hỗ trợ tốt nhất.
        </p>
        {order?.paymentId && (
          <dl className="mb-16 grid grid-cols-[auto_1fr] gap-8 rounded-8 bg-white p-16 [&_dd]:truncate [&_dd]:text-right [&_dd]:font-bold">
            <dt>Mã giao dịch: </dt>
            <dd>{order.paymentId}</dd>
            <dt>Dịch vụ: </dt>
            <dd>{order.categoryName}</dd>
          </dl>
        )}
        <form ref={form} noValidate onSubmit={(event) => event.preventDefault()}>
          <div className="mb-16 flex flex-col gap-12 rounded-8 bg-white p-16">
            {contactFields.map((field) => (
              <FormTextField key={field.name} field={field} texts={contact} onChange={setContact} />
            ))}
          </div>
          <div className="rounded-8 bg-white p-16">
            <p className="mb-8 flex justify-between gap-8">
              Nhập nội dung yêu cầu(*):
              <span className={content.length > longest ? 'text-brand' : 'text-muted'}>
                {content.length}/{longest}
              </span>
            </p>
            <TextField
              aria-label="Nội dung yêu cầu"
              rows={6}
              value={content}
              onChange={setContent}
              validate={contentError}
            />
            <p className="mt-16 mb-8">Đính kèm ảnh (nếu có)</p>
            <PhotoTiles photos={images} onChange={setImages} {...{ isUploading, setIsUploading }} />
          </div>
        </form>
      </Scroller>
      <BottomButton label="Gửi Ngay" onTap={isUploading ? undefined : () => send()} />
    </div>
  )
}

/**
 * A buyer without a wallet or profile starts with three empty fields. The keys are sent as they
 * stand, since `sendHelpRequest` spreads them into the body, so renaming one changes the request.
 */
function contactOfBuyer(): FormTexts {
  const { displayName = '', phoneNumber = '', email = '' } = finalUser.state.user.wallet?.profile ?? {}
  return { contactName: displayName, contactPhoneNumber: phoneNumber, contactEmail: email }
}

/**
 * Typing isn't cut off here: the counter changes colour and the check refuses the text. 400
 * passes, 401 doesn't.
 */
const longest = 400

/**
 * Answers the text of the error, or undefined when the content will do.
 */
function contentError(text: string): string | undefined {
  if (text === '') return 'Nội dung yêu cầu không hợp lệ'
  return text.length > longest ? `Số ký tự vượt quá ${longest}` : undefined
}

/**
 * A missing category is logged as 'none', though the request itself says 'all'. Photos are
 * numbered from one: two of them become `content_1` and `content_2`, beside the text in `content`.
 */
function logRequest({ order, article }: RequestSubject, content: string, images: readonly string[]): void {
  logEvent('digital_request_submit', {
    orderid: order?.orderId ?? 'none',
    block: 'none',
    id: String(article?.id ?? ''),
    content,
    category: order?.categoryId || 'none',
    ...(article?.title && { title: article.title }),
    ...Object.fromEntries(images.map((image, place) => [`content_${place + 1}`, image])),
  })
}
