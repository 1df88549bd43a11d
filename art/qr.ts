// The smallest QR code (21 by 21, error correction M), which holds up to 14 characters.

const size = 21

export function qrCode(text: string): boolean[][] {
  const bytes = [...new TextEncoder().encode(text)]
  if (bytes.length > 14) throw new Error(`'${text}' is too long for the smallest QR code`)

  // Byte mode, the length, the text, the end mark, then filling to 16 bytes.
  let bits = `0100${bytes.length.toString(2).padStart(8, '0')}${bytes.map((b) => b.toString(2).padStart(8, '0')).join('')}0000`
  for (let i = 0; bits.length < 128; i++) bits += i % 2 ? '00010001' : '11101100'
  const data = bits.match(/.{8}/g)?.map((b) => Number.parseInt(b, 2)) ?? []
  const stream = [...data, ...correction(data, 10)].map((b) => b.toString(2).padStart(8, '0')).join('')

  const dark = Array.from({ length: size }, () => Array<boolean>(size).fill(false))
  const taken = Array.from({ length: size }, () => Array<boolean>(size).fill(false))
  const set = (x: number, y: number, on: boolean): void => {
    dark[y][x] = on
    taken[y][x] = true
  }
  for (const [cx, cy] of [
    [3, 3],
    [17, 3],
    [3, 17],
  ])
    for (let y = -4; y <= 4; y++)
      for (let x = -4; x <= 4; x++) {
        const ring = Math.max(Math.abs(x), Math.abs(y))
        if (dark[cy + y]?.[cx + x] !== undefined) set(cx + x, cy + y, ring !== 2 && ring !== 4)
      }
  for (let i = 8; i < 13; i++) {
    set(i, 6, i % 2 === 0)
    set(6, i, i % 2 === 0)
  }

  // Level M with mask 0, protected by its own code.
  const format = '101010000010010'
  for (let i = 0; i < 15; i++) {
    const on = format[i] === '1'
    set(i < 6 ? i : i < 8 ? i + 1 : 8, i < 8 ? 8 : i === 8 ? 7 : 14 - i, on)
    set(i < 7 ? 8 : size - 15 + i, i < 7 ? size - 1 - i : 8, on)
  }
  set(8, size - 8, true)

  let at = 0
  for (let right = size - 1; right > 0; right -= right === 8 ? 3 : 2)
    for (let step = 0; step < size; step++)
      for (const x of [right, right - 1]) {
        const upwards = ((right + (right < 6 ? 1 : 0)) & 2) === 0
        const y = upwards ? size - 1 - step : step
        if (taken[y][x]) continue
        dark[y][x] = (stream[at++] === '1') !== ((x + y) % 2 === 0)
      }
  return dark
}

/** Reed-Solomon bytes over the field of 256 elements. */
function correction(data: number[], count: number): number[] {
  const times = (a: number, b: number): number => {
    let product = 0
    for (let i = 7; i >= 0; i--) product = (product << 1) ^ ((product >> 7) * 0x11d) ^ (((b >> i) & 1) * a)
    return product
  }
  let generator = [1]
  for (let i = 0, root = 1; i < count; i++, root = times(root, 2))
    generator = [...generator, 0].map((g, j) => g ^ times(generator[j - 1] ?? 0, root))
  const rest = [...data, ...Array<number>(count).fill(0)]
  for (let i = 0; i < data.length; i++) {
    const factor = rest[i]
    for (let j = 0; j <= count; j++) rest[i + j] ^= times(generator[j], factor)
  }
  return rest.slice(data.length)
}
