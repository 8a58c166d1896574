/**
 * Offers the two kinds of wallet as radio buttons. The parent owns the choice: `isToGrelby`
 * decides which one is checked, and a tap only reports the value of the tapped one, so the mark
 * moves once the parent passes that value back.
 */
interface WalletChoiceProps {
  isToGrelby: boolean
  /**
   * Isn't called for the option that is already checked, as a radio button reports no change then.
   */
  onChange: (isToGrelby: boolean) => void
}

/** Into which kind of wallet the money goes. */
export const WalletChoice = ({ isToGrelby, onChange }: WalletChoiceProps) => (
  <fieldset className="px-16 pt-8">
    <legend className="pb-8 text-12 font-medium text-ink/50">Chọn ví chuyển</legend>
    <div className="grid grid-cols-2 gap-8">
      {[false, true].map((value) => (
        <label
          key={String(value)}
          className="flex h-48 items-center justify-center rounded-8 border border-line px-8 text-center text-13 has-checked:border-wallet has-checked:bg-wallet-tint has-checked:text-wallet"
        >
          <input
            type="radio"
            name="wallet"
            className="sr-only"
            checked={isToGrelby === value}
            onChange={() => onChange(value)}
          />
          {value ? 'Chuyển tiền Ví Grelby' : 'Chuyển tiền Tirsel'}
        </label>
      ))}
    </div>
  </fieldset>
)
