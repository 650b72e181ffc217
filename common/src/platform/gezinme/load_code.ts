import { LoadError } from '../hatalar.ts'

const outdated = 'outdated'

/** Fetches a part of the app's code. Its files are gone once the server has another release. */
export async function loadCode<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load()
  } catch (cause) {
    const gone = await isOutdated()
    if (gone) dispatchEvent(new Event(outdated))
    throw new LoadError(gone, cause)
  }
}

/** Starts a worker, whose code is fetched like all other. It has to send a first message once it can work. */
export function startWorker(start: () => Worker): Promise<Worker> {
  return loadCode(
    () =>
      new Promise((ready, failed) => {
        const worker = start()
        worker.onmessage = () => ready(worker)
        worker.onerror = (event) => {
          worker.terminate()
          failed(event)
        }
      }),
  )
}

/** Whether the server answers with a page that starts with other files than this one. */
async function isOutdated(): Promise<boolean> {
  try {
    const answer = await fetch('/', { cache: 'no-store' })
    const page = new DOMParser().parseFromString(await answer.text(), 'text/html')
    const start = startOf(page)
    return answer.ok && start !== undefined && start !== startOf(document)
  } catch {
    return false
  }
}

function startOf(page: Document): string | null | undefined {
  return page.querySelector('script[type="module"]')?.getAttribute('src')
}

/** Calls `action` whenever code is missing because of another release. Returns the end of it. */
export function onOutdated(action: () => void): () => void {
  addEventListener(outdated, action)
  return () => removeEventListener(outdated, action)
}
