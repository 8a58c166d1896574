import { showCareMessage } from '../base/ui/show-care-message'

/** No answer has come to the request that deletes the account, and nobody can be asked what became of it. */
export const tellUnknownDeletion = (): Promise<void> =>
  showCareMessage(
    'Chúng tôi chưa nhận được trả lời. Tài khoản của bạn có thể đã được xoá: bạn vui lòng đăng nhập lại để kiểm tra.',
    { title: 'Chưa rõ kết quả' },
  )
