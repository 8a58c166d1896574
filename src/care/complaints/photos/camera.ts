import { Cubit } from '@/platform/state/cubit'

/** The phone's cameras, of which one runs: its picture is the state. Whoever opened it disposes it. */
export class Camera extends Cubit<MediaStream> {
  readonly #ids: readonly string[]
  #isTurning = false

  /** Begins with the rear one. Nothing when there is none, or when the app doesn't grant it to its web view. */
  static async open(): Promise<Camera | undefined> {
    const stream = await start({ facingMode: 'environment' })
    if (!stream) return undefined
    const devices = await navigator.mediaDevices.enumerateDevices()
    return new Camera(
      stream,
      devices.filter(({ kind }) => kind === 'videoinput').map(({ deviceId }) => deviceId),
    )
  }

  private constructor(stream: MediaStream, ids: readonly string[]) {
    super(stream)
    this.#ids = ids
  }

  get hasOthers(): boolean {
    return this.#ids.length > 1
  }

  /** Changes to the next camera that works: phones run one at a time. */
  async turn(): Promise<void> {
    if (this.#isTurning) return
    this.#isTurning = true
    const place = this.#ids.indexOf(this.state.getVideoTracks()[0]?.getSettings().deviceId ?? '')
    stop(this.state)
    for (let step = 1; step <= this.#ids.length; step++) {
      const id = this.#ids[(place + step) % this.#ids.length] ?? ''
      const stream = await start({ deviceId: { exact: id } })
      if (!stream) continue
      if (this.isDisposed) stop(stream)
      this.update(stream)
      break
    }
    this.#isTurning = false
  }

  override dispose(): void {
    super.dispose()
    stop(this.state)
  }

  protected override same(next: MediaStream, stream: MediaStream): boolean {
    return next === stream
  }
}

/** What a running video shows now, as a photo; nothing before its first picture. */
export function takePicture(video: HTMLVideoElement): Promise<Blob | null> {
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  canvas.getContext('2d')?.drawImage(video, 0, 0)
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9))
}

async function start(which: MediaTrackConstraints): Promise<MediaStream | undefined> {
  try {
    return await navigator.mediaDevices.getUserMedia({
      video: { width: { ideal: 1920 }, height: { ideal: 1080 }, ...which },
    })
  } catch {
    return undefined
  }
}

const stop = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop()
}
