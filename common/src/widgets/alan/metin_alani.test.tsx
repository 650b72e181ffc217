/*
 * Checks in a real browser how a text field with a limit and a number field behave inside one
 * form. The form keeps both texts in state, and its button either goes to the first field with an
 * error or appends both texts to a shared array, which the tests compare. That array outlives a
 * test, so each one empties it before it renders.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ilkHatayaGit, uzunMetin } from './hatali_alan.ts'
import { MetinAlani } from './metin_alani.tsx'
import { SayiAlani } from './sayi_alani.tsx'

const kaydedilenler: string[] = []

function Form({ kayitli = '' }: { kayitli?: string }) {
  const [not, setNot] = useState(kayitli)
  const [gun, setGun] = useState('')
  // Exactly one entry is pushed per accepted save, so comparing the whole array also proves that a
  // refused press added nothing.
  const kaydet = () => (uzunMetin() ? ilkHatayaGit() : kaydedilenler.push(`${not}|${gun}`))
  return (
    <>
      <MetinAlani etiket="Not" enFazla={10} kayitli={kayitli} deger={not} onDegisti={setNot} />
      <SayiAlani etiket="Gün" tam deger={gun} onDegisti={setGun} />
      <button type="button" onClick={kaydet}>
        Kaydet
      </button>
    </>
  )
}

const not = page.getByRole('textbox', { name: 'Not' })
const gun = page.getByRole('textbox', { name: 'Gün' })
const kaydet = page.getByRole('button', { name: 'Kaydet' })

/** As the on-screen keyboard writes a word, which is not finished yet. */
async function yazmayaBasla(metin: string) {
  // Each step sends the whole word so far, not just the next letter: '30-' goes out as '3', '30'
  // and '30-'. Nothing commits it, so the composition is still open when the test goes on.
  for (let son = 1; son <= metin.length; son += 1)
    await cdp().send('Input.imeSetComposition', {
      text: metin.slice(0, son),
      selectionStart: son,
      selectionEnd: son,
    })
}

test('a pasted text that is too long stays whole, and is not saved until it fits', async () => {
  kaydedilenler.length = 0
  await render(<Form />)
  await not.fill('0532 111 22 33')
  await kaydet.click()
  await expect.element(not).toHaveFocus()
  await expect.element(not).toHaveAccessibleDescription('En fazla 10 karakter olabilir.')
  // These keys reach the field only because the refused save has focused it. Four deletions bring
  // 14 characters down to the 10 allowed, and the 9 would be the eleventh, so it is not taken.
  await userEvent.keyboard('{End}{Backspace}{Backspace}{Backspace}{Backspace}9')
  await expect.element(not).toHaveValue('0532 111 2')
  await kaydet.click()
  expect(kaydedilenler).toEqual(['0532 111 2|'])
})

test('what was stored too long keeps a form from being saved only once it is changed', async () => {
  kaydedilenler.length = 0
  await render(<Form kayitli="0532 111 22 33" />)
  await kaydet.click()
  // Just as long as before, but no longer equal to `kayitli`, so the second press adds nothing.
  await not.fill('0532 111 22 34')
  await kaydet.click()
  expect(kaydedilenler).toEqual(['0532 111 22 33|'])
})

test('a word that the keyboard has not finished is saved as it stands', async () => {
  kaydedilenler.length = 0
  await render(<Form />)
  await gun.click()
  await yazmayaBasla('30-')
  await expect.element(gun).toHaveValue('30-')
  // Leaving the number field drops the unfinished minus.
  await not.click()
  await expect.element(gun).toHaveValue('30')
  await yazmayaBasla('Yılmaz')
  await kaydet.click()
  expect(kaydedilenler).toEqual(['Yılmaz|30'])
})
