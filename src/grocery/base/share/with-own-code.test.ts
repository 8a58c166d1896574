import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { MetaData } from '../goods/meta-data'
import { withOwnCode } from './with-own-code'

const link = 'https://zorvo.example/grelby/san-pham/7'
const product = (share_link: string) => MetaData.read({ share_link, type: 'product' })
const shared = async (share_link: string) => (await withOwnCode(product(share_link))).rawData

test('a shared product carries the code of the buyer who shares it', async () => {
  session.user.update(UserInfo.make({ userId: '1', accessToken: 'a' }))
  const { add, requests } = answerWith(
    http.get('*/referral/config', () => HttpResponse.error(), { once: true }),
    http.get('*/referral/config', () => ogAnswer({ referral_code: 'MAI' })),
  )
  // Better without it than not at all.
  expect(await shared(link)).toEqual({ share_link: link, type: 'product' })
  expect(await shared(link)).toEqual({ share_link: `${link}?referral=MAI`, type: 'product' })
  expect(await shared(`${link}?a=1`)).toMatchObject({ share_link: `${link}?a=1&referral=MAI` })
  expect(await shared(`${link}?referral=BAN`)).toMatchObject({ share_link: `${link}?referral=BAN` })
  expect(requests).toHaveLength(2)

  session.user.update(UserInfo.make({ userId: '2', accessToken: 'b' }))
  add(http.get('*/referral/config', () => ogAnswer({ referral_code: 'LAN' })))
  expect(await shared(link)).toMatchObject({ share_link: `${link}?referral=LAN` })
})
