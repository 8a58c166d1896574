import { formatCurrencyD } from '@/platform/format/money'

/** 1.250 followers as "1,2K". What is cut off isn't rounded. */
export function shortCount(count: number): string {
  if (count < 1000) return String(count)
  const [unit, name] = count < 1_000_000 ? [1000, 'K'] : [1_000_000, 'Tr']
  const tenths = Math.floor(count / (unit / 10))
  const tenth = tenths % 10
  return `${Math.floor(tenths / 10)}${tenth > 0 ? `,${tenth}` : ''}${name}`
}

/** 1.999 sold products as "1K". */
export function wholeCount(count: number): string {
  const units = [
    [1_000_000_000, ' Tỷ'],
    [1_000_000, 'Tr'],
    [1000, 'K'],
  ] as const
  const [unit, name] = units.find(([least]) => count >= least) ?? [1, '']
  return `${Math.floor(count / unit)}${name}`
}

/** 1.234 sold products as "1,2 N", 12.345 as "12 N", rounded. */
export function compactCount(count: number): string {
  const units = [
    [1_000_000_000, 'T'],
    [1_000_000, 'Tr'],
    [1000, 'N'],
  ] as const
  // 999.500 would be rounded to a thousand thousands.
  const unit = units.find(([least]) => count >= least * 0.9995)
  if (!unit) return String(Math.round(count))
  const [size, name] = unit
  const digits = count / size < 9.95 ? 10 : 1
  return `${String(Math.round((count / size) * digits) / digits).replace('.', ',')}\u00a0${name}`
}

/** 1.500.000 đồng as "1,5Tr". Amounts that aren't round are written out. */
export function shortMoney(amount: number): string {
  const whole = Math.trunc(amount)
  const inUnits = (unit: number) => String(whole / unit).replace('.', ',')
  if (whole >= 1000 && whole < 1_000_000 && whole % 1000 === 0) return `${whole / 1000}K`
  if (whole >= 1_000_000 && whole < 1e9 && whole % 1000 === 0) return `${inUnits(1_000_000)}Tr`
  if (whole >= 1e9 && whole < 1e12 && whole % 1_000_000 === 0) return `${inUnits(1e9)} Tỷ đồng`
  return formatCurrencyD(amount)
}
