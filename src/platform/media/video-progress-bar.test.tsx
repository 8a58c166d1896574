import { sampleVideo } from 'sandbox/answers/common/sample-video'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { VideoController } from './video-controller'
import { MaterialVideoProgressBar } from './video-progress-bar'

const colors = { playedColor: 'red', bufferedColor: 'grey', handleColor: 'red', backgroundColor: 'white' }

// Drawing the clip takes a while on a busy machine.
const clip = await sampleVideo()

test('moves the video to where it is tapped or dragged, and holds it meanwhile', async () => {
  const controller = new VideoController(URL.createObjectURL(clip))
  const onDragStart = vi.fn()
  const onDragEnd = vi.fn()
  const screen = await render(
    <div style={{ position: 'absolute', left: 20, width: 200, height: 48 }}>
      <MaterialVideoProgressBar {...{ controller, colors, onDragStart, onDragEnd }} />
    </div>,
  )
  const bar = screen.getByRole('slider').element()
  bar.setPointerCapture = () => {}
  const point = (type: string, clientX: number) =>
    bar.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true }))

  point('pointerdown', 70)
  point('pointerup', 70)
  expect(controller.state.position).toBe(0)
  await controller.initialize()
  await vi.waitFor(() => expect(controller.state.buffered).toHaveLength(1))

  point('pointerdown', 70)
  point('pointerup', 70)
  expect(controller.state.position).toBe(10_000)
  expect(onDragStart).not.toHaveBeenCalled()

  controller.setVolume(0)
  await controller.play()
  point('pointerdown', 70)
  point('pointermove', 120)
  expect(controller.state).toMatchObject({ isPlaying: false, position: 20_000 })
  expect(onDragStart).toHaveBeenCalledOnce()
  point('pointermove', 900)
  expect(controller.state.position).toBe(40_000)
  point('pointermove', 120)
  point('pointerup', 120)
  expect(onDragEnd).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(controller.state.isPlaying).toBe(true))
  controller.dispose()
})
