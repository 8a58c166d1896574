import { isJsonObject } from '../json/json-object'

/** Absent values are left out, lists repeat their key, nested maps become bracketed keys. */
export type Query = Readonly<Record<string, unknown>> | URLSearchParams | string

/**
 * The address of a path below a base address. The path may come from a server and may hold a query of its own;
 * it never leaves the base's host.
 */
export function joinAddress(base: string, path: string, query?: Query): string {
  const [, before = '', ownQuery = ''] = /^([^?#]*)(?:\?([^#]*))?/.exec(path) ?? []
  const [root = '', rootQuery = ''] = base.split('?')
  const address = before ? `${root.replace(/\/+$/, '')}/${before.replace(/^\/+/, '')}` : root
  const queries = [rootQuery, ownQuery, query === undefined ? '' : formText(query)].filter(
    (part) => part !== '',
  )
  return queries.length > 0 ? `${address}?${queries.join('&')}` : address
}

/** A value as one segment of a path: ids from links and servers can't reach another address. */
export function segment(value: string | number): string {
  const text = String(value)
  // Browsers resolve dots even when they are encoded, so nothing but a dot segment is refused.
  if (/^\.{1,2}$/.test(text)) return text.replaceAll('.', '%252E')
  return encodeURIComponent(text)
}

/** A query, or the body of a form, from a map of values. */
export function form(values: Readonly<Record<string, unknown>>): URLSearchParams {
  const result = new URLSearchParams()
  const add = (key: string, value: unknown): void => {
    if (value === undefined) return
    if (Array.isArray(value)) for (const item of value) add(key, item)
    else if (isJsonObject(value))
      for (const [name, item] of Object.entries(value)) add(`${key}[${name}]`, item)
    else result.append(key, String(value))
  }
  for (const [key, value] of Object.entries(values)) add(key, value)
  return result
}

function formText(query: Query): string {
  if (typeof query === 'string') return query.replace(/^[?&]/, '')
  return (query instanceof URLSearchParams ? query : form(query)).toString()
}
