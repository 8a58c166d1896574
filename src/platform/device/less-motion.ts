/** Whether the phone's owner asked for less motion: then nothing moves by itself. */
export const wantsLessMotion = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches
