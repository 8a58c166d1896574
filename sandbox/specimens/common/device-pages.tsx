/*
 * Plays the phone's side of two features, a changing connection and a native web view. Each
 * specimen installs a fake host and then pushes a page; the host's handlers answer the app, and
 * host.call sends events the other way. Refs carry the host, the frame's place and its remover
 * between these calls, since changing them needs no new render.
 */
import { useRef } from 'react'
import { NetworkAware } from '@/platform/device/network-aware'
import type { Rect } from '@/platform/device/webview-plugin'
import { WebviewScaffold } from '@/platform/device/webview-scaffold'
import { type FakeHost, fakeHost } from '@/platform/host/fake-host'
import { isJsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { showOverlay } from '@/platform/navigation/overlays'

function Button({ onClick, children }: { onClick: () => void; children: string }) {
  return (
    <button
      type="button"
      className="h-36 rounded-4 border border-line-strong px-12 text-14"
      onClick={onClick}
    >
      {children}
    </button>
  )
}

/** A page on the phone that loses its connection and gets it back. */
function Connection() {
  const host = useRef<FakeHost>(undefined)
  // Until the page has been opened there is no host, and the optional call makes a report do
  // nothing.
  const report = (state: string) => void host.current?.call('/connectivity_status', 'changed', state)
  const open = () => {
    // The page starts on wifi; 'none' and 'mobile' reach it later as 'changed' events from the
    // other two buttons.
    host.current = fakeHost({ '/connectivity': { check: 'wifi' }, '/device-settings': { open: true } })
    void rootNavigator.push(
      <div className="relative size-full bg-white p-16">
        Trang sự kiện
        <NetworkAware />
      </div>,
    )
  }
  return (
    <div className="flex gap-8">
      <Button onClick={open}>Mở trang</Button>
      <Button onClick={() => report('none')}>Mất mạng</Button>
      <Button onClick={() => report('mobile')}>Có mạng lại</Button>
    </div>
  )
}

/** A native web view, played by a frame that lies over everything else. */
function NativeWebView() {
  // Starts as an empty function, so hide can run before any frame has been shown.
  const remove = useRef(() => {})
  const rect = useRef<Rect>({ left: 0, top: 0, width: 0, height: 0 })
  const hide = () => remove.current()
  const show = () => {
    // The old frame has to go first. Otherwise its remover would be overwritten below and nothing
    // could take that frame away.
    hide()
    remove.current = showOverlay(
      <iframe
        title="Native web view"
        className="fixed border-0 bg-info-tint"
        style={{ ...rect.current }}
        srcDoc="<h1>Ngân hàng</h1><p>Trang này do ứng dụng vẽ.</p>"
      />,
    )
  }
  const open = () => {
    const host = fakeHost({
      '/webview': {
        launch: (page: unknown) => {
          // Launch only stores the place, and show copies it when it draws the frame. A page
          // without a rect object leaves the earlier value, at first all zeros.
          if (isJsonObject(page) && isJsonObject(page.rect)) rect.current = page.rect as unknown as Rect
          // The load is reported a second after launch. By then host has been assigned, so the
          // handler can refer to it inside its own initialiser.
          setTimeout(() => host.call('/webview', 'onState', { type: 'finishLoad' }), 1000)
        },
        show,
        hide,
        close: hide,
      },
    })
    void rootNavigator.push(
      <WebviewScaffold
        url="https://bank.example"
        appBar={
          <header className="flex h-56 shrink-0 items-center justify-between px-16">
            Liên kết ngân hàng
            <Button
              onClick={() =>
                rootNavigator.push(<p className="rounded-8 bg-white p-24">Bạn có chắc muốn thoát?</p>, {
                  kind: 'dialog',
                })
              }
            >
              Thoát
            </Button>
          </header>
        }
      />,
    )
  }
  return <Button onClick={open}>Mở trang ngân hàng</Button>
}

export default {
  'Page that loses its connection': <Connection />,
  'Page with the native web view, which makes way for a dialog': <NativeWebView />,
}
