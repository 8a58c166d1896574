/** The two wheels of fortune: that of the sales, and the one whose turns are earned by missions. */
export type WheelKind = 'sale' | 'missions'
