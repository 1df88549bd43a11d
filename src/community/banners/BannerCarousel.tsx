import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { Banner } from '../../records/discovery'
import { CarouselController, PagedCarousel } from '../../ui/lists/PagedCarousel'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { openBannerLink } from '../openers'
import styles from './BannerCarousel.module.css'

const timeOfOne = 3000

/** Banners that take turns; each leads somewhere in the app. */
export const BannerCarousel = observer(function BannerCarousel({ banners }: { banners: readonly Banner[] }) {
  const [carousel] = useState(() => new CarouselController())
  if (!banners.length) return null
  const slide = (index: number) => {
    const banner = banners[index]
    return (
      banner && (
        <NetworkImageView url={banner.image} className={styles.banner} label={banner.name} onTap={() => void openBannerLink(banner)} />
      )
    )
  }
  return (
    <div className={styles.carousel}>
      <PagedCarousel
        className={styles.slides}
        itemCount={banners.length}
        itemBuilder={slide}
        controller={carousel}
        wraps={banners.length > 1}
        autoplay={timeOfOne}
      />
      {banners.length > 1 && (
        <div className={styles.dots}>
          {banners.map((banner, index) => (
            <span key={banner.id ?? index} className={index === carousel.index ? styles.current : ''} />
          ))}
        </div>
      )}
    </div>
  )
})
