import { contactFields, type FormField } from '../form-text-field'

interface FieldGroup {
  title?: string
  fields: readonly FormField[]
}

/** What the buyer fills in to ask for something else than an invoice. */
export const otherRequest: readonly FieldGroup[] = [
  {
    fields: [
      ...contactFields,
      {
        name: 'content',
        label: 'Nội dung yêu cầu (*)',
        hint: 'Nhập nội dung yêu cầu thay đổi',
        error: 'Nội dung yêu cầu không hợp lệ',
        kind: 'long',
      },
    ],
  },
]

export const invoiceRequest: readonly FieldGroup[] = [
  {
    title: 'Thông tin hóa đơn',
    fields: [
      {
        name: 'companyName',
        label: 'Tên công ty (*)',
        hint: 'Nhập tên công ty',
        error: 'Tên công ty không hợp lệ',
      },
      {
        name: 'companyAddress',
        label: 'Địa chỉ công ty (*)',
        hint: 'Nhập địa chỉ công ty',
        error: 'Địa chỉ công ty không hợp lệ',
      },
      {
        name: 'taxCode',
        label: 'Mã số thuế (*)',
        hint: 'Nhập mã số thuế',
        error: 'Mã số thuế không hợp lệ',
      },
    ],
  },
  {
    title: 'Gửi thông tin hóa đơn cho',
    fields: [
      ...contactFields.map((field) =>
        field.name === 'contactName' ? { ...field, error: 'Tên người nhận không hợp lệ' } : field,
      ),
      {
        name: 'contactAddress',
        label: 'Địa chỉ nhận hóa đơn (*)',
        hint: 'Nhập địa chỉ nhận hóa đơn',
        error: 'Địa chỉ nhận hóa đơn không hợp lệ',
      },
    ],
  },
  {
    title: 'Nội dung yêu cầu',
    fields: [
      {
        name: 'content',
        label: 'Nội dung yêu cầu (*)',
        hint: 'Nhập nội dung yêu cầu',
        error: 'Nội dung yêu cầu không hợp lệ',
        kind: 'long',
      },
    ],
  },
  {
    title: 'Ghi chú khác',
    fields: [{ name: 'note', label: 'Nhập ghi chú', hint: 'Nhập ghi chú', kind: 'long' }],
  },
]
