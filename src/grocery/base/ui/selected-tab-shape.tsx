interface SelectedTabShapeProps {
  /** Its upright side is the left one; otherwise the right one. */
  isFirst: boolean
  /** Its place and size. */
  className: string
}

/** The white ground of the chosen time slot: one side leans towards its neighbour. */
export const SelectedTabShape = ({ isFirst, className }: SelectedTabShapeProps) => (
  <div className={className}>
    <svg
      viewBox="0 0 1 1"
      preserveAspectRatio="none"
      className={`block size-full fill-white ${isFirst ? '' : '-scale-x-100'}`}
      aria-hidden="true"
    >
      <path d="M1 1C.9795 1 .963 .9411 .9598 .8607L.9313 .1393C.9281 .0589 .9116 0 .8922 0H.0396C.0177 0 0 .0746 0 .1667V1Z" />
    </svg>
  </div>
)
