import { ofBuyer } from '@/common/session/buyer'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { isLogin } from '../core/buyer'
import { wholeGroceryClient } from '../core/grocery-client'
import { MetaData } from '../goods/meta-data'
import { nested } from '../goods/product-fields'

/** The same with the buyer's own code in its link: by it, a friend who comes brings both of them a reward. */
export async function withOwnCode(metaData: MetaData): Promise<MetaData> {
  const { shareLink, rawData } = metaData
  if (shareLink === '' || /[?&]referral=/.test(shareLink)) return metaData
  const code = await fetchOwnCode()
  if (code === '') return metaData
  const separator = shareLink.includes('?') ? '&' : '?'
  const share_link = `${shareLink}${separator}referral=${encodeURIComponent(code)}`
  return MetaData.read({ ...rawData, share_link })
}

/** Empty when the buyer has none, or it can't be told in time. */
async function fetchOwnCode(): Promise<string> {
  if (!isLogin() || ownCode.state) return ownCode.state
  const answer = await wholeGroceryClient.get('/referral/config', {
    timeout: 3000,
    as: record({ data: nested(record({ code: text('referral_code') })) }),
  })
  if (answer.ok) ownCode.update(answer.value.data.code)
  return ownCode.state
}

const ownCode = ofBuyer(new Cubit(''))
