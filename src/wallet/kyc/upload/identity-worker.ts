import { toBase64 } from '@/platform/format/base64'
import { serveTask } from '@/platform/transfer/isolate-runner'
import type { IdentityToWrite } from './upload-identity'

const places = ['front', 'backside', 'portrait', 'image4', 'image5']

serveTask(async ({ data, photos }: IdentityToWrite): Promise<string> => {
  const written = places.map(async (place, index) => {
    const photo = photos[index]
    return [place, photo ? toBase64(new Uint8Array(await photo.arrayBuffer())) : '']
  })
  return JSON.stringify({ ...data, ...Object.fromEntries(await Promise.all(written)) })
})
