import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { formatDuration } from './format-duration'
import { VideoController, type VideoValue } from './video-controller'
import { type ControlEvent, type ControlStyle, VideoControls } from './video-controls'

/** A video without pictures, as the controls see it. */
class StillVideo extends VideoController {
  constructor(value: Partial<VideoValue> = {}) {
    super('')
    this.set({ isInitialized: true, duration: 60_000, ...value })
  }
  set(change: Partial<VideoValue>) {
    this.emit({ ...this.state, ...change })
  }
  override initialize = async () => this.set({ isInitialized: true })
  override play = async () => this.set({ isPlaying: true })
  override pause = () => this.set({ isPlaying: false })
  override seekTo = (position: number) => this.set({ position })
  override setVolume = (volume: number) => this.set({ volume })
}

function open(style: ControlStyle, value: Partial<VideoValue> = {}, autoStart = false) {
  const controller = new StillVideo(value)
  const events: ControlEvent[] = []
  const controls = new VideoControls({
    controller,
    style,
    autoStart,
    onUserControl: (event) => events.push(event),
    onExpandCollapse: async () => {},
  })
  controls.start()
  return { controller, controls, events }
}

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(async () => {
  vi.useRealTimers()
  await page.viewport(375, 812)
})

test('pauses a playing video when the controls come, and starts one that is to start', () => {
  const inline = open('material', { isPlaying: true })
  expect(inline.controller.state.isPlaying).toBe(false)
  expect(inline.events).toEqual(['PAUSE'])
  const full = open('material', {}, true)
  expect(full.controller.state.isPlaying).toBe(true)
  expect(full.events).toEqual(['PLAY'])
})

test('the controls come after a moment and fade 3 seconds after the last touch of a playing video', () => {
  const { controls } = open('cupertino')
  expect(controls.state.isHidden).toBe(true)
  vi.advanceTimersByTime(200)
  expect(controls.state.isHidden).toBe(false)
  vi.advanceTimersByTime(10_000)
  expect(controls.state.isHidden).toBe(false)

  controls.playPause()
  vi.advanceTimersByTime(2000)
  controls.mute()
  vi.advanceTimersByTime(2999)
  expect(controls.state.isHidden).toBe(false)
  vi.advanceTimersByTime(1)
  expect(controls.state.isHidden).toBe(true)
  controls.tapPicture()
  expect(controls.state.isHidden).toBe(false)
})

test('a tap on a paused picture plays it on Android and shows the buttons on iOS', () => {
  const android = open('material')
  android.controls.tapPicture()
  expect([android.controller.state.isPlaying, android.controls.state.isHidden]).toEqual([true, true])
  const ios = open('cupertino')
  ios.controls.tapPicture()
  expect([ios.controller.state.isPlaying, ios.controls.state.isHidden]).toEqual([false, false])
})

test('a video that has yet to load plays then; Android tells of it when it does', async () => {
  for (const [style, told] of [
    ['cupertino', ['PLAY']],
    ['material', []],
  ] as const) {
    const { controller, controls, events } = open(style, { isInitialized: false })
    controls.playPause()
    expect(events).toEqual(told)
    await vi.waitFor(() => expect(controller.state.isPlaying).toBe(true))
    expect(events).toEqual(['PLAY'])
  }
})

test('the screen, not the page, decides what the full-screen button is called', async () => {
  const { controls, events } = open('cupertino')
  await controls.expandCollapse()
  await page.viewport(812, 375)
  await controls.expandCollapse()
  expect(events).toEqual(['EXPAND', 'COLLAPSE'])
  expect(controls.state.isHidden).toBe(true)
  vi.advanceTimersByTime(300)
  expect(controls.state.isHidden).toBe(false)
})

test('skips within the video, and gives back the volume that it took', () => {
  const { controller, controls } = open('cupertino', { position: 10_000, volume: 0.8 })
  controls.skip(-15_000)
  expect(controller.state.position).toBe(0)
  for (let count = 0; count < 5; count++) controls.skip(15_000)
  expect(controller.state.position).toBe(60_000)
  controls.mute()
  expect(controller.state.volume).toBe(0)
  controls.mute()
  expect(controller.state.volume).toBe(0.8)

  const silent = open('cupertino', { volume: 0 })
  silent.controls.mute()
  expect(silent.controller.state.volume).toBe(0.5)
})

test.each([
  [0, '00:00'],
  [65_400, '01:05'],
  [3_599_999, '59:59'],
  [3_725_000, '01:02:05'],
  [36_000_000, '10:00:00'],
])('%d ms reads %s', (milliseconds, text) => {
  expect(formatDuration(milliseconds)).toBe(text)
})
