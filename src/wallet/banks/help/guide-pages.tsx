/*
 * Draws the pages of a linking guide: `GuidePageView` for a step made of title, texts and either a
 * picture or a drawing, and `ResultPageView` for the closing page with its two phones. Both sit in
 * the same scrolling `Page` and run texts through `bold`, which reads stars as marks for bold
 * type. The drawings are built from plain elements and pictures, and take no input. The component
 * holds no state: what is shown follows from the props alone.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Picture } from '../../base/kit/picture'
import { logoAddress } from '../../base/linked-banks/bank-texts'
import type { GuidePage } from './guides'

/** A step of a guide. */
export function GuidePageView({ title, texts, picture, isPictureFirst = false, drawing }: GuidePage) {
  // The two form drawings are handled apart from the two card drawings: they keep all texts below
  // them and show no strip of banks.
  const isForm = drawing === 'internationalForm' || drawing === 'napasForm'
  // Stands alone only on a page without a drawing. With one, `picture` is used inside the drawing,
  // and showing it here as well would double it.
  const image = picture && !drawing && (
    <Picture url={pictureOf(picture)} width={250} height={200} className="mx-auto" />
  )
  // For a card drawing the first text goes above it and the others below: of texts A, B and C, A
  // leads and B and C follow. In all other cases `lead` is undefined and the whole list comes
  // below. Each text is also its key, so the texts of one page must differ.
  const [lead, ...others] = drawing && !isForm ? texts : []
  return (
    <Page>
      {isPictureFirst && image}
      <h3 className="text-14 font-bold">{title}</h3>
      {lead && <p>{lead}</p>}
      {drawing === 'internationalCards' && (
        <>
          <Picture url={pictureOf(picture ?? '')} className="aspect-343/124 w-full" />
          <BankStrip banks={international} />
        </>
      )}
      {drawing === 'napasCards' && (
        <>
          <NapasCards />
          <BankStrip banks={napas} />
        </>
      )}
      {isForm && <CardForm picture={picture ?? ''} hasCode={drawing === 'internationalForm'} />}
      {(lead ? others : texts).map((text) => (
        <GuideText key={text}>{text}</GuideText>
      ))}
      {!isPictureFirst && image}
    </Page>
  )
}

interface ResultPageViewProps {
  /**
   * Printed in the heading, so it has to continue the count of the steps before it: 4 gives 'Bước
   * 4'.
   */
  step: number
  contact?: string | undefined
  isPictureFirst?: boolean | undefined
}

/** The last page of each guide: what the user sees in the end. */
export function ResultPageView({ step, contact = '', isPictureFirst = false }: ResultPageViewProps) {
  // Built once and placed either above the heading or below it, as `isPictureFirst` says.
  const phones = (
    <div className="flex justify-evenly">
      <PhoneScreen isLinked />
      <PhoneScreen isLinked={false} />
    </div>
  )
  return (
    <Page>
      {isPictureFirst && phones}
      <h3 className="text-14 font-bold">Bước {step}: Kết quả liên kết</h3>
      {!isPictureFirst && phones}
      <p>
        <b>•{'  '}</b>Trong trường hợp<b className="text-[#449460]"> liên kết thành công</b>, quý khách sẽ
        thấy thông tin của thẻ đã được liên kết.
      </p>
      <p>
        <b>•{'  '}</b>Trong trường hợp<b className="text-[#ee2624]"> liên kết không thành công,</b> sẽ có
        thông báo lỗi tương ứng.{bold(contact)}
      </p>
    </Page>
  )
}

/**
 * Takes the full height and scrolls by itself, so a long step stays readable on a small screen.
 */
const Page = ({ children }: { children: ReactNode }) => (
  <div className="flex h-full flex-col gap-10 overflow-y-auto px-16 pt-16 text-12 leading-18">{children}</div>
)

/**
 * A text that begins with '• ' loses these two characters and gets the dot in a column of its own,
 * so that wrapped lines align with the text and not with the dot. The rest is split at the stars:
 * 'Chọn **Thẻ** này' gives 'Chọn ', 'Thẻ' and ' này', and the piece at place 1 is bold. A text
 * that starts with stars works too, as its first piece is then empty.
 */
const GuideText = ({ children }: { children: string }) =>
  children.startsWith('• ') ? (
    <p className="flex gap-6 pl-5">
      <span>•</span>
      <span>{bold(children.slice(2))}</span>
    </p>
  ) : (
    <p>{bold(children)}</p>
  )

/** Every second piece between the stars is bold. */
const bold = (text: string): ReactNode[] =>
  text.split('**').map((piece, place) => (place % 2 ? <b key={piece}>{piece}</b> : piece))

/**
 * Guides give the bare name, without folder or ending: 'napas' becomes `assets/guides/napas.png`.
 */
const pictureOf = (name: string) => `assets/guides/${name}.png`

/** What a phone shows when the link was made, or not. */
const PhoneScreen = ({ isLinked }: { isLinked: boolean }) => (
  <div className="flex h-210 w-100 flex-col items-center rounded-12 border border-faint px-4 pt-4 pb-9">
    <span className="h-8 w-27 rounded-full border border-faint" />
    <span className="mt-30 mb-10">
      <StatusIcon status={isLinked ? 'success' : 'error'} size={24} />
    </span>
    <b className="mb-8 text-8 leading-12">{isLinked ? 'Liên kết thành công' : 'Liên kết thất bại'}</b>
    <span className="flex w-full flex-col items-center gap-2">
      {['w-68', 'w-68', 'w-60', 'w-52'].map((width, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
        <span key={place} className={`h-3 bg-line ${width}`} />
      ))}
    </span>
    <span className="mt-auto h-16 w-84 rounded-4 bg-line" />
  </div>
)

/** Some of the banks that take part. */
const BankStrip = ({ banks }: { banks: readonly string[] }) => (
  <ul className="flex shrink-0 gap-4 overflow-x-auto py-6 [scrollbar-width:none]">
    {banks.map((bank, place) => (
      <li
        key={bank}
        className="relative size-24 shrink-0 overflow-hidden rounded-3 border border-line text-10 text-white"
      >
        <Picture url={logoAddress(`/Contents/Imgs/Bank/${bank}.png`)} className="size-full" />
        {place === banks.length - 1 && (
          <span className="absolute inset-0 grid place-items-center bg-ink/50">+32</span>
        )}
      </li>
    ))}
  </ul>
)

/**
 * These are file names of logos, not names to display, so their mixed spelling has to stay. Their
 * order is the order on the strip, and the last logo lies under the '+32', a fixed text that
 * doesn't follow the length of the list. Names also serve as keys, so none may appear twice in a
 * list.
 */
const international = [
  ...['Techcombank', 'Vietcombank', 'TPBank', 'VIBBank', 'VPBank', 'Sacombank', 'Vietinbank'],
  ...['ACB', 'Agribank', 'BIDV', 'MBbank', 'hsbc', 'citibank'],
]
/**
 * The same rules hold here; 'eximbank' is the one under the count.
 */
const napas = [
  ...['MBbank', 'Techcombank', 'ACB', 'msbbank', 'VPBank', 'VietCapitalBank'],
  ...['TPBank', 'VIBBank', 'ocbbank', 'NamABank', 'eximbank'],
]

/**
 * Three layers look like a stack of cards: each later one is wider, starts lower and is stronger
 * in colour. They overlap in the order written, so the front card with the logo must come last.
 */
const NapasCards = () => (
  <div className="relative h-103 shrink-0">
    <span className="absolute inset-x-16 top-0 bottom-0 rounded-t-12 bg-[#5272ff]/10" />
    <span className="absolute inset-x-8 top-16 bottom-0 rounded-t-12 bg-[#5272ff]/30" />
    <span className="absolute inset-x-0 top-32 bottom-0 flex items-center justify-end rounded-t-12 bg-[#5272ff] px-16">
      <Picture url={pictureOf('napas')} alt="Napas" width={70} height={40} />
    </span>
  </div>
)

/** The form in which the card is typed, in small. */
const CardForm = ({ picture, hasCode }: { picture: string; hasCode: boolean }) => {
  // Its place depends on the kind of card: with a security code it comes last, after the row of
  // date and CVV; without one it stands between number and date. The drawing is hidden from screen
  // readers, since its fields only look like fields.
  const holder = <Drawn label="Họ và tên" hint="Nhập họ và tên" />
  return (
    <div aria-hidden="true" className="mx-auto flex w-220 flex-col gap-6 rounded-4 border border-line p-12">
      <Picture url={pictureOf(picture)} width={196} height={111} />
      <Drawn label="Số thẻ" hint="Nhập số ở mặt trước thẻ" />
      {!hasCode && holder}
      <div className="flex gap-2">
        <Drawn label="Ngày hết hạn" hint="MM/YY" />
        {hasCode && <Drawn label="CVV" hint="Nhập mã bảo mật" />}
      </div>
      {hasCode && holder}
    </div>
  )
}

/**
 * `grow basis-0` gives fields in one row equal widths whatever their texts, so date and CVV share
 * the row in halves, and a date alone fills it.
 */
const Drawn = ({ label, hint }: { label: string; hint: string }) => (
  <span className="flex grow basis-0 flex-col gap-3 text-7 leading-10">
    {label}
    <span className="flex h-27 items-center rounded-4 border border-line px-6 text-muted">{hint}</span>
  </span>
)
