/*
 * Plays short generated tones through GameSounds in a real browser and counts the calls of start
 * on the audio nodes; the spy lets them through, so sounds really run and end. Before each test
 * the count and the stored switch are reset, so one test can't silence the next. Each test ends
 * with release, which closes its audio context.
 */
import { playTones } from 'sandbox/tones'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { appInFront } from '../navigation/use-route'
import { preferences } from '../storage/preferences'
import { GameSounds } from './game-sounds'

const files: Record<string, Blob> = {
  tick: playTones({ pitches: [900], length: 0.2 }),
  music: playTones({ pitches: [300, 400], length: 0.3 }),
  broken: new Blob(['<html>']),
}
/**
 * A name gives the same Blob each time, and GameSounds keeps decoded sounds by Blob. An unknown
 * name such as 'missing' gives undefined.
 */
const newSounds = () => new GameSounds({ switchKey: 'test_sound', find: async (name) => files[name] })

/** What really sounds. */
const start = vi.spyOn(AudioBufferSourceNode.prototype, 'start')

beforeEach(async () => {
  preferences.remove('test_sound')
  // Browsers play nothing before the first touch.
  await page.elementLocator(document.body).click()
  start.mockClear()
})

test('effects overlap unless they shall not, and what is missing or broken stays silent', async () => {
  const sounds = newSounds()
  // Decoding ahead matters for the count: an effect that is ready more than 400 ms after it was
  // asked for is dropped.
  await sounds.prepare(['tick'])
  await Promise.all([sounds.play('tick'), sounds.play('tick')])
  expect(start).toHaveBeenCalledTimes(2)
  // The two tones last 0.2 seconds and are still sounding, so once holds this one back.
  await sounds.play('tick', { once: true })
  expect(start).toHaveBeenCalledTimes(2)
  await sounds.play('broken')
  await sounds.play('missing')
  expect(start).toHaveBeenCalledTimes(2)
  sounds.release()
})

test('nothing sounds while it is switched off, covered or in the background, nor afterwards', async () => {
  const sounds = newSounds()
  await sounds.prepare(['tick'])
  expect(sounds.toggle()).toBe(false)
  await sounds.play('tick')
  // A new instance takes its state from the preferences, which shows that the switch was stored.
  expect(newSounds().state).toBe(false)
  expect(sounds.toggle()).toBe(true)

  sounds.pause()
  await sounds.play('tick')
  sounds.resume()

  appInFront.update(false)
  await sounds.play('tick')
  appInFront.update(true)
  // Checked only after everything is on again, so a sound that was merely put off would be
  // noticed.
  expect(start).not.toHaveBeenCalled()

  await sounds.play('tick')
  expect(start).toHaveBeenCalledTimes(1)
  sounds.release()
})

test('music starts once and goes on after a pause', async () => {
  const sounds = newSounds()
  await sounds.playMusic('music')
  await sounds.playMusic('music')
  sounds.pause()
  sounds.resume()
  // The paused source is still there, so asking for the same music only lets the context run on.
  await sounds.playMusic('music')
  expect(start).toHaveBeenCalledTimes(1)
  sounds.stop('music')
  // stop has forgotten the name, so the same music needs a new source.
  await sounds.playMusic('music')
  expect(start).toHaveBeenCalledTimes(2)
  sounds.release()
})
