import { Cubit } from '../state/cubit'

/** Where a video is, in milliseconds. */
export interface VideoValue {
  isInitialized: boolean
  isPlaying: boolean
  isBuffering: boolean
  position: number
  duration: number
  buffered: readonly { start: number; end: number }[]
  /** From 0 to 1. */
  volume: number
  /** Why the video can't be played, in the browser's words. */
  errorDescription?: string
}

/**
 * One video. The screen that shows it makes the controller and disposes it; views come and go, and the playing
 * picture moves between them.
 */
export class VideoController extends Cubit<VideoValue> {
  readonly dataSource: string
  readonly #element = document.createElement('video')
  readonly #places: HTMLElement[] = []
  #ready: Promise<void> | undefined

  constructor(dataSource: string) {
    super(blank)
    this.dataSource = dataSource
    const element = this.#element
    element.playsInline = true
    element.preload = 'auto'
    element.className = 'absolute inset-0 size-full object-fill'
    for (const event of events) element.addEventListener(event, () => this.#read())
  }

  /** Loads the video's length and size; also completes when that fails, which the state then tells. */
  initialize(): Promise<void> {
    this.#ready ??= new Promise((resolve) => {
      // Further data may wait for the first tap.
      this.#element.addEventListener('loadedmetadata', () => resolve(), { once: true })
      this.#element.addEventListener('error', () => resolve(), { once: true })
      this.#element.src = this.dataSource
    })
    return this.#ready
  }

  /** Plays, if the browser lets it: it may insist on a tap first, and the video then stays paused. */
  async play(): Promise<void> {
    await this.#element.play().catch(() => {})
    this.#read()
  }

  pause(): void {
    this.#element.pause()
    this.#read()
  }

  seekTo(position: number): void {
    if (!this.state.isInitialized) return
    this.#element.currentTime = position / 1000
    this.#read()
  }

  setVolume(volume: number): void {
    this.#element.volume = volume
    // On iOS a page can't change the volume, but it can mute.
    this.#element.muted = volume === 0
    this.#read()
  }

  setLooping(isLooping: boolean): void {
    this.#element.loop = isLooping
  }

  /** Draws the picture in an element until the answer is called; then it goes back to where it was before. */
  showIn(place: HTMLElement): () => void {
    this.#places.push(place)
    // Moving the element in one step keeps it playing.
    place.append(this.#element)
    return () => {
      this.#places.splice(this.#places.lastIndexOf(place), 1)
      const last = this.#places.at(-1)
      if (!last) this.#element.remove()
      else if (this.#element.parentElement !== last) last.append(this.#element)
    }
  }

  override dispose(): void {
    super.dispose()
    this.#element.pause()
    // This alone ends the download.
    this.#element.removeAttribute('src')
    this.#element.load()
  }

  #read(): void {
    const { paused, ended, readyState, currentTime, duration, buffered, volume, muted, error } = this.#element
    const isPlaying = !paused && !ended
    this.emit({
      isInitialized: readyState >= HTMLMediaElement.HAVE_METADATA,
      isPlaying,
      isBuffering: isPlaying && readyState < HTMLMediaElement.HAVE_FUTURE_DATA,
      position: milliseconds(currentTime),
      // A live stream has no end.
      duration: Number.isFinite(duration) ? milliseconds(duration) : 0,
      buffered: Array.from({ length: buffered.length }, (_, index) => ({
        start: milliseconds(buffered.start(index)),
        end: milliseconds(buffered.end(index)),
      })),
      volume: muted ? 0 : volume,
      ...(error && { errorDescription: error.message || `Error ${error.code}` }),
    })
  }
}

const milliseconds = (seconds: number) => Math.round(seconds * 1000)

const blank: VideoValue = {
  isInitialized: false,
  isPlaying: false,
  isBuffering: false,
  position: 0,
  duration: 0,
  buffered: [],
  volume: 1,
}

const events = [
  'loadedmetadata',
  'loadeddata',
  'durationchange',
  'progress',
  'canplay',
  'waiting',
  'playing',
  'pause',
  'ended',
  'timeupdate',
  'seeking',
  'seeked',
  'volumechange',
  'error',
]
