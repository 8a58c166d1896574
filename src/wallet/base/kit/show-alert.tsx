import type { ReactNode } from 'react'
import { showDialog } from '@/platform/navigation/show-dialog'
import { AlertCard } from './alert-card'

export interface AlertOptions {
  title?: string
  message?: ReactNode
  /** What its only button says. */
  button?: string
  /** Stands small behind the title: the number of the call that failed. */
  code?: number | string | undefined
  /** Pixels, for longer titles. */
  width?: number
  /** Comes after the alert that is open, and isn't dropped for it. */
  mustBeRead?: boolean
  /** Closes it by itself: what it tells of is over. */
  until?: Promise<void>
}

/**
 * Tells the buyer something, and completes when that has been closed: by its button or by the phone's way back. There is
 * one alert at a time. Another one isn't shown while it is open, and completes with it.
 */
export async function showAlert({
  title = 'Thông báo',
  message = '',
  button = 'Đóng',
  code,
  width,
  mustBeRead = false,
  until,
}: AlertOptions): Promise<void> {
  if (open && !mustBeRead) return open
  while (open) await open
  const alert = <AlertCard {...{ title, code, message, width, until }} buttons={[{ label: button }]} />
  open = show(alert, title, false).then(() => {
    open = undefined
  })
  return open
}

let open: Promise<void> | undefined

export interface Question {
  title?: string
  message: ReactNode
  /** What the buttons say. The one for "no" stands at the left. */
  yes?: string
  no?: string
  /** The button in red, for what can't be undone. */
  red?: 'yes' | 'no'
  /** "Yes" stands at the left. */
  isYesFirst?: boolean
}

/** Asks the buyer. Nothing comes when they turned away from the question. */
export function askUser({
  title = 'Thông báo',
  message,
  yes = 'Đồng ý',
  no = 'Bỏ qua',
  red,
  isYesFirst = false,
}: Question): Promise<boolean | undefined> {
  const buttons = [
    { label: no, answer: false, isRed: red === 'no' },
    { label: yes, answer: true, isRed: red === 'yes' },
  ]
  if (isYesFirst) buttons.reverse()
  return show<boolean>(<AlertCard title={title} message={message} buttons={buttons} />, title, true)
}

/** Asks before a bank or another wallet is taken off. */
export const askToUnlink = async (): Promise<boolean> =>
  (await askUser({
    title: 'Xóa liên kết',
    message: 'Bạn có chắc muốn xóa liên kết này không?',
    yes: 'Xóa',
    no: 'Hủy bỏ',
    red: 'yes',
  })) === true

// What is open stays: a sheet in which a code is typed, for instance.
const show = <T,>(card: ReactNode, label: string, dismissible: boolean) =>
  showDialog<T>(card, { overlay: true, label, dismissible, barrier: 'rgb(0 0 0 / 40%)', transition: 'fade' })
