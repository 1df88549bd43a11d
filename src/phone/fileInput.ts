interface Wanted {
  accept: string
  capture?: string
}

/** Returns the file that the user chose, or nothing if they cancelled. */
export const askForFile = (wanted: Wanted) =>
  new Promise<File | undefined>((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...wanted })
    const end = () => {
      input.remove()
      resolve(input.files?.[0])
    }
    input.onchange = end
    input.oncancel = end
    // Added to the page, or WebKit may delete the input while the user is still choosing a file.
    document.body.append(input)
    input.click()
  })
