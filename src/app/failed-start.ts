import { actionCloseScreen } from '@/platform/host/native-methods'
import { reloadIfServed } from '@/platform/navigation/reload-if-served'

/** Stands in the module's place when its files can't be had. Plain elements, as what draws may be missing itself. */
export function showFailedStart(): void {
  hideFailedStart()
  notice = document.createElement('div')
  notice.role = 'alert'
  notice.style.cssText =
    'position: fixed; inset: 0; display: flex; flex-wrap: wrap; align-content: center; justify-content: center; gap: 24px 12px; padding: 24px; background: #fff; color: #3f4b53; font: 14px/20px system-ui, sans-serif'
  const text = document.createElement('p')
  text.style.cssText = 'width: 100%; text-align: center; white-space: pre-line'
  text.textContent = 'Không tải được dữ liệu.\nXin vui lòng thử lại'
  notice.append(
    text,
    button('Quay lại', 'background: #e7e8ea', () => actionCloseScreen()),
    // The app sends its route to every page that loads.
    button('Thử lại', 'background: #ee2624; color: #fff; font-weight: 700', reloadIfServed),
  )
  document.body.append(notice)
}

export function hideFailedStart(): void {
  notice?.remove()
  notice = undefined
}

let notice: HTMLElement | undefined

function button(label: string, style: string, onClick: () => Promise<void>): HTMLButtonElement {
  const element = document.createElement('button')
  element.type = 'button'
  element.textContent = label
  element.style.cssText = `height: 40px; padding: 0 24px; border: 0; border-radius: 4px; font: inherit; color: inherit; ${style}`
  element.addEventListener('click', () => void onClick())
  return element
}
