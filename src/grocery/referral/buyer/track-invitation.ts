/** Tells analytics what the buyer does with their code, and where on the page. */
export type TrackInvitation = (values: {
  action: string
  iconName?: 'invitefriend' | 'reward'
  code?: string
  /** The application that a link was shared with. */
  cta?: string
}) => void
