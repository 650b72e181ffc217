/** What the stand-in servers and the app built for them must agree on. */
export const uygulamaKimligi = 'c0a8f4d2-5b3e-4e17-9c86-1f7d2a4b6e95'

/** The address of the web panel; printed codes are addresses below it. */
export const webTabani = 'https://panel.veyrano.example'
