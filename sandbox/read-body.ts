import { tryParseJson } from '@/platform/json/json'

/** What a request or an answer holds: decoded JSON, a form's fields, else its text. Nothing when it is empty. */
export async function readBody(message: Request | Response): Promise<unknown> {
  const type = message.headers.get('content-type') ?? ''
  const copy = message.clone()
  if (type.includes('form')) return fieldsOf(await copy.formData())
  const text = await copy.text()
  return text === '' ? undefined : (tryParseJson(text) ?? text)
}

/** A field that comes more than once is a list. */
function fieldsOf(form: FormData): Record<string, unknown> {
  return Object.fromEntries(
    [...new Set(form.keys())].map((key) => {
      const values = form.getAll(key)
      return [key, values.length > 1 ? values : values[0]]
    }),
  )
}
