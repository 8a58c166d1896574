/*
 * Runs the worker code in real workers, which the other tests of downloads and requests replace or
 * do without. Small scripts made from text play the worker's side for `IsolateRunner`; the last
 * test loads the module's own worker files.
 */
import { expect, test } from 'vitest'
import { ok } from '../result/result'
import { files } from '../storage/files'
import { downloadFile } from './download-file'
import { isolateHttp } from './isolate-http'
import { IsolateRunner } from './isolate-runner'

const addressOf = (text: string) => URL.createObjectURL(new Blob([text], { type: 'text/plain' }))
const workerOf = (script: string) => new Worker(addressOf(script))

test('a worker waits until it is started, and ends with its answer', async () => {
  // Answers in the shape that `serveTask` posts, since the runner reads `ok` and `result` from it.
  const answering = 'onmessage = ({ data }) => postMessage({ ok: true, result: data * 2 })'
  const runner = new IsolateRunner<number, number>(workerOf(answering), 21)
  expect(runner.status).toBe('Paused')
  const result = runner.start()
  expect(runner.status).toBe('Running')
  expect(await result).toBe(42)
  // The runner stops itself before its result settles, so the status has changed by the time the
  // await returns.
  expect(runner.status).toBe('Stopped')
})

// A failure that the task reports, an error nobody caught, and a script that can't be parsed. The
// last may fail before `start`, and is kept until then.
test.each([
  ['onmessage = () => postMessage({ ok: false, message: "no picture" })', 'no picture'],
  ['onmessage = () => { throw new Error("broken") }', 'broken'],
  ['this is no script', 'SyntaxError'],
])('a worker that fails tells why: %s', async (script, message) => {
  await expect(new IsolateRunner(workerOf(script), null).start()).rejects.toThrow(message)
})

test('a worker can be stopped at any time', async () => {
  // A loop without end never reads another message, so only terminating the worker can stop it.
  const runner = new IsolateRunner(workerOf('onmessage = () => { for (;;); }'), null)
  const result = runner.start()
  runner.stop()
  await expect(result).rejects.toThrow('The worker was stopped')
})

test('requests and downloads really run in their workers', async () => {
  const url = addressOf('Xin chào')
  expect(await isolateHttp({ url })).toMatchObject({ ok: true, value: { status: 200, text: 'Xin chào' } })
  // A limit of 0 ms runs out before the worker has loaded and answered.
  expect(await isolateHttp({ url, timeout: 0 })).toMatchObject({ failure: { kind: 'timeout' } })
  expect(await downloadFile(url, 'greeting')).toEqual(ok(undefined))
  // Written in the worker and read here: both sides see the same stored files.
  expect(await (await files.read('greeting'))?.text()).toBe('Xin chào')
  await files.remove('greeting')
})
