/** A page of a guide. Texts hold **bold** words, and begin with "• " where they are points of a list. */
export interface GuidePage {
  /**
   * GuideSheet uses the title as the React key of the page, so no two pages of one guide may share
   * a title.
   */
  title: string
  /**
   * May be empty, as on the form pages, where a drawing and a picture carry the whole page. The
   * order here is the reading order.
   */
  texts: readonly string[]
  /** Its name among the wallet's pictures. */
  picture?: string
  /**
   * Optional, so most pages leave it out. GuideSheet spreads the page into the props of
   * GuidePageView, where a missing value arrives as undefined.
   */
  isPictureFirst?: boolean
  /** Drawings that stand in place of texts. */
  drawing?: 'internationalCards' | 'napasCards' | 'internationalForm' | 'napasForm'
}

/**
 * The shape that each entry of guides is checked against. The sheet reads the pages, contact and
 * picture order from it, while bankName and flow also go into the events.
 */
interface GuideContent {
  /** As the events name it. */
  bankName: string
  /**
   * More than a label for events: showGuide gives the sheet a share of 0.75 for 'NHLK' and 0.65
   * for the others. GuideSheet also numbers the result page by it. For 'NHLK' that is the count of
   * pages plus one, so Sacombank with three pages gets step 4. The others get a fixed 3, because
   * their first page lists the supported cards and is no numbered step.
   */
  flow: 'CBS' | 'Napas' | 'NHLK'
  /**
   * Shown in this order. The page about the result isn't listed here, since GuideSheet adds it
   * after the last one. For 'NHLK' each page must be one step, or the number of the result page no
   * longer follows on from the titles.
   */
  pages: readonly GuidePage[]
  /** Whom to call when the link fails. */
  contact?: string
  /**
   * Handed to ResultPageView as its isPictureFirst. It is set apart from the pages because that
   * page isn't among them, and the guides that set it put the picture first on their own pages
   * too.
   */
  isResultPictureFirst?: boolean
}

/**
 * Taken from the keys of guides, so a new entry there becomes a valid name without a change here.
 */
export type GuideName = keyof typeof guides

/** The guide for ATM cards is told by the name of the card's bank. */
export type Guide = GuideName | { guide: 'napas'; bankName: string }

/**
 * Has no picture of its own: internationalCard adds one to a copy, which lets Visa and Mastercard
 * share these texts with different pictures.
 */
const cardCode: GuidePage = {
  title: 'Bước 2: Nhập mã xác thực (OTP)',
  texts: [
    '• Anh/Chị lấy mã từ các phương thức xác thực đã đăng ký với ngân hàng. (VD: SMS, email, eToken từ ứng dụng,...).',
    '• Nhập đúng mã OTP và chọn Gửi/Submit để liên kết.',
  ],
}

/**
 * Shared by JCB and the Napas guide. Each spreads it into a new page with its own picture, so a
 * change to the wording shows in both.
 */
const shortCardCode: GuidePage = {
  title: 'Bước 2: Nhập mã xác thực (OTP)',
  texts: [
    '• Mã xác thực (OTP) được gửi về phương thức xác thực bạn đã đăng kí với ngân hàng (SMS, Email, Soft Token,eToken,...).',
    '• Vui lòng kiểm tra OTP và nhập vào ô.',
  ],
}

/**
 * Builds the three pages of an international card. The prefix in picture names two pictures:
 * 'visa' gives 'visa-card' and 'visa-code'. The cards argument is used as it is for the first
 * page. The code page is copied before its picture is set, because the same object serves more
 * than one card.
 */
const internationalCard = (bankName: string, picture: string, cards: string, code: GuidePage) =>
  ({
    bankName,
    flow: 'CBS',
    pages: [
      {
        title: 'Loại thẻ hỗ trợ',
        drawing: 'internationalCards',
        picture: cards,
        texts: [
          'Thẻ VISA / Master Card / JCB được ngân hàng Việt Nam phát hành.',
          '**Xác thực và liên kết thẻ**',
          '• Để liên kết thành công, số dư/hạn mức trong thẻ cần ít nhất 10.000đ để thực hiện giao dịch xác thực.',
          '• Số tiền 10.000đ này sẽ được hoàn về thẻ sau khi liên kết',
        ],
      },
      {
        title: 'Bước 1: Nhập thông tin thẻ',
        drawing: 'internationalForm',
        picture: `${picture}-card`,
        texts: [],
      },
      { ...code, picture: `${picture}-code` },
    ],
  }) satisfies GuideContent

/**
 * Texts for banks whose code has a known length: bankCode(8) reads "gồm 8 kí tự số". Neither line
 * begins with "• ", so they are paragraphs and not points.
 */
const bankCode = (digits: number) => [
  `Mã xác thực (OTP) gồm ${digits} kí tự số được gửi đến số điện thoại của bạn.`,
  'Vui lòng kiểm tra mã OTP và nhập vào ô.',
]
/**
 * Closes the first step for banks whose texts explain only the number of the card or account, and
 * leaves the other fields to the form.
 */
const others = 'Nhập các thông tin chủ thẻ còn lại theo yêu cầu.'
/**
 * For Sacombank and Vietinbank, whose first step asks for details of the holder that may already
 * be known.
 */
const prefilled = '(Một số thông tin sẽ được điền sẵn nếu bạn đã chứng thực tài khoản Tirsel)'
/**
 * Gives no length for the code, unlike bankCode, and names the ways it may arrive instead.
 * Sacombank and TPBank use it.
 */
const codeByChoice =
  'Mã xác thực (OTP) được gửi về phương thức xác thực bạn đã đăng kí với ngân hàng (SMS/Token/mSign).'
/**
 * Begins with a space so that it can follow another sentence directly, and marks the hotline as
 * bold. The bank is passed separately from bankName because the two may differ: Vietcombank is
 * 'VCB' in events but is written out here for the reader.
 */
const contact = (details: string, bank: string, hotline: string) =>
  ` Quý khách vui lòng kiểm tra và nhập lại nếu sai thông tin ${details} hoặc liên hệ với ${bank} qua hotline **${hotline}** để được hỗ trợ thêm.`
/**
 * The details to check again, put into contact after "thông tin". This one mentions the CVV, the
 * one below the account number.
 */
const card = '(số thẻ, CVV,...)'
const account = '(số thẻ, số tài khoản,...)'

/**
 * One object used by both the Vietcombank and the VPBank guide, so an edit for one bank changes
 * the other as well. Spread it into a new page if they need to differ.
 */
const vietcombankCode: GuidePage = {
  title: 'Bước 2: Nhập mã xác thực (OTP)',
  picture: 'link-code',
  isPictureFirst: true,
  texts: bankCode(6),
}

/**
 * Checked with satisfies rather than annotated as a Record, which would widen the keys to string:
 * GuideName would then accept any name, and contentOf could look up a guide that isn't there.
 */
export const guides = {
  visa: internationalCard('Visa', 'visa', 'cards-a', cardCode),
  mastercard: internationalCard('Master', 'master', 'cards-b', cardCode),
  jcb: internationalCard('JCB', 'jcb', 'cards-b', shortCardCode),
  napas: {
    bankName: '',
    flow: 'Napas',
    pages: [
      {
        title: 'Loại thẻ hỗ trợ',
        drawing: 'napasCards',
        texts: [
          'Thẻ liên kết thông qua Napas là thẻ ATM nội địa (đầu số thẻ 9704) của hơn 40 ngân hàng tại Việt Nam.',
          '**Xác thực và liên kết thẻ**',
          'Để xác thực thẻ thành công, 10.000đ trong thẻ ngân hàng của bạn sẽ được TẠM trừ. Số tiền này sẽ được hoàn lại trong chậm nhất 5 - 7 ngày làm việc.',
        ],
      },
      { title: 'Bước 1: Nhập thông tin thẻ', drawing: 'napasForm', picture: 'napas-card', texts: [] },
      { ...shortCardCode, picture: 'napas-code' },
    ],
  },
  mbBank: {
    bankName: 'MBBank',
    flow: 'NHLK',
    contact: contact(card, 'MBBank', '1900 5454 26'),
    pages: [
      {
        title: 'Bước 1: Nhập thông tin thẻ',
        picture: 'mbbank-1',
        texts: [
          'Nhập thông tin **số thẻ hoặc số tài khoản:**',
          '• **Số thẻ** là dãy 16 số in trên mặt trước thẻ ATM, bắt đầu bằng **970422**',
          '• **Số tài khoản:** dùng số tài khoản là **dãy số từ 4 - 13 kí tự** (quý khách có thể tra cứu tại ứng dụng MB Bank)',
          others,
        ],
      },
      { title: 'Bước 2: Nhập mã xác thực (OTP)', picture: 'mbbank-2', texts: bankCode(8) },
    ],
  },
  bidv: {
    bankName: 'BIDV',
    flow: 'NHLK',
    contact: contact(account, 'BIDV', '1900 9247'),
    pages: [
      {
        title: 'Bước 1: Nhập thông tin thẻ',
        picture: 'bidv-1',
        texts: [
          'Nhập thông tin **số thẻ hoặc số tài khoản:**',
          '• **Số thẻ** là dãy 16 (hoặc 19) số in trên mặt trước thẻ ATM, bắt đầu bằng **9704 18**',
          '• **Số tài khoản**: dùng số tài khoản **14 số** (quý khách có thể tra cứu tại ứng dụng BIDV)',
          others,
        ],
      },
      { title: 'Bước 2: Nhập mã xác thực (OTP)', picture: 'link-code', texts: bankCode(6) },
    ],
  },
  sacombank: {
    bankName: 'Sacombank',
    flow: 'NHLK',
    contact: contact(card, 'Sacombank', '1900 5555 88'),
    pages: [
      {
        title: 'Bước 1: Nhập thông tin chủ thẻ',
        picture: 'sacombank-1',
        texts: [
          'Nhập thông tin chủ thẻ **(họ tên, số giấy tờ tùy thân)** theo thông tin bạn đã đăng kí với ngân hàng.',
          prefilled,
        ],
      },
      {
        title: 'Bước 2: Điền thông tin thẻ',
        picture: 'sacombank-2',
        texts: [
          'Nhập thông tin thẻ **(số thẻ, CVV)** của thẻ quý khách muốn liên kết.',
          '• Số thẻ là dãy số in trên mặt trước thẻ, bắt đầu bằng **9704 03**',
          '• CVV là dãy gồm 3 số in trên mặt sau của thẻ',
        ],
      },
      {
        title: 'Bước 3: Nhập mã xác thực (OTP)',
        picture: 'sacombank-3',
        texts: [codeByChoice, 'Vui lòng kiểm tra mã OTP và nhập vào ô.'],
      },
    ],
  },
  vietinbank: {
    bankName: 'Vietinbank',
    flow: 'NHLK',
    contact: contact(card, 'Vietinbank', '1900 5588 68'),
    pages: [
      {
        title: 'Bước 1: Nhập thông tin chủ thẻ',
        picture: 'vietinbank-1',
        texts: [
          'Nhập thông tin thẻ **(số thẻ, họ tên chủ thẻ, ngày phát hành, số giấy tờ tùy thân)** theo thông tin bạn đã đăng kí với ngân hàng.',
          prefilled,
        ],
      },
      { title: 'Bước 2: Nhập mã xác thực (OTP)', picture: 'vietinbank-2', texts: bankCode(6) },
    ],
  },
  tpBank: {
    bankName: 'TPBank',
    flow: 'NHLK',
    contact: contact(card, 'TPBank', '1900 5858 85'),
    pages: [
      {
        title: 'Bước 1: Nhập thông tin thẻ',
        picture: 'tpbank-1',
        texts: [
          'Nhập thông tin **số thẻ hoặc số tài khoản:**',
          '• **Số thẻ** là dãy 16 số in trên mặt trước thẻ ATM, bắt đầu bằng **970423**',
          '• **Số tài khoản:** dùng số tài khoản **11 số** (quý khách có thể tra cứu tại ứng dụng TPBank Mobile)',
          others,
        ],
      },
      {
        title: 'Bước 2: Đăng nhập eBank',
        picture: 'tpbank-2',
        texts: [
          'Đăng nhập vào eBank TPBank với:',
          '• Tài khoản đăng nhập',
          '• Mật khẩu đăng nhập',
          'Các thông tin này có thể tìm kiếm từ ứng dụng TPBank Mobile, SMS hoặc Email gửi từ ngân hàng',
        ],
      },
      {
        title: 'Bước 3: Nhập mã xác thực (OTP)',
        picture: 'tpbank-3',
        texts: [
          codeByChoice,
          'Đối với eToken: truy cập TPBank Mobile >> chọn eToken+ >> nhập mã PIN >> chọn lấy mã OTP (cơ bản) >> mã phát sinh (6 số) chính là mã OTP',
          'Vui lòng kiểm tra mã OTP và nhập vào ô.',
        ],
      },
    ],
  },
  techcombank: {
    bankName: 'Techcombank',
    flow: 'NHLK',
    contact: contact(account, 'Techcombank', '1800 588 822'),
    isResultPictureFirst: true,
    pages: [
      {
        title: 'Bước 1: Nhập thông tin thẻ/tài khoản',
        picture: 'link-account',
        isPictureFirst: true,
        texts: [
          'Nhập thông tin **số thẻ HOẶC số tài khoản:**',
          '• **Số thẻ:** là dãy 16 số in trên mặt trước thẻ ATM, bắt đầu bằng **9704 07**',
          '• **Số tài khoản:** dùng số tài khoản (quý khách có thể tra cứu tại ứng dụng Techcombank Mobile)',
          others,
        ],
      },
      {
        title: 'Bước 2: Xác thực thao tác liên kết',
        picture: 'link-code',
        isPictureFirst: true,
        texts: [
          '• **Liên kết thẻ:** Mã xác thực (OTP) gồm 6 kí tự được gửi đến số điện thoại của bạn. Vui lòng kiểm tra mã OTP và nhập vào ô.',
          '• **Liên kết tài khoản:** Bạn sẽ nhận được thông báo xác thực yêu cầu liên kết trên ứng dụng ngân hàng Techcombank. Vui lòng kiểm tra và thực hiện xác thực.',
        ],
      },
    ],
  },
  vietcombank: {
    bankName: 'VCB',
    flow: 'NHLK',
    contact: contact(account, 'Vietcombank', '1900 5454 13'),
    isResultPictureFirst: true,
    pages: [
      {
        title: 'Bước 1: Nhập thông tin tài khoản',
        picture: 'link-account',
        isPictureFirst: true,
        texts: [
          'Nhập thông tin **số tài khoản:**',
          '• **Số tài khoản:** dùng số tài khoản (quý khách có thể tra cứu tại ứng dụng VCB Digibank)',
          others,
        ],
      },
      vietcombankCode,
    ],
  },
  vpBank: {
    bankName: 'VBBank',
    flow: 'NHLK',
    contact: contact(account, 'VPBank', '1900 5454 15'),
    isResultPictureFirst: true,
    pages: [
      {
        title: 'Bước 1: Nhập thông tin thẻ/tài khoản',
        picture: 'link-account',
        isPictureFirst: true,
        texts: [
          'Nhập thông tin **số thẻ HOẶC số tài khoản:**',
          '• **Số thẻ:** là dãy 16 số in trên mặt trước thẻ ATM, bắt đầu bằng **9704 32** hoặc',
          '• **Số tài khoản:** dùng số tài khoản (quý khách có thể tra cứu tại ứng dụng VPBank Neo)',
          others,
        ],
      },
      vietcombankCode,
    ],
  },
} satisfies Record<string, GuideContent>

/**
 * A name returns the shared entry itself, so callers must not change it. The object form copies
 * the Napas entry and sets bankName last, which replaces the empty one: { guide: 'napas',
 * bankName: 'BIDV' } keeps the Napas pages and flow but is reported as BIDV. The plain name
 * 'napas' is allowed too and leaves the bank empty.
 */
export const contentOf = (guide: Guide): GuideContent =>
  typeof guide === 'string' ? guides[guide] : { ...guides.napas, bankName: guide.bankName }
