interface CustomDecorateTabIndicatorProps {
  /** A CSS colour. */
  color: string
  /** The part of the tab's width that it takes. */
  widthRatio: number
  height: number
  offsetY?: number
  radius?: number
}

/** A rounded bar low in the tab: the `indicator` of a `TabBar`. */
export const CustomDecorateTabIndicator = ({
  color,
  widthRatio,
  height,
  offsetY = 0,
  radius = height,
}: CustomDecorateTabIndicatorProps) => (
  <div
    className="absolute left-1/2 -translate-x-1/2"
    style={{
      top: `calc(85% + ${offsetY - height}px)`,
      width: `${widthRatio * 100}%`,
      height,
      borderRadius: radius,
      background: color,
    }}
  />
)

/** The same, half as wide as the tab. */
export const CustomTabIndicator = ({ color }: { color: string }) => (
  <CustomDecorateTabIndicator color={color} widthRatio={0.5} height={3} radius={2} />
)
