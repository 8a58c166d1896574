/*
 * Serves downloads inside a worker, with its global scope as the port.
 */
import { serveDownloads } from './serve-downloads'

serveDownloads(self)
