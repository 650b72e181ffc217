const sesler = new Map<string, HTMLAudioElement>()

/** Plays a short sound from its start, cutting off an earlier playback of the same one. */
export async function sesCal(adres: string): Promise<void> {
  const ses = sesler.get(adres) ?? new Audio(adres)
  sesler.set(adres, ses)
  ses.currentTime = 0
  await ses.play()
}
