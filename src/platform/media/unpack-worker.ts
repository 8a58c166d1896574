/*
 * Unpacks an archive in a worker, away from the page's thread.
 */
import { serveTask } from '../transfer/isolate-runner'
import { unpack } from './unpack'

serveTask(unpack)
