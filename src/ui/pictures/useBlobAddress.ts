import { useEffect, useState } from 'react'

/** An address for a picture in memory, for as long as it is shown. */
export function useBlobAddress(picture: Blob | undefined): string | undefined {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    const made = picture && URL.createObjectURL(picture)
    setAddress(made)
    return () => {
      if (made) URL.revokeObjectURL(made)
    }
  }, [picture])
  return address
}
