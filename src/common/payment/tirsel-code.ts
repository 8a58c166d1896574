import { setting } from '@/platform/settings/setting'

const supportEmail = setting('wallet.supportEmail', 'hotro@tirsel.example')

/**
 * What the buyer reads about a card payment. The e-wallet passes on the gateway's own code: a number for international
 * cards, a name for domestic ones. Empty for a code that neither gateway has.
 */
export function getTirselMessage(code: string | undefined): string {
  return texts.get(code ?? '') ?? ''
}

// Codes that share a text stand together.
const internationalCards = [
  [
    '101',
    `Thiếu thông tin trong quá trình thực hiện thanh toán. Vui lòng thực hiện lại hoặc liên hệ hộp thư ${supportEmail} để được hỗ trợ.`,
  ],
  [
    '102',
    `Giao dịch bị từ chối do thông tin thanh toán chưa hợp lệ. Vui lòng kiểm tra lại hoặc liên hệ hộp thư ${supportEmail} để được hỗ trợ.`,
  ],
  [
    '104 110 235 238 239 241 242 243 246 247 254 256',
    `Vui lòng thực hiện giao dịch mới hoặc liên hệ hộp thư ${supportEmail} để được hỗ trợ.`,
  ],
  ['150 151', 'Hệ thống đang cật lực xử lý lượng giao dịch tăng cao, Bạn vui lòng thử lại sau 5 phút.'],
  ['200', 'Thông tin địa chỉ thẻ không đúng. Vui lòng liên hệ với ngân hàng phát hành thẻ để được hỗ trợ!'],
  ['201', 'Ngân hàng phát hành thẻ từ chối giao dịch. Vui lòng thực hiện giao dịch mới.'],
  ['202', 'Thẻ của bạn đã hết hạn.Vui lòng sử dụng thẻ hoặc hình thức thanh toán khác.'],
  [
    '203',
    'Giao dịch bị từ chối bởi ngân hàng phát hành thẻ. Vui lòng thực hiện giao dịch mới sau 30 phút hoặc sử dụng thẻ khác để thanh toán.',
  ],
  ['204', 'Số dư không đủ thanh toán, vui lòng kiểm tra lại.'],
  ['205', 'Thẻ hoặc tài khoản đang tạm khóa. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.'],
  ['207', 'Ngân hàng phát hành thẻ không tồn tại. Vui lòng kiểm tra lại và thực hiện giao dịch mới.'],
  [
    '208',
    'Thẻ chưa kích hoạt hoặc chưa đăng ký thanh toán trực tuyến. Vui lòng liên hệ ngân hàng phát hành để được hỗ trợ.',
  ],
  ['209 211', 'Mã CVN không hợp lệ. Vui lòng kiểm tra và thực hiện lại giao dịch.'],
  ['210', 'Thẻ vượt hạn mức tín dụng. Vui lòng sử dụng thẻ hoặc hình thức thanh toán khác.'],
  [
    '221 230',
    'Giao dịch bị từ chối bởi ngân hàng phát hành thẻ. Vui lòng thực hiện giao dịch mới hoặc liên hệ ngân hàng để được hỗ trợ.',
  ],
  ['231', 'Thông tin thẻ không hợp lệ. Vui lòng kiểm tra và thực hiện lại giao dịch.'],
  [
    '232',
    'Loại thẻ không hợp lệ. Vui lòng kiểm tra lại hoặc liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  ['233 234 236 250', 'Vui lòng thực hiện giao dịch mới hoặc sử dụng hình thức thanh toán khác.'],
  [
    '240',
    'Loại thẻ không tương thích với thông tin thẻ đã nhập. Vui lòng thực hiện giao dịch mới hoặc sử dụng hình thức thanh toán khác.',
  ],
  [
    '476',
    'Không xác thực được chủ thẻ, vui lòng thực hiện giao dịch mới hoặc liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  ['480', 'Chúng tôi sẽ cố gắng kiểm tra và hoàn tất giao dịch sớm nhất có thể.'],
  [
    '481',
    'Không thể xác thực giao dịch, tiền thanh toán sẽ được hoàn về tài khoản của bạn từ 1-7 ngày làm việc.',
  ],
] as const

const domesticCards = [
  ['LOCKED_CARD', 'Thẻ đang tạm khóa. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.'],
  ['INVALID_CARDINFO', 'Thông tin thẻ không hợp lệ. Vui lòng kiểm tra lại.'],
  ['EXPIRED_CARD', 'Thẻ hết hạn. Vui lòng kiểm tra lại.'],
  ['TIMED_OUT BANK_ERROR', 'Xảy ra lỗi trong quá trình kết nối với ngân hàng. Vui lòng thử lại sau.'],
  ['INSUFFICIENT_FUNDS', 'Số dư thẻ của bạn không đủ để giao dịch. Vui lòng kiểm tra lại.'],
  [
    'INVALID_CHECKSUM TRANSACTION_NOT_SUPPORTED UNDETERMINED_BALANCE ISSUER_RES_CODE_DUPLICATE OTHER_ERROR MC_ORDER_ID_DUPLICATE MC_TRANS_ID_DUPLICATE TOKEN_EXISTED INVALID_INFO_FOR_CASHIN INVALID_INFO_FOR_WHITELABEL INVALID_MERCHANT INVALID_REQUEST INVALID_TOKEN TOKEN_NOT_FOUND',
    `Có lỗi xảy ra. Vui lòng liên hệ ${supportEmail} để được hỗ trợ.`,
  ],
  ['PENDING_FOR_OTP', 'Giao dịch chưa được xác thực OTP. Vui lòng thực hiện lại.'],
  [
    'CARD_LIMIT_EXCEEDED',
    'Thẻ vượt hạn mức thanh toán trong ngày. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  [
    'UNREGISTED_CARD',
    'Thẻ chưa đăng ký thanh toán trực tuyến. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  ['INVALID_OTP INVALID_OTP3', 'Mã xác thực (OTP) không hợp lệ. Vui lòng thực hiện lại.'],
  ['INVALID_PASSWORD', 'Mật khẩu chưa đúng. Vui lòng thực hiện lại.'],
  ['INVALID_CARDNAME', 'Tên chủ thẻ không hợp lệ. Vui lòng thực hiện lại.'],
  ['INVALID_CARDNO', 'Số thẻ không hợp lệ. Vui lòng thực hiện lại.'],
  ['INVALID_ISSDATE', 'Ngày phát hành không hợp lệ. Vui lòng thực hiện lại.'],
  ['INVALID_DATE', 'Ngày hiệu lực thẻ không hợp lệ. Vui lòng thực hiện lại.'],
  ['INVALID_EXPDATE', 'Ngày hết hạn thẻ không hợp lệ. Vui lòng thực hiện lại.'],
  ['OTP_TIMED_OUT', 'Mã xác thực (OTP) đã hết hạn. Vui lòng thực hiện lại.'],
  [
    'PENDING_FOR_CARDVER',
    'Xác thực thẻ không thành công. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  [
    'INELIGIBLE',
    'Thẻ chưa đủ điều kiện thanh toán. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  [
    'TRANSACTION_LIMIT_EXCEEDED',
    'Giá trị giao dịch vượt quá hạn mức thanh toán. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  ['VALUE_EXCEEDED_LIMIT', 'Giá trị giao dịch vượt quá hạn mức thanh toán.'],
  ['PENDING_FOR_PURCHAS', 'Có lỗi xảy ra. Vui lòng thực hiện giao dịch mới.'],
  ['AUTHENTICATION_FAILED', 'Giao dịch xác thực không thành công. Vui lòng thực hiện giao dịch mới.'],
  ['EXPIRED_SESSION', 'Phiên giao dịch hết hiệu lực. Vui lòng thực hiện giao dịch mới.'],
  [
    'TRANSACTION_BELOW_LIMIT',
    'Giao dịch chưa đạt số tiền tối thiểu theo quy định từ ngân hàng. Vui lòng thao tác với số tiền lớn hơn.',
  ],
  [
    'TRANSACTION_OUT_OF_LIMIT_BANK',
    'Giá trị giao dịch vượt hạn mức thanh toán do ngân hàng phát hành thẻ quy định.',
  ],
  ['TRANSACTION_OUT_OF_LIMIT_PG', 'Giá trị giao dịch vượt hạn mức thanh toán cho phép.'],
  [
    'CARD_ACCOUNT_NOT_ALLOWED',
    'Thẻ/Tài khoản không thể thanh toán. Vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.',
  ],
  ['FINISHED_PAYMENT', 'Hóa đơn đã được thanh toán. Vui lòng kiểm tra lại.'],
  ['ISSUER_RES_CODE_NOT_FOUND', 'Rất tiếc không tìm thấy hóa đơn. Vui lòng kiểm tra lại.'],
  ['ORDERS_NOT_FOUND ORDERS_NOT_PAID', 'Không tìm thấy hóa đơn cần thanh toán. Vui lòng kiểm tra lại.'],
  ['DUPLICATE_ORDERS', 'Nếu bạn bị trừ tiền vui lòng liên hệ ngân hàng phát hành thẻ để được hỗ trợ.'],
  ['CANCEL', 'Vui lòng thực hiện lại giao dịch mới.'],
  ['INVALID_CARD', 'Số thẻ không đúng. Vui lòng thực hiện lại.'],
  [
    'BLACKLISTED_BIN BLACKLISTED_IP BIN_VELOCITY IP_VELOCITY',
    'Thẻ không thể thanh toán. Vui lòng liên hệ ngân hàng phát hành thẻ để được giải đáp thêm.',
  ],
  ['MISSING_DATA', 'Truyền thiếu thông tin giao dịch, vui lòng liên hệ Kỹ thuật để kiểm tra.'],
  [
    'INVALID_DATA INVALID_AMOUNT RF_OTHER_ERROR',
    'Lỗi truyền dữ liệu, vui lòng liên hệ Kỹ thuật để kiểm tra.',
  ],
  [
    'TRANSACTION_NOT_FOUND',
    'Giao dịch gốc cần hoàn tiền không có thông tin. Vui lòng liên hệ Kỹ thuật để kiểm tra.',
  ],
  ['DUPLICATE_TRANSACTION', 'Lỗi truyền dữ liệu trùng giao dịch, vui lòng kiểm tra lại.'],
  ['REFUND_TIMEOUT', 'Lỗi timeout, vui lòng thực hiện lại giao dịch.'],
  [
    'ORIGINAL_TRANSACTION_FAIL',
    'Giao dịch gốc cần hoàn tiền có trạng thái không thành công, vui lòng kiểm tra lại.',
  ],
  ['EXCEEDING_REFUND_AMOUNT', 'Số tiền hoàn cao hơn số tiền trên giao dịch gốc, vui lòng kiểm tra lại.'],
  ['NOT_ALLOWED', 'Giao dịch hoàn tiền không được chấp nhận'],
  ['PENDING', 'Giao dịch đang được xử lý'],
] as const

const texts = new Map(
  [...internationalCards, ...domesticCards].flatMap(([codes, text]) =>
    codes.split(' ').map((code) => [code, text] as const),
  ),
)
