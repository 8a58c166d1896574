import { HttpResponse } from 'msw'

/** An answer of the wallet's services that all went well. */
export const walletAnswer = (data?: unknown) =>
  HttpResponse.json({ error: { status: 1, message: '' }, ...(data !== undefined && { data }) })

/** A refusal; some come with data that a screen needs. */
export const walletRefusal = (status: number, message = '', data?: unknown) =>
  HttpResponse.json({ error: { status, message }, ...(data !== undefined && { data }) })
