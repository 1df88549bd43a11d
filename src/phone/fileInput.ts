interface Wanted {
  accept: string
  capture?: string
}

/** One file that the user chooses, or none when they thought better of it. */
export const askForFile = (wanted: Wanted) =>
  new Promise<File | undefined>((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...wanted })
    const end = () => {
      input.remove()
      resolve(input.files?.[0])
    }
    input.onchange = end
    input.oncancel = end
    // WebKit forgets an input outside the page while the user is still looking for a file.
    document.body.append(input)
    input.click()
  })
