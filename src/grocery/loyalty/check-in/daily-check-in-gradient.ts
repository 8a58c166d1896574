/** The green ground of the check-in's pages. */
export const dailyCheckInGradient = 'bg-[linear-gradient(#83d492,#b5ee9a_23%,#20b70f_61%,#b6e4c2_90%,white)]'
