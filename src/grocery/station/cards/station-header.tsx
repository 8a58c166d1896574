/** The title of a list of stations. */
export const StationHeader = ({ title }: { title: string }) => (
  <h2 className="flex h-40 items-center px-16 text-12 font-medium text-body">{title}</h2>
)
