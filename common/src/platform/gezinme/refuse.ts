/** Keeps an event from whoever it was meant for, and the browser from acting on it. */
export function refuse(event: Event): void {
  event.preventDefault()
  event.stopPropagation()
}
