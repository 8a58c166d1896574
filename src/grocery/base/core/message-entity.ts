import { text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

const message = record({ type: text(), title: text(), description: text() })

/** What a server has to say to the buyer. Some call its description "message". */
export const MessageEntity = {
  ...message,
  read(value: unknown): Of<typeof message> {
    const found = message.read(value)
    if (found.description !== '' || !isJsonObject(value)) return found
    return { ...found, description: readText(value.message) }
  },
}
export type MessageEntity = Of<typeof message>

export const hasData = ({ title, description }: MessageEntity): boolean => title !== '' || description !== ''
