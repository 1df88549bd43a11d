import { existsSync, readFileSync, rmSync } from 'node:fs'
import plist, { type PlistObject, type PlistValue } from 'plist'
import { appId, buildNumber, edit, insertBefore, linkHost, plainHost, set, VITE_WECHAT_APP_ID, version, write } from './settings.ts'
import { addPlist, addTexts } from './xcodeFiles.ts'

const app = 'ios/App/App'
/** The first whose web view knows everything that the app is written with. */
const oldestIos = '17.0'

/** An app speaks the phone's language only when it has texts of its own in it. */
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

/** What the service learns of its users, by Apple's names. */
const collected = {
  UserID: 'AppFunctionality',
  DeviceID: 'AppFunctionality',
  Name: 'AppFunctionality',
  EmailAddress: 'AppFunctionality',
  PhotosorVideos: 'AppFunctionality',
  OtherUserContent: 'AppFunctionality',
  ProductInteraction: 'Analytics',
}
/** Why plugins that say nothing of it themselves call what Apple wants a reason for. */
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
  // Under these addresses the sign-in services come back to the app.
  const schemes = [VITE_WECHAT_APP_ID, hasGoogle && (readPlist(googleFile).REVERSED_CLIENT_ID as string)].filter((scheme) => !!scheme)
  const portrait = ['UIInterfaceOrientationPortrait']
  return {
    ...usage.en,
    CFBundleURLTypes: schemes.map((scheme) => ({ CFBundleURLSchemes: [scheme as string] })),
    LSApplicationQueriesSchemes: ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'],
    UISupportedInterfaceOrientations: portrait,
    'UISupportedInterfaceOrientations~ipad': portrait,
    // Without it the store wants every orientation on an iPad.
    UIRequiresFullScreen: true,
    UIUserInterfaceStyle: 'Dark',
    // Only what the phone itself brings.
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

/** The attribution SDK without what reads the advertising id. The store wants to be shown where an app with it asks for that. */
const withoutTracking = '$AppsFlyerStrictMode = true\n\n'
const googlePod = `  pod 'CapacitorFirebaseAuthentication/Google', :path => '../../node_modules/@capacitor-firebase/authentication'\n`

/** WeChat's plugin names a pod that Swift cannot import. This one it can, in a static framework. */
const mendWechatPod = (spec: string) =>
  spec.includes('XCFramework')
    ? spec
    : spec.replace("'WechatOpenSDK'", "'WechatOpenSDK-XCFramework'").replace('  s.swift_version', '  s.static_framework = true\n$&')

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
  // Sign-in with Apple also comes with Firebase. A free developer account may sign neither.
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
  // WeChat's answers come as links, of which Capacitor tells its plugin nothing.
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
}
