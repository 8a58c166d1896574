/*
 * Answers a wallet top-up without keeping any state: a request that only checks beforehand gets a
 * validation error with a phone number, and the others get an empty answer.
 */
import { http } from 'msw'
import { readBool, readMap } from '@/platform/json/readers'
import { ogAnswer } from './core'

export default [
  /** Nobody collects money at the sample buyer's home. */
  http.post('*/grelby-wallet/top-up', async ({ request }) => {
    const { is_check_before_top_up } = readMap(await request.json())
    if (!readBool(is_check_before_top_up)) return ogAnswer({})
    return ogAnswer({
      is_validate_error: true,
      title: 'Khu vực của bạn chưa hỗ trợ',
      message: 'Gọi <a href="tel:19001000">1900 1000</a> để được hướng dẫn.',
    })
  }),
]
