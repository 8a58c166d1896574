import { sha256 } from '@/platform/crypto/digest'
import { toBase64 } from '@/platform/format/base64'
import { channel } from '@/platform/host/host'
import { form } from '@/platform/http/address'
import { createClient } from '@/platform/http/client'
import { text } from '@/platform/json/fields'
import { readMap, readText } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { setting } from '@/platform/settings/setting'
import { readClaims } from '../base/client/read-claims'
import { openBankPage } from '../base/kit/bank-page'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Lets the user choose a Google account and sign in with it; null when they turned away. */
    '/channel/tirsel.plugin account:signInWithGoogle'(): EmployeeProof | null
  }
}

/** What an employer's directory gives those who sign in. The service checks it; never log or save it. */
export interface EmployeeProof {
  idToken: string
  accessToken: string
  email: string
}

/** `left` when the buyer turned away. */
type SignIn = EmployeeProof | 'left' | 'failed'

/** Lets the buyer sign in as their employer's staff do; nothing for an employer of whom that isn't known. */
export function employeeSignIn(companyId: number | undefined): (() => Promise<SignIn>) | undefined {
  if (companyId === 1) return signInWithGoogle
  return companyId === 2 ? signInWithAzure : undefined
}

async function signInWithGoogle(): Promise<SignIn> {
  const answer = await channel('/channel/tirsel.plugin').call('account:signInWithGoogle')
  if (!answer.ok) return 'failed'
  if (answer.value === null) return 'left'
  const { idToken, accessToken, email } = readMap(answer.value)
  return proofOf(readText(idToken), readText(accessToken), readText(email))
}

/** By a page that ends on an address of ours with a code, for which the directory then gives the tokens. */
async function signInWithAzure(): Promise<SignIn> {
  const [verifier, state] = [randomText(), randomText()]
  const question = form({
    client_id: clientId,
    response_type: 'code',
    response_mode: 'query',
    redirect_uri: wayBack,
    scope: 'openid profile email',
    prompt: 'select_account',
    state,
    code_challenge: urlSafe(bytesOf(sha256(verifier))),
    code_challenge_method: 'S256',
  })
  const end = await openBankPage({
    title: 'Đăng nhập',
    url: `${directory}/authorize?${question}`,
    stopAt: `^${wayBack.replace(/\W/g, '\\$&')}([?#]|$)`,
  })
  if (end === undefined) return 'left'
  const answer = parseAddress(end)?.searchParams
  const code = answer?.get('code')
  // An answer to another question may be somebody else's.
  if (!code || answer?.get('state') !== state)
    return answer?.get('error') === 'access_denied' ? 'left' : 'failed'
  const tokens = await createClient({ base: () => directory }).post(
    '/token',
    form({
      client_id: clientId,
      grant_type: 'authorization_code',
      redirect_uri: wayBack,
      code,
      code_verifier: verifier,
    }),
    { as: record({ idToken: text('id_token'), accessToken: text('access_token') }) },
  )
  return tokens.ok ? proofOf(tokens.value.idToken, tokens.value.accessToken) : 'failed'
}

function proofOf(idToken: string, accessToken: string, email = ''): SignIn {
  if (!idToken || !accessToken) return 'failed'
  const claims = readClaims(idToken)
  return {
    idToken,
    accessToken,
    email: email || readText(claims?.email) || readText(claims?.preferred_username),
  }
}

const directory = setting('payLater.directory', 'https://login.microsoftonline.com/organizations/oauth2/v2.0')
const clientId = setting('payLater.directoryClient', 'tirsel-pay-later')
const wayBack = setting('payLater.wayBack', 'https://web.tirsel.example/pay-later/signed-in')

const randomText = (): string => urlSafe(crypto.getRandomValues(new Uint8Array(32)))

const urlSafe = (bytes: Uint8Array): string =>
  toBase64(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')

const bytesOf = (hex: string): Uint8Array =>
  Uint8Array.from(hex.match(/../g) ?? [], (digits) => Number.parseInt(digits, 16))
