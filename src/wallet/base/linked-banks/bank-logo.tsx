import { Picture } from '../kit/picture'
import { logoAddress } from './bank-texts'

interface BankLogoProps {
  url: string | undefined
  /** The bank's name, where no text beside it says it. */
  name?: string | undefined
}

/** A bank's logo on a white coin. */
export const BankLogo = ({ url, name }: BankLogoProps) => (
  <span className="grid size-42 shrink-0 place-items-center overflow-hidden rounded-full bg-white shadow-[0_1px_4px_rgb(0_0_0/8%)]">
    <Picture url={logoAddress(url)} alt={name} width={28} height={28} />
  </span>
)
