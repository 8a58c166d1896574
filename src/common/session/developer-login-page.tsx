/*
 * Shows a login form in place of the app's and leaves what was typed with the router, where
 * developerLogin reads it. The form has no answer of its own to judge by: it refreshes the user
 * and looks at finalUser afterwards. Closing the page completes the push that checkAndDo waits
 * for, which then goes on with userBloc.init.
 */
import { useId, useState } from 'react'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField } from '@/common/ui/input/text-field'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'
import { setting } from '@/platform/settings/setting'
import { finalUser, isSignedIn } from './final-user'
import { userBloc } from './user-bloc'

/** Stands in for the app's login in the developer mode; completes when it is closed. */
export const showDeveloperLoginPage = (): Promise<unknown> =>
  rootNavigator.push(<DeveloperLoginPage />, { name: 'DeveloperLoginPage' })

function DeveloperLoginPage() {
  const leave = useBackOrExit()
  const [name, setName] = useState(router.userName ?? '')
  const [password, setPassword] = useState(router.passWord ?? '')
  const [isBusy, setIsBusy] = useState(false)
  const [message, setMessage] = useState('')

  const signIn = async () => {
    // Blanks are trimmed just for this check, and the values go on as typed. developerLogin has
    // the same rule and would answer with an empty object.
    if (!name.trim() || !password.trim()) return setMessage('Tên đăng nhập hoặc mật khẩu không được để trống')
    setIsBusy(true)
    // This has to come before the refresh, since developerLogin takes the name and password from
    // the router and not as arguments.
    router.setUsernameAndPassword(name, password)
    await userBloc.refresh()
    // The marketplace token decides, so a wallet that can't be asked doesn't keep anyone here. The
    // form stays busy while it closes, and the button takes no second tap.
    if (isSignedIn(finalUser.state.user)) return leave()
    setIsBusy(false)
    setMessage('Đã có lỗi xảy ra. Bạn vui lòng thử lại!')
  }

  return (
    <BannerPage title="Đăng nhập vào Zorvo" leading={<BackButton />}>
      <form className="flex size-full flex-col bg-white" onSubmit={(event) => event.preventDefault()}>
        <Scroller className="min-h-0 grow">
          <div className="flex flex-col gap-16 p-16">
            <TextField
              value={name}
              onChange={setName}
              placeholder="Email hoặc số điện thoại"
              autoComplete="username"
            />
            <TextField
              type="password"
              value={password}
              onChange={setPassword}
              placeholder="Mật khẩu"
              autoComplete="current-password"
            />
            <AccountChoice
              onChange={(account) => {
                // Choosing an account only fills the fields: they can still be edited, and nothing
                // is sent before the button is tapped.
                setName(account.userName)
                setPassword(account.password)
              }}
            />
            <div className="flex h-60 items-center justify-center">
              {isBusy ? <LoadingIndicator /> : <p className="text-14 text-brand">{message}</p>}
            </div>
          </div>
        </Scroller>
        <BottomButton label="Đăng nhập" onTap={isBusy ? undefined : () => void signIn()} />
      </form>
    </BannerPage>
  )
}

interface Account {
  userName: string
  password: string
}

/** What the firm's developer build knows, each as "name:password". */
const accounts = setting('developerAccounts', []).map((text): Account => {
  // Only the first colon separates: "an:a:b" gives the name "an" and the password "a:b". Without a
  // colon the password is empty.
  const [userName = '', ...password] = text.split(':')
  return { userName, password: password.join(':') }
})

/**
 * The options carry the index in accounts. "0" is a non-empty string, so the first account is
 * found, while the empty option becomes -1, finds nothing and clears both fields.
 */
function AccountChoice({ onChange }: { onChange: (account: Account) => void }) {
  const id = useId()
  return (
    <div>
      <label htmlFor={id} className="mb-8 block text-14 font-bold">
        Tài khoản
      </label>
      <select
        id={id}
        className="h-48 w-full rounded-4 border border-line-strong bg-white px-16"
        onChange={({ target }) =>
          onChange(accounts[Number(target.value || -1)] ?? { userName: '', password: '' })
        }
      >
        <option value="">Không chọn</option>
        {accounts.map(({ userName }, index) => (
          <option key={userName} value={index}>
            {userName}
          </option>
        ))}
      </select>
    </div>
  )
}
