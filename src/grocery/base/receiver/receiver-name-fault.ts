/** Why nobody can receive an order under a name, in words for the buyer. */
export function receiverNameFault(name: string): string | undefined {
  if (name.trim() === '') return 'Vui lòng nhập đầy đủ họ tên.'
  if (name.length > 25) return 'Họ và tên không dài quá 25 ký tự.'
  return /zorvo|tirsel/i.test(name) ? 'Họ tên không được bao gồm tên thương hiệu.' : undefined
}
