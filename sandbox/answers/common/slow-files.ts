import { HttpResponse, http } from 'msw'
import { Cubit } from '@/platform/state/cubit'

export const slowFileHost = 'https://files.zorvo.example'

/** The numbers of the files that are being fetched. */
export const filesOnTheWay = new Cubit<readonly number[]>([])

/** Files that take some seconds to come, each its own time; number 5 isn't there. */
export default [
  http.get(`${slowFileHost}/:number`, async ({ params }) => {
    const number = Number(params.number)
    filesOnTheWay.update((numbers) => [...numbers, number])
    await new Promise((resolve) => setTimeout(resolve, 2000 + number * 300))
    filesOnTheWay.update((numbers) => numbers.filter((other) => other !== number))
    return number === 5 ? new HttpResponse(null, { status: 404 }) : HttpResponse.text(`Tệp ${number}`)
  }),
]
