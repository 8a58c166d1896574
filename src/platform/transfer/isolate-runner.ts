export type IsolateRunnerStatus = 'Paused' | 'Running' | 'Stopped'

/**
 * One task in a background worker of its own, whose file hands the task to `serveTask`. The worker loads at once but
 * waits for `start`; it ends with its first answer. Only plain data passes between the two sides.
 *
 *     new IsolateRunner(new Worker(new URL('./shrink-worker.ts', import.meta.url), { type: 'module' }), photo)
 */
export class IsolateRunner<Q, R> {
  readonly #worker: Worker
  readonly #message: Q
  readonly #result: Promise<R>
  #abandon = (_: Error) => {}
  #status: IsolateRunnerStatus = 'Paused'

  constructor(worker: Worker, message: Q) {
    this.#worker = worker
    this.#message = message
    this.#result = new Promise<R>((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<TaskOutcome<R>>) =>
        data.ok ? resolve(data.result) : reject(errorOf(data))
      worker.onmessageerror = () => reject(new Error("The worker's answer can't be read"))
      worker.onerror = (event) => {
        event.preventDefault()
        reject(new Error(event.message || "The worker can't be loaded"))
      }
      this.#abandon = reject
    }).finally(() => this.stop())
    // A worker that fails before it is started tells so when it is.
    this.#result.catch(() => {})
  }

  get status(): IsolateRunnerStatus {
    return this.#status
  }

  /** Lets the worker run, and completes with its result; what the task throws is thrown here. */
  start(): Promise<R> {
    if (this.#status === 'Paused') {
      this.#status = 'Running'
      this.#worker.postMessage(this.#message)
    }
    return this.#result
  }

  /** Ends the worker, whatever it is doing. */
  stop(): void {
    if (this.#status === 'Stopped') return
    this.#status = 'Stopped'
    this.#worker.terminate()
    this.#abandon(new Error('The worker was stopped'))
  }
}

/** Inside a worker: runs the task on the one message that comes, and answers with its result or its failure. */
export function serveTask<Q, R>(task: (message: Q) => R | Promise<R>): void {
  self.onmessage = async ({ data }: MessageEvent<Q>) => {
    self.postMessage(await outcomeOf(() => task(data)))
  }
}

type TaskOutcome<R> = { ok: true; result: R } | { ok: false; message: string; stack: string | undefined }

async function outcomeOf<R>(run: () => R | Promise<R>): Promise<TaskOutcome<R>> {
  try {
    return { ok: true, result: await run() }
  } catch (error) {
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: undefined }
    return { ok: false, message, stack }
  }
}

function errorOf({ message, stack }: { message: string; stack: string | undefined }): Error {
  const error = new Error(message)
  if (stack) error.stack = stack
  return error
}
