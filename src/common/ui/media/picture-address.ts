import { setting } from '@/platform/settings/setting'

/**
 * The address of one of the firm's own pictures: `packageName` and the path say which.
 *
 * The settings hold the host under "pictures", and a single picture's own address under its place, such as
 * "packages/zv_resource/icon16_home.png".
 */
export function assetAddress(path: string, packageName = 'vexo_base'): string {
  const place = path.startsWith('packages/') ? path : `packages/${packageName}/${path}`
  const host = setting('pictures', 'https://pictures.zorvo.example')
  return setting(place, `${host}/${encodeURI(place)}`)
}

/** Where to load a picture that is named by a web address or by one of our own paths; blank names have none. */
export function pictureAddress(url: string | undefined, packageName?: string): string | undefined {
  const name = url?.trim() ?? ''
  if (/^(https?:|data:|blob:|\/\/)/i.test(name)) return name
  return /\.\w+$/.test(name) ? assetAddress(name, packageName) : undefined
}
