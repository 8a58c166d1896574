/*
 * Shows one of three explanations by bank and leads on from its button: Vietcombank to its own
 * site, BIDV to a page opened here, the rest to the form for Sacombank. Only BIDV's link is
 * carried through in this code. There the address on which the page stops is just a first hint;
 * the wallet's service is then asked, and where it can't be heard, the list of links decides.
 * `Section` and `LearnMore` also serve the Agribank page.
 */
import type { ReactNode } from 'react'
import { askPatiently } from '@/common/payment/ask-patiently'
import { InfoButton } from '@/common/ui/kit/info-button'
import { Icon } from '@/common/ui/media/icon'
import { parseAddress } from '@/platform/navigation/address'
import { isUnheard } from '../../base/client/open-answer'
import { openBankPage } from '../../base/kit/bank-page'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { Picture } from '../../base/kit/picture'
import { showAlert } from '../../base/kit/show-alert'
import { openAccountSite, openHelpArticle } from '../../base/kit/site-pages'
import { type Send, useRequest } from '../../base/kit/use-request'
import { openPage } from '../../base/wallet-pages'
import { banks } from '../bank-ids'
import { checkBankLink, isBankLinked, startBankLink } from '../link-api'
import { LinkFlow, linkedWith } from '../link-flow'
import { showGuide } from './show-guide'
import { openVietcombank } from './vietcombank-site'

interface DirectLinkPageProps {
  /**
   * Any id other than those of Vietcombank and BIDV gets the Sacombank texts and button, so a
   * further bank needs a branch in both the footer and the body.
   */
  bankId: number
}

/** Explains how a bank links accounts by itself, and leads to its pages. */
export default function DirectLinkPage({ bankId }: DirectLinkPageProps) {
  const { isLoading, send } = useRequest()
  const isVietcombank = bankId === banks.vietcombank
  return (
    <PageFrame
      title="Liên kết trực tiếp"
      isLoading={isLoading}
      actions={
        isVietcombank
          ? [
              <InfoButton
                key="guide"
                label="Hướng dẫn liên kết"
                size={24}
                className="mr-12 block"
                onTap={() => showGuide('vietcombank')}
              />,
            ]
          : []
      }
      footer={
        isVietcombank ? (
          <MainButton
            label="Đến trang Internet Banking của Vietcombank"
            onTap={() => void openVietcombank('link')}
          />
        ) : bankId === banks.bidv ? (
          <MainButton label="Chuyển sang BIDV" onTap={() => void linkBidv(send)} />
        ) : (
          <MainButton label="Tiếp tục" onTap={() => void openPage('link_sacombank')} />
        )
      }
    >
      {isVietcombank ? <Vietcombank /> : bankId === banks.bidv ? <Bidv /> : <Sacombank />}
    </PageFrame>
  )
}

/** The link is made on the bank's page, and counts once the wallet's service knows of it. */
async function linkBidv(send: Send): Promise<void> {
  const general = 'Đã có lỗi xảy ra. Vui lòng thử lại'
  const flow = new LinkFlow()
  const started = await send(() => startBankLink(banks.bidv))
  if (!started?.ok) return
  // A start can succeed without an address, and then there is no page to open.
  if (!started.value.url) return showAlert({ message: general })
  // The path and the status must both be there. The status is looked for after a `?` or `&`, so
  // `/Business/Account/Bank?id=1&status=fail` stops the page and the path alone does not.
  const end = await openBankPage({
    title: 'Liên kết',
    url: started.value.url,
    stopAt: '^[^?#]*/Business/Account/Bank[^#]*[?&]status=(success|fail)',
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  // Who closes the page may have confirmed before.
  const hasLeft = end === undefined
  // Only a page that ran to its end can report a failure. An address that can't be parsed has no
  // status and counts as one too.
  if (!hasLeft && parseAddress(end)?.searchParams.get('status') !== 'success')
    return showAlert({ message: 'Thêm liên kết mới không thành công' })

  const check = () => checkBankLink(banks.bidv)
  // After a reported success, a refusal may only mean that the service hasn't heard from the bank
  // yet, so it is worth asking again. After a closed page a refusal is taken as it is, since most
  // likely nothing was confirmed.
  const mayBeEarly = (answer: Awaited<ReturnType<typeof check>>) =>
    !hasLeft && !answer.ok && answer.failure.kind === 'refused'
  // Once the user has left, all failures are marked as told, so a refusal ends at the return below
  // without a message from here.
  const checked = await send(() => askPatiently(check, mayBeEarly), {
    isTold: (failure) => hasLeft || isUnheard(failure),
  })
  if (checked?.ok) return flow.added()
  if (!checked || !isUnheard(checked.failure)) return
  // Reached only when the check went unheard. A user who closed the page and has no link sees
  // nothing; one whose page reported success is shown a result whatever the lookup says.
  const isLinked = await isBankLinked(banks.bidv)
  if (isLinked || !hasLeft) await flow.endByLookup(isLinked, linkedWith('BIDV'))
}

const Vietcombank = () => (
  <>
    <Section title="Liên kết Tài khoản ngân hàng Vietcombank tại quầy">
      <p>Cung cấp số điện thoại mở ví Tirsel để giao dịch viên hỗ trợ bạn</p>
    </Section>
    <Section title="Liên kết bằng Vietcombank Internet Banking">
      <p>Chuyển sang Vietcombank Internet Banking để thực hiện liên kết</p>
      <p className="mt-24 font-bold">Lưu ý:</p>
      <p className="mt-8">
        Số điện thoại đăng ký SMS Banking phải trùng với số điện thoại đăng ký tài khoản ví Tirsel
      </p>
      <LearnMore path="/ho-tro/lien-ket-vietcombank" />
    </Section>
  </>
)

/**
 * The first card's text stands in braces as a string because its `\n` must survive; plain JSX text
 * would fold the line break into a space. Only the second card can be tapped.
 */
const Bidv = () => (
  <div className="flex flex-col gap-12 p-16">
    <Logo name="bidv" />
    <Card title="Liên kết bằng BIDV Smart Banking">
      {
        'Bạn sẽ được chuyển đến trang Smart Banking của BIDV.\nLưu ý : Số điện thoại lựa chọn phải trùng với số điện thoại đăng ký ví Tirsel'
      }
    </Card>
    <Card title="Cập nhật thông tin chủ tài khoản Tirsel" onTap={() => void openAccountSite()}>
      Để thực hiện việc liên kết với tài khoản ngân hàng BIDV, quý khách cần cập nhật chính xác thông tin cá
      nhân
    </Card>
  </div>
)

const Sacombank = () => (
  <div className="flex flex-col gap-12 p-16">
    <Logo name="sacombank" />
    <Card title="Liên kết thẻ ATM">Liên kết với ví Tirsel sử dụng số thẻ ATM ngân hàng Sacombank</Card>
    <Card title="Liên kết tài khoản ngân hàng">
      Liên kết với ví Tirsel bằng số tài khoản ngân hàng Sacombank
    </Card>
  </div>
)

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="border-surface border-t-8 px-16 py-24 text-14 leading-21 text-ink/50">
    <h2 className="mb-10 text-16 font-bold text-ink">{title}</h2>
    {children}
  </section>
)

/**
 * `path` is the path of a help article, without a host; `openHelpArticle` takes it from there.
 */
export const LearnMore = ({ path }: { path: string }) => (
  <button
    type="button"
    onClick={() => void openHelpArticle(path)}
    className="mt-12 py-12 text-12 font-medium text-wallet"
  >
    Tìm hiểu thêm
  </button>
)

/**
 * The name serves as file name and, in capitals, as the text for screen readers: 'bidv' gives
 * `assets/images/bidv.png` and 'BIDV'.
 */
const Logo = ({ name }: { name: string }) => (
  <Picture
    url={`assets/images/${name}.png`}
    alt={name.toUpperCase()}
    width={140}
    height={40}
    className="my-8"
  />
)

interface CardProps {
  title: string
  /**
   * Decides whether the card is a button with an arrow or plain text.
   */
  onTap?: () => void
  children: ReactNode
}

function Card({ title, onTap, children }: CardProps) {
  const look = 'flex w-full items-center gap-12 rounded-8 p-16 text-left shadow-[0_1px_6px_rgb(0_0_0/12%)]'
  // Built once for both forms of the card, so they can't drift apart. `whitespace-pre-line` makes
  // a `\n` in the text start a new line, and the down arrow is turned to point right.
  const content = (
    <>
      <span className="grow">
        <b className="block text-14 font-bold">{title}</b>
        <span className="mt-6 block text-13 leading-20 whitespace-pre-line text-ink/50">{children}</span>
      </span>
      {onTap && <Icon name="chevronDown" className="size-20 -rotate-90 text-faint" />}
    </>
  )
  // Without an action it must not be a button, or keyboard and screen reader users would meet a
  // control that does nothing.
  if (!onTap) return <div className={look}>{content}</div>
  return (
    <button type="button" onClick={onTap} className={look}>
      {content}
    </button>
  )
}
