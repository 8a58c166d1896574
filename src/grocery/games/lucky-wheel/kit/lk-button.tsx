/*
 * Draws the game's button in colours that come from lwConfigs. It listens to that bloc, so new
 * colours redraw it; only the disabled look is fixed here.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { useBloc } from '@/platform/state/use-bloc'
import { lwConfigs } from '../lw-configs'

interface LKButtonProps {
  label: string
  /** A disabled one still reports its taps. */
  style?: 'primary' | 'secondary' | 'disable'
  onTap: () => void
  /** Where it stands, and other paddings. */
  className?: string
}

/** The game's button: a thick one, in the colours of the server. */
export function LKButton({ label, style = 'primary', onTap, className = 'px-24' }: LKButtonProps) {
  const { buttons } = useBloc(lwConfigs)
  const look = style === 'disable' ? disabled : buttons[style]
  // The gradient below repeats the last colour: a and b become linear-gradient(a,b, b), which
  // leaves the lower half plain in b. A single colour thus still gives the two stops that CSS
  // needs.
  const colors = look.gradientBackgroundColors.map((color) => hexToColor(color))
  // aria-disabled only announces the state. Unlike the disabled attribute it lets clicks through,
  // so onTap still runs.
  return (
    <button
      type="button"
      aria-disabled={style === 'disable'}
      onClick={() => onTap()}
      className={`max-w-full truncate rounded-12 py-12 text-center text-16 leading-20 font-bold transition-transform duration-70 active:translate-y-2 ${className}`}
      style={{
        background: `linear-gradient(${colors.join()}, ${colors.at(-1)})`,
        boxShadow: `0 4px ${hexToColor(look.shadowColor)}`,
        textShadow: `0 2px ${hexToColor(look.textShadowColor)}`,
        color: hexToColor(look.textColor),
      }}
    >
      {label}
    </button>
  )
}

/**
 * Has the same fields as a look from the config, so the drawing needs no case of its own.
 */
const disabled = {
  gradientBackgroundColors: ['#CFD2D4', '#B7BBBF'],
  shadowColor: '#878E94',
  textShadowColor: '#9FA5A9',
  textColor: '#FFFFFF',
}
