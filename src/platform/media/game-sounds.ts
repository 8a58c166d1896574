import { appInFront } from '../navigation/use-route'
import { Cubit } from '../state/cubit'
import { preferences } from '../storage/preferences'

interface GameSoundsOptions {
  /** Where the buyer's switch is kept. */
  switchKey: string
  /** Finds a sound's file, in the game's pack; one that is missing stays silent. */
  find: (name: string) => Promise<Blob | undefined>
}

/**
 * A game's sounds: effects, which may overlap, and music that goes on where it was paused. Silent while the buyer has
 * switched them off, while the game is paused and while the app is in the background. What would have sounded then is
 * not made up for.
 *
 * The state tells whether the buyer wants sounds.
 */
export class GameSounds extends Cubit<boolean> {
  readonly #options: GameSoundsOptions
  readonly #sounds = new Map<Blob, Promise<AudioBuffer | undefined>>()
  readonly #playing = new Map<string, Set<AudioBufferSourceNode>>()
  #context: AudioContext | undefined
  #music: string | undefined
  #isPaused = false

  constructor(options: GameSoundsOptions) {
    super(preferences.flag(options.switchKey, true))
    this.#options = options
    appInFront.subscribe(() => this.#runOrRest())
  }

  /** Switches the sounds for this visit and the next ones; answers whether they are on now. */
  toggle(): boolean {
    const isOn = !this.state
    preferences.set(this.#options.switchKey, isOn)
    this.update(isOn)
    this.#runOrRest()
    return isOn
  }

  /** Reads files before they are needed, so that the first effect isn't late. */
  async prepare(names: readonly string[]): Promise<void> {
    await Promise.all(names.map((name) => this.#load(name)))
  }

  /** Plays an effect, over itself if it is still playing; with `once`, not until that has ended. */
  async play(name: string, { once = false } = {}): Promise<void> {
    if (!this.#isWanted) return
    const asked = performance.now()
    this.#runOrRest()
    const sound = await this.#load(name)
    // The phone's player needs a moment to begin. Before the first touch it doesn't, however long one waits.
    if (sound && this.#context?.state !== 'running') await this.#context?.resume().catch(() => {})
    const isLate = performance.now() - asked > latest
    if (sound && !isLate && this.#isWanted && !(once && this.#playing.has(name))) this.#start(name, sound)
  }

  /** Lets music play round and round, in the place of any other. Where browsers forbid that, it begins with a touch. */
  async playMusic(name: string): Promise<void> {
    if (this.#music === name) return this.#runOrRest()
    if (this.#music) this.stop(this.#music)
    this.#music = name
    this.#runOrRest()
    const sound = await this.#load(name)
    if (sound && this.#music === name && !this.#playing.has(name)) this.#start(name, sound).loop = true
  }

  stop(name: string): void {
    if (this.#music === name) this.#music = undefined
    for (const source of this.#playing.get(name) ?? []) source.stop()
    this.#playing.delete(name)
  }

  /** For a game that is covered by another page. */
  pause(): void {
    this.#isPaused = true
    this.#runOrRest()
  }

  resume(): void {
    this.#isPaused = false
    this.#runOrRest()
  }

  /** Gives the phone's player back when the game is left; the next sound takes it again. */
  release(): void {
    for (const name of [...this.#playing.keys()]) this.stop(name)
    this.#music = undefined
    this.#isPaused = false
    for (const kind of touches) document.removeEventListener(kind, this.#runOrRest, true)
    void this.#context?.close()
    this.#context = undefined
    this.#sounds.clear()
  }

  get #isWanted(): boolean {
    return this.state && !this.#isPaused && appInFront.state
  }

  /** The context's clock stands while it rests, and the music with it. */
  readonly #runOrRest = (): void => {
    if (!this.#isWanted) {
      this.#stopEffects()
      void this.#context?.suspend()
      return
    }
    const context = this.#open()
    // A phone call takes it away, too; the type doesn't know that state.
    if (context && context.state !== 'running' && context.state !== 'closed') context.resume().catch(() => {})
  }

  #open(): AudioContext | undefined {
    if (this.#context || typeof AudioContext === 'undefined') return this.#context
    // Before the first touch a browser may refuse to play anything.
    for (const kind of touches) document.addEventListener(kind, this.#runOrRest, true)
    this.#context = new AudioContext({ latencyHint: 'interactive' })
    return this.#context
  }

  async #load(name: string): Promise<AudioBuffer | undefined> {
    const file = await this.#options.find(name)
    const context = this.#open()
    if (!file || !context) return undefined
    const sound =
      this.#sounds.get(file) ??
      file
        .arrayBuffer()
        .then((bytes) => context.decodeAudioData(bytes))
        // Nobody misses a game's click enough to be told.
        .catch(() => undefined)
    this.#sounds.set(file, sound)
    return sound
  }

  #start(name: string, sound: AudioBuffer): AudioBufferSourceNode {
    const context = this.#open() as AudioContext
    const source = new AudioBufferSourceNode(context, { buffer: sound })
    const same = this.#playing.get(name) ?? new Set()
    this.#playing.set(name, same.add(source))
    source.onended = () => {
      same.delete(source)
      if (same.size === 0 && this.#playing.get(name) === same) this.#playing.delete(name)
    }
    source.connect(context.destination)
    source.start()
    return source
  }

  #stopEffects(): void {
    for (const name of [...this.#playing.keys()]) if (name !== this.#music) this.stop(name)
  }
}

/** An effect that begins later belongs to nothing that can still be seen. */
const latest = 400

const touches = ['pointerup', 'click', 'keydown'] as const
