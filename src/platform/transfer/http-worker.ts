/*
 * Sends the one request its worker is handed and posts back the plain answer.
 */
import { serveTask } from './isolate-runner'
import { sendPlain } from './send-plain'

serveTask(sendPlain)
