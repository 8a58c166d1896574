/*
 * Chooses the linking page from a bank's id and from the ways its settings list. openDirectLink
 * sends three banks to a page of their own and leaves the rest to openLinkForm.
 */
import { showAlert } from '../../base/kit/show-alert'
import { openPage } from '../../base/wallet-pages'
import { banks } from '../bank-ids'
import type { OfferedBank } from './bank-catalogue'
import type { BankSettings } from './bank-settings'

/** Opens the page on which a bank or a kind of card is linked. */
export function openLinkForm({ id = 0, name = '' }: OfferedBank, settings: BankSettings): void {
  // Relies on the ids of the card kinds lying together from visa to jcb, both included. They need
  // no entry in the settings.
  if (id >= banks.visa && id <= banks.jcb)
    return void openPage('link_international_card', { cardId: id, settings })
  const bank = settings.banks?.find(({ bankId }) => bankId === id)
  // Comes before the check for a missing entry, so this bank opens even without settings.
  if (id === banks.agribank) return void openPage('agribank_link')
  if (!bank) return void showAlert({ message: unsupported })
  // Without this way in its settings, a bank is linked by card only.
  if (!bank.ways?.includes('LinkBank1_1'))
    return void openPage('link_domestic_card', { bank, name, settings })
  if (id === banks.vietinBank) void openPage('link_vietinbank')
  else if (id === banks.sacombank) void openPage('link_sacombank')
  else void openPage('link_bank_account', { bank, name, settings })
}

/** Opens what a bank has of its own for that. */
export function openDirectLink(bank: OfferedBank, settings: BankSettings): void {
  const { id = 0 } = bank
  if (id === banks.vietcombank || id === banks.bidv || id === banks.sacombank)
    void openPage('direct_bank_link', { bankId: id })
  else openLinkForm(bank, settings)
}

export const unsupported = 'Ngân hàng tạm ngừng hỗ trợ, vui lòng chọn ngân hàng khác.'
