import { entriesOf, isJsonObject } from '../json/json-object'

/** Absent values are left out, lists repeat their key, nested maps become bracketed keys. */
export type Query = Readonly<Record<string, unknown>> | URLSearchParams | string

/**
 * The address of a path below a base address. The path may come from a server and may hold a query of its own;
 * whatever it says, it stays below the base.
 */
export function joinAddress(base: string, path: string, query?: Query): string {
  const [, before = '', ownQuery = ''] = /^([^?#]*)(?:\?([^#]*))?/.exec(path) ?? []
  const [root = '', rootQuery = ''] = base.split('?')
  const address = before ? `${root.replace(/\/+$/, '')}/${resolved(before)}` : root
  const queries = [rootQuery, ownQuery, query === undefined ? '' : formText(query)].filter(
    (part) => part !== '',
  )
  return queries.length > 0 ? `${address}?${queries.join('&')}` : address
}

/** A value as one segment of a path: ids from links and servers can't reach another address. */
export function segment(value: string | number): string {
  const text = String(value)
  // Browsers take "%2E%2E" for dots, too.
  return /^\.{1,2}$/.test(text) ? text.replaceAll('.', '%252E') : encodeURIComponent(text)
}

/** A query, or the body of a form, from a map of values. */
export function form(values: Readonly<Record<string, unknown>>): URLSearchParams {
  const result = new URLSearchParams()
  const add = (key: string, value: unknown): void => {
    if (value === undefined) return
    if (Array.isArray(value)) for (const item of value) add(key, item)
    else if (isJsonObject(value) && typeof value.toJSON !== 'function')
      for (const [name, item] of entriesOf(value)) add(`${key}[${name}]`, item)
    else result.append(key, String(value))
  }
  for (const [key, value] of Object.entries(values)) add(key, value)
  return result
}

/** A path without its dots and leading slashes, which could lead out of the base address or to another host. */
function resolved(path: string): string {
  return new URL(`./${path}`, 'http://host/').pathname.replace(/^\/+/, '')
}

function formText(query: Query): string {
  if (typeof query === 'string') return query.replace(/^[?&]/, '')
  return (query instanceof URLSearchParams ? query : form(query)).toString()
}
