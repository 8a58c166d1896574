import { bool, object, one, text } from '@/platform/json/fields'
import { entriesOf } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

export const Configuration = record({
  /** Whether new buyers get their first product for 1.000đ: they do unless the server says no. */
  isActive1kNew: { ...bool('active_1k_new'), read: (value) => readText(value) === '' || bool().read(value) },
  luckyWheelImages: one(
    record({ loadingBackground: text('loading_background'), loadingImage: text('loading_img') }),
    'lucky_wheel_config',
  ),
})
export type Configuration = Of<typeof Configuration>

const AppUpdateTexts = record({ title: text(), image: text(), description: text(), button: text() })

/** The server's wish that the buyer installs a newer version. */
export const AppUpdate = record({ type: updateType(), content: one(AppUpdateTexts) })
export type AppUpdate = Of<typeof AppUpdate>

export const isShowUpdateDialog = ({ type, content }: AppUpdate): boolean =>
  type !== 'none' && Object.values(content).every((part) => part !== '')

/** How the grocery behaves in the present version of the app. */
export const AppConfig = record({
  /** Paths, or parts of them, and how they are shown. */
  deeplinkViewMap: object('deeplinks_map_views'),
  configuration: one(Configuration),
  updateAppInfo: one(AppUpdate, 'update_app_info'),
})
export type AppConfig = Of<typeof AppConfig>

/** Whether the web view shows a path: an equal key decides, else the last one that is part of it. */
export function isOpenWebView({ deeplinkViewMap }: AppConfig, path: string): boolean {
  const wanted = path.replace('/', '')
  const views = entriesOf(deeplinkViewMap)
  const found = views.find(([key]) => key === wanted) ?? views.findLast(([key]) => wanted.includes(key))
  return found?.[1] === 'webview'
}

function updateType(): Field<'force' | 'suggestion' | 'none'> {
  return {
    read: (value) => (value === 'force' || value === 'suggestion' ? value : 'none'),
    write: (value) => value,
  }
}
