// Gives the native projects what the app needs of them beyond its plugins. Run it after `cap add`, and again when a build
// setting has changed.

import { existsSync, globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const { VITE_RELEASE_CHANNEL, VITE_UNIVERSAL_LINK, VITE_WECHAT_APP_ID } = process.env

function edit(file: string, change: (text: string) => string) {
  writeFileSync(file, change(readFileSync(file, 'utf8')))
  console.log(`✔ ${file}`)
}
const insertBefore = (text: string, place: string, part: string) => {
  if (text.includes(part)) return text
  const at = text.lastIndexOf(place)
  if (at < 0) throw new Error(`Nothing like "${place.trim()}" to put this before: ${part}`)
  return text.slice(0, at) + part + text.slice(at)
}

// ---- Android

const installsPackages = VITE_RELEASE_CHANNEL === 'APK'
const permissions = ['CAMERA', ...(installsPackages ? ['REQUEST_INSTALL_PACKAGES'] : [])]
const ownActivity = 'android:name=".MainActivity"'

// WeChat answers an activity of this name, in a package below the app's own.
const wechatActivity = `
        <activity
            android:name=".wxapi.WXEntryActivity"
            android:exported="true"
            android:launchMode="singleTask"
            android:taskAffinity="\${applicationId}"
            android:theme="@android:style/Theme.Translucent.NoTitleBar" />
`

/** Links to this domain open the app. */
const linksOf = (address: string) => `
            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" android:host="${new URL(address).host}" />
            </intent-filter>
`

const mayAskForWechat = '    <queries><package android:name="com.tencent.mm" /></queries>\n'

function setUpAndroid() {
  edit('android/app/src/main/AndroidManifest.xml', (manifest) => {
    if (VITE_UNIVERSAL_LINK) manifest = insertBefore(manifest, '        </activity>', linksOf(VITE_UNIVERSAL_LINK))
    manifest = insertBefore(manifest, '    </application>', wechatActivity)
    for (const name of permissions)
      manifest = insertBefore(manifest, '</manifest>', `    <uses-permission android:name="android.permission.${name}" />\n`)
    manifest = insertBefore(manifest, '</manifest>', mayAskForWechat)
    const portrait = `${ownActivity}\n            android:screenOrientation="portrait"`
    return manifest.includes(portrait) ? manifest : manifest.replace(ownActivity, portrait)
  })
  edit('android/variables.gradle', (variables) => insertBefore(variables, '}', '    rgcfaIncludeGoogle = true\n'))

  const [activity] = globSync('android/app/src/main/java/**/MainActivity.java')
  if (!activity) throw new Error('The Android project has no MainActivity')
  const [, ownPackage] = /^package (.+);/m.exec(readFileSync(activity, 'utf8')) ?? []
  const folder = join(dirname(activity), 'wxapi')
  mkdirSync(folder, { recursive: true })
  writeFileSync(
    join(folder, 'WXEntryActivity.java'),
    `package ${ownPackage}.wxapi;

import ee.forgr.plugin.capacitor_wechat.WechatResponseActivity;

public class WXEntryActivity extends WechatResponseActivity {}
`,
  )
}

// ---- iOS

/** The first whose web view knows everything that the app is written with. */
const oldestIos = '17.0'

const usage = {
  NSCameraUsageDescription: 'Take pictures for your characters and stories, and scan codes.',
  NSPhotoLibraryUsageDescription: 'Choose pictures for your characters and stories.',
  NSPhotoLibraryAddUsageDescription: 'Keep pictures that were drawn for you.',
}
const listOf = (texts: readonly string[]) => `<array>${texts.map((text) => `<string>${text}</string>`).join('')}</array>`

/** Under these addresses the sign-in services come back to the app. */
function ownSchemes(): string[] {
  const google = 'ios/App/App/GoogleService-Info.plist'
  const [, googleScheme] = existsSync(google)
    ? (/<key>REVERSED_CLIENT_ID<\/key>\s*<string>(.+?)</.exec(readFileSync(google, 'utf8')) ?? [])
    : []
  return [VITE_WECHAT_APP_ID, googleScheme].filter((scheme) => scheme !== undefined)
}

function setUpIos() {
  const entries: Record<string, string> = {
    ...Object.fromEntries(Object.entries(usage).map(([key, text]) => [key, `<string>${text}</string>`])),
    LSApplicationQueriesSchemes: listOf(['weixin', 'weixinULAPI']),
    CFBundleURLTypes: `<array>${ownSchemes()
      .map((scheme) => `<dict><key>CFBundleURLSchemes</key>${listOf([scheme])}</dict>`)
      .join('')}</array>`,
  }
  edit('ios/App/App/Info.plist', (info) => {
    for (const [key, value] of Object.entries(entries)) {
      info = info.replace(new RegExp(`\\t<key>${key}</key>.*\\n`), '')
      info = insertBefore(info, '</dict>\n</plist>', `\t<key>${key}</key>${value}\n`)
    }
    return info.replace(/\s*<string>UIInterfaceOrientationLandscape(Left|Right)<\/string>/g, '')
  })
  edit('ios/App/Podfile', (podfile) => podfile.replace(/platform :ios, '.+'/, `platform :ios, '${oldestIos}'`))
  edit('ios/App/App.xcodeproj/project.pbxproj', (project) => project.replace(/(IPHONEOS_DEPLOYMENT_TARGET) = .+;/g, `$1 = ${oldestIos};`))
}

if (existsSync('android')) setUpAndroid()
if (existsSync('ios')) setUpIos()
