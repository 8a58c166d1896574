/** A phone number as others may see it: its first and last three digits. */
export const hidePhone = (phone: string): string =>
  phone.length < 7 ? phone : phone.slice(0, 3) + '*'.repeat(phone.length - 6) + phone.slice(-3)
