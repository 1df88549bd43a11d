import { existsSync, readFileSync, rmSync } from 'node:fs'
import plist, { type PlistObject, type PlistValue } from 'plist'
import {
  appId,
  buildNumber,
  edit,
  insertBefore,
  linkHost,
  plainHost,
  replace,
  set,
  VITE_WECHAT_APP_ID,
  version,
  write,
} from './settings.ts'
import { addPlist, addTexts } from './xcodeFiles.ts'

const app = 'ios/App/App'
/** The first version whose web view supports everything that the app uses. */
const oldestIos = '17.0'

/** iOS only shows its own texts in a language if the app has texts in it. */
const usage = {
  en: {
    NSCameraUsageDescription: 'Nuvra takes pictures for your characters and stories, and scans codes.',
    NSPhotoLibraryUsageDescription: 'Nuvra shows the pictures that you choose for your characters and stories.',
    NSPhotoLibraryAddUsageDescription: 'Nuvra saves the pictures that it drew for you.',
  },
  ja: {
    NSCameraUsageDescription: 'キャラクターや物語に使う写真の撮影と、コードの読み取りに使用します。',
    NSPhotoLibraryUsageDescription: 'キャラクターや物語に使う画像を選ぶために使用します。',
    NSPhotoLibraryAddUsageDescription: 'Nuvraが描いた画像を保存するために使用します。',
  },
  'zh-Hans': {
    NSCameraUsageDescription: '用于为你的角色和故事拍照，以及扫描二维码。',
    NSPhotoLibraryUsageDescription: '用于为你的角色和故事选择图片。',
    NSPhotoLibraryAddUsageDescription: '用于保存 Nuvra 为你绘制的图片。',
  },
  'zh-Hant': {
    NSCameraUsageDescription: '用於為你的角色和故事拍照，以及掃描 QR Code。',
    NSPhotoLibraryUsageDescription: '用於為你的角色和故事選擇圖片。',
    NSPhotoLibraryAddUsageDescription: '用於儲存 Nuvra 為你繪製的圖片。',
  },
}
const languages = Object.keys(usage) as (keyof typeof usage)[]

/** The data that the service collects, by Apple's names. */
const collected = {
  UserID: 'AppFunctionality',
  DeviceID: 'AppFunctionality',
  Name: 'AppFunctionality',
  EmailAddress: 'AppFunctionality',
  PhotosorVideos: 'AppFunctionality',
  OtherUserContent: 'AppFunctionality',
  ProductInteraction: 'Analytics',
}
/** The reasons for using certain functions, which Apple requires, for plugins that do not give them. */
const reasons = { UserDefaults: 'CA92.1', FileTimestamp: 'C617.1' }
const privacy = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: Object.entries(collected).map(([type, purpose]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: [`NSPrivacyCollectedDataTypePurpose${purpose}`],
  })),
  NSPrivacyAccessedAPITypes: Object.entries(reasons).map(([type, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${type}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
}

const googleFile = `${app}/GoogleService-Info.plist`
const readPlist = (file: string) => plist.parse(readFileSync(file, 'utf8')) as PlistObject
const writePlist = (file: string, value: PlistValue) => write(file, `${plist.build(value)}\n`)

function infoEntries(hasGoogle: boolean): Record<string, PlistValue | undefined> {
  // The sign-in services return to the app by these addresses.
  const schemes = [VITE_WECHAT_APP_ID, hasGoogle && (readPlist(googleFile).REVERSED_CLIENT_ID as string)].filter((scheme) => !!scheme)
  const portrait = ['UIInterfaceOrientationPortrait']
  return {
    ...usage.en,
    CFBundleURLTypes: schemes.map((scheme) => ({ CFBundleURLSchemes: [scheme as string] })),
    LSApplicationQueriesSchemes: ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'],
    UISupportedInterfaceOrientations: portrait,
    'UISupportedInterfaceOrientations~ipad': portrait,
    // Without this, the App Store requires all orientations on an iPad.
    UIRequiresFullScreen: true,
    UIUserInterfaceStyle: 'Dark',
    // The app only uses encryption that is part of iOS.
    ITSAppUsesNonExemptEncryption: false,
    NSAppTransportSecurity: plainHost ? { NSAllowsLocalNetworking: true } : undefined,
  }
}

const buildSettings = {
  CURRENT_PROJECT_VERSION: buildNumber,
  IPHONEOS_DEPLOYMENT_TARGET: oldestIos,
  MARKETING_VERSION: version,
  PRODUCT_BUNDLE_IDENTIFIER: appId,
}

/**
 * Uses the attribution SDK without the part that reads the advertising id. With it, the App Store would require the app to
 * ask for permission to track.
 */
const withoutTracking = '$AppsFlyerStrictMode = true\n\n'
const googlePod = `  pod 'CapacitorFirebaseAuthentication/Google', :path => '../../node_modules/@capacitor-firebase/authentication'\n`

/** Replaces the pod that WeChat's plugin uses, which cannot be imported in Swift, by one that can, in a static framework. */
const mendWechatPod = (spec: string) =>
  spec.includes('XCFramework')
    ? spec
    : spec.replace("'WechatOpenSDK'", "'WechatOpenSDK-XCFramework'").replace('  s.swift_version', '  s.static_framework = true\n$&')

/** Plugins are called on a thread of their own. From there, these windows may fail to open. */
const signInWindows = {
  'node_modules/@capacitor-firebase/authentication/ios/Plugin/Handlers/AppleAuthProviderHandler.swift': 'self.startSignInWithAppleFlow()',
  'node_modules/@capgo/capacitor-social-login/ios/Sources/SocialLoginPlugin/OAuth2Provider.swift': 'session.start()',
}

export function setUpIos() {
  const hasGoogle = existsSync(googleFile)
  rmSync(`${app}/Assets.xcassets/Splash.imageset`, { recursive: true, force: true })
  for (const language of languages) {
    const lines = Object.entries(usage[language]).map(([key, text]) => `"${key}" = "${text}";\n`)
    write(`${app}/${language}.lproj/InfoPlist.strings`, lines.join(''))
  }
  const info = { ...readPlist(`${app}/Info.plist`), ...infoEntries(hasGoogle) }
  writePlist(`${app}/Info.plist`, Object.fromEntries(Object.entries(info).filter(([, value]) => value !== undefined)) as PlistObject)
  writePlist(`${app}/PrivacyInfo.xcprivacy`, privacy)
  // Firebase includes signing in with Apple as well. A free developer account cannot sign an app with either of these.
  writePlist(`${app}/App.entitlements`, {
    ...(hasGoogle && { 'com.apple.developer.applesignin': ['Default'] }),
    ...(linkHost && { 'com.apple.developer.associated-domains': [`applinks:${linkHost}`] }),
  })

  edit('ios/App/App.xcodeproj/project.pbxproj', (project) => {
    project = addTexts(addPlist(project, 110, 'PrivacyInfo.xcprivacy'), languages)
    project = hasGoogle ? addPlist(project, 120, 'GoogleService-Info.plist') : project.replace(/^.*GoogleService-Info\.plist.*\n/gm, '')
    for (const [name, value] of Object.entries(buildSettings)) project = set(project, new RegExp(`\\b${name} = (.+);`, 'g'), value)
    const entitlements = 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n'
    return project.includes(entitlements) ? project : project.replace(/^(\t+)CODE_SIGN_STYLE/gm, `$1${entitlements}$&`)
  })
  // WeChat answers with links, which Capacitor does not pass on to the plugin.
  edit(`${app}/SceneDelegate.swift`, (delegate) =>
    insertBefore(
      delegate,
      '        SceneDelegateProxy.shared.scene(scene, continue: userActivity)',
      '        NotificationCenter.default.post(name: Notification.Name("capacitorContinueUserActivity"), object: ["userActivity": userActivity])\n',
    ),
  )
  edit('ios/App/Podfile', (podfile) => {
    podfile = set(podfile, /platform :ios, '(.+)'/, oldestIos).replace(googlePod, '')
    podfile = insertBefore(podfile, "target 'App' do", withoutTracking)
    return hasGoogle ? insertBefore(podfile, '  # Add your Pods here', googlePod) : podfile
  })
  edit('node_modules/@capgo/capacitor-wechat/CapgoCapacitorWechat.podspec', mendWechatPod)
  for (const [file, open] of Object.entries(signInWindows))
    edit(file, (plugin) => replace(plugin, open, `DispatchQueue.main.async { ${open} }`))
}
