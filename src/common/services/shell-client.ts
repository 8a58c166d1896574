import { type Client, type ClientSettings, createClient } from '@/platform/http/client'
import { textForm } from '@/platform/json/text-form'

/**
 * The client of the event, shop, brand, sale and group-buy services. They tell a failure inside the answer, so an
 * answer of any status counts as one.
 *
 * A body goes out as JSON, or as a form when it is made with `formFields`. A path stands in place of the base address's
 * own; a whole address goes as `base`, with an empty path.
 */
export function createShellClient<F = never>(
  settings: Omit<ClientSettings<F>, 'accepts'>,
): Pick<Client<F>, 'get' | 'post'> {
  const client = createClient({ ...settings, accepts: () => true })
  const baseOf = (path: string, base = settings.base()) => (path === '' ? base : new URL(base).origin)
  return {
    get: (path, options) => client.get(path, { ...options, base: baseOf(path, options?.base) }),
    post: (path, body, options) => client.post(path, body, { ...options, base: baseOf(path, options?.base) }),
  }
}

/** A query or form as these services read it: every value in its text form, lists and null too. */
export function formFields(values: Readonly<Record<string, unknown>>): URLSearchParams {
  const given = Object.entries(values).filter(([, value]) => value !== undefined)
  return new URLSearchParams(given.map(([name, value]) => [name, textForm(value)]))
}
