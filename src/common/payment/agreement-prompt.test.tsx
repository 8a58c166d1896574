/*
 * Checks AgreementPrompt with a payment configuration that first fails and then arrives: consent
 * starts as given, and the button for the terms works only when the category has an address.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { AgreementPrompt } from './agreement-prompt'
import { paymentConfig } from './config-api'

test('the buyer agrees until they say otherwise; the terms can be read once their address is known', async () => {
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
  // The configuration is kept for the whole module, so one loaded earlier would hide the failure
  // set up below.
  paymentConfig.update(undefined)
  const { add } = answerWith(http.get('*/payment/config', () => HttpResponse.error()))
  const prompt = (category: string) => (
    <AgreementPrompt category={category}>
      {(isAgreed) => <p>{isAgreed ? 'Thanh toán' : 'Chưa đồng ý'}</p>}
    </AgreementPrompt>
  )
  const screen = await render(prompt('train'))
  await expect.element(screen.getByText('Thanh toán')).toBeVisible()
  await screen.getByRole('checkbox').click()
  await expect.element(screen.getByText('Chưa đồng ý')).toBeVisible()
  const terms = screen.getByRole('button', { name: 'điều khoản mua dịch vụ' })
  await expect.element(terms).toBeDisabled()

  // Only the trains' terms get an address here.
  const serviceConfig = { TRAIN_PAYMENT_TERMS_URL: 'https://help.zorvo.example/ve-tau' }
  add(
    http.get('*/payment/config', () => HttpResponse.json({ error: { status: 1 }, data: { serviceConfig } })),
  )
  // The prompt asks for the configuration once, when it is mounted; a rerender alone would not ask
  // again.
  await screen.unmount()
  const again = await render(prompt('train'))
  await expect.element(terms).toBeEnabled()
  // Another category reads paymentTermsUrl, which this answer lacks, so the button is disabled
  // again.
  await again.rerender(prompt('bus-ticket'))
  await expect.element(terms).toBeDisabled()
})
