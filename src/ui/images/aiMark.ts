import { appConfig } from '../../app/config'

/** The stores outside China ask for no mark on generated pictures. */
export const showsAiMark = () => !['APP_STORE_OVERSEAS', 'GOOGLE_PLAY'].includes(appConfig.releaseChannel)
