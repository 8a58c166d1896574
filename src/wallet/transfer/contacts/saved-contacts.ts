import { seal, unseal } from '@/platform/crypto/aes'
import { maybe, text } from '@/platform/json/fields'
import { tryParseJson, writeJson } from '@/platform/json/json'
import { readList } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { files } from '@/platform/storage/files'
import { deviceId } from '../../base/client/wallet-bridge'
import type { Contact } from './contact'

/** The contacts of the last time, sealed with a key that only this device has, and without their pictures. */
export async function readSavedContacts(): Promise<readonly Contact[]> {
  const key = sealingKey()
  try {
    const sealed = key && (await (await files.read(name))?.text())
    const content = sealed ? unseal(sealed, key) : undefined
    return content === undefined ? [] : readList(tryParseJson(content)).map(SavedContact.read)
  } catch {
    // Without a store the phone's book is read each time.
    return []
  }
}

export async function saveContacts(contacts: readonly Contact[]): Promise<void> {
  const key = sealingKey()
  if (!key) return
  const content = writeJson(contacts.map((contact) => SavedContact.write(contact)))
  await files.write(name, new Blob([seal(content, key)])).catch(() => undefined)
}

const name = 'wallet/contacts'

const SavedContact = record({ name: text(), phone: text(), hasWallet: maybe.bool() })

/** Empty where the device's id is too short for one. */
const sealingKey = () => (deviceId().length < 16 ? '' : deviceId().slice(-16))
