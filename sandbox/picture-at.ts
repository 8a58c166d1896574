import { getResponse, HttpResponse } from 'msw'
import { pictureHost } from './pictures'
import { sampleAnswers } from './sample-answers'

/** For the development server: a picture of the sample answers. Its drawings are asked for at the server's address. */
export async function pictureAt(path: string, server: string): Promise<Response> {
  globalThis.fetch = (input, init) => fetch(typeof input === 'string' ? new URL(input, server) : input, init)
  const answer = await getResponse(sampleAnswers, new Request(pictureHost + path))
  return answer ?? new HttpResponse(null, { status: 404 })
}

const { fetch } = globalThis
