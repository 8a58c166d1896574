import { useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { type Flavor, flavor, setFlavor } from '@/platform/settings/environment'
import { useBloc } from '@/platform/state/use-bloc'
import { restartBridge } from '../../base/client/wallet-bridge'
import { Field } from '../../base/kit/field'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { PasswordField } from '../../base/kit/password-field'

interface TesterFormProps {
  title: string
  nameLabel: string
  passwordLabel: string
  /** Those that can be signed in to. */
  environments: Partial<Record<Flavor, string>>
  /** "name:password", as the build's settings know it. */
  account: string
  button: string
  /** Signs in, and leads on. */
  onSubmit: (name: string, password: string) => Promise<unknown>
}

/** Lets a tester sign in to one of the environments. */
export function TesterForm({ account, environments, onSubmit, ...texts }: TesterFormProps) {
  const [name, setName] = useState(() => account.split(':')[0] ?? '')
  const [password, setPassword] = useState(() => account.split(':').slice(1).join(':'))
  const [isBusy, setIsBusy] = useState(false)
  const chosen = useBloc(flavor)

  const submit = async () => {
    setIsBusy(true)
    await onSubmit(name.trim(), password.trim())
    setIsBusy(false)
  }
  return (
    <PageFrame title={texts.title} isLoading={isBusy}>
      <div className="flex flex-col gap-16 py-24">
        <Field title={texts.nameLabel} value={name} onChange={setName} />
        <PasswordField title={texts.passwordLabel} value={password} onChange={setPassword} />
        <RadioGroup label="Environment" className="flex flex-wrap gap-24 px-16 text-14">
          {Object.entries(environments).map(([id, label]) => (
            <Radio key={id} isChosen={id === chosen} onChoose={() => chooseEnvironment(id)}>
              {label}
            </Radio>
          ))}
        </RadioGroup>
        <MainButton
          label={texts.button}
          isDisabled={!name || !password}
          onTap={() => void submit()}
          className="mx-16"
        />
      </div>
    </PageFrame>
  )
}

/** Its services want keys of their own. */
export function chooseEnvironment(name: string): void {
  setFlavor(name)
  void restartBridge()
}
