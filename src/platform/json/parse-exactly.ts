import { type JsonObject, keepOrder } from './json-object'

/** Reads JSON by hand, for answers whose big numbers or digit keys `JSON.parse` would alter. */
export function parseExactly(text: string): unknown {
  let at = 0

  const fail = (): never => {
    throw new SyntaxError(
      `Unexpected ${at < text.length ? `"${text[at]}"` : 'end'} at ${at} of the JSON text`,
    )
  }
  const skipBlanks = () => {
    while (at < text.length && ' \n\r\t'.includes(text.charAt(at))) at++
  }
  const take = (expected: string) => {
    skipBlanks()
    if (!text.startsWith(expected, at)) fail()
    at += expected.length
  }
  const next = () => {
    skipBlanks()
    return text[at]
  }

  const readText = (): string => {
    take('"')
    const start = at
    while (text[at] !== '"') {
      if (at >= text.length) fail()
      at += text[at] === '\\' ? 2 : 1
    }
    at++
    return JSON.parse(text.slice(start - 1, at))
  }

  const readNumber = (): number | bigint => {
    numberForm.lastIndex = at
    const digits = numberForm.exec(text)?.[0]
    if (!digits) return fail()
    at += digits.length
    const value = Number(digits)
    return Number.isSafeInteger(value) || /[.eE]/.test(digits) ? value : BigInt(digits)
  }

  const readMembers = (): JsonObject => {
    take('{')
    const object: JsonObject = {}
    const keys: string[] = []
    while (next() !== '}') {
      if (keys.length > 0) take(',')
      skipBlanks()
      const key = readText()
      take(':')
      if (!Object.hasOwn(object, key)) keys.push(key)
      // Defined, not assigned: "__proto__" must stay an ordinary member.
      Object.defineProperty(object, key, {
        value: readValue(),
        enumerable: true,
        writable: true,
        configurable: true,
      })
    }
    at++
    return keepOrder(object, keys)
  }

  const readItems = (): unknown[] => {
    take('[')
    const items: unknown[] = []
    while (next() !== ']') {
      if (items.length > 0) take(',')
      items.push(readValue())
    }
    at++
    return items
  }

  const readWord = (word: string, value: unknown) => {
    take(word)
    return value
  }

  const readValue = (): unknown => {
    switch (next()) {
      case '{':
        return readMembers()
      case '[':
        return readItems()
      case '"':
        return readText()
      case 't':
        return readWord('true', true)
      case 'f':
        return readWord('false', false)
      case 'n':
        return readWord('null', null)
      default:
        return readNumber()
    }
  }

  const value = readValue()
  if (next() !== undefined) fail()
  return value
}

const numberForm = /-?(?:0|[1-9]\d*)(?:\.\d+)?(?:[eE][+-]?\d+)?/y
