/** Lets everything run that is due by now, or within `ms`. */
export const bekle = (ms = 0): Promise<void> => new Promise((gecti) => setTimeout(gecti, ms))
