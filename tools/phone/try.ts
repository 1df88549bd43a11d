// Runs the app on a phone or emulator, with the stand-in back end of this computer: npm run phone:try android
import { spawn, spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { networkInterfaces } from 'node:os'

const add = { android: 'npx cap add android', ios: 'npx cap add ios --packagemanager CocoaPods' }
const platform = process.argv[2] as keyof typeof add
if (!(platform in add)) throw new Error(`Say where: npm run phone:try ${Object.keys(add).join(' or ')}`)

const { PORT = '8787', ADDRESS = addressInNetwork() } = process.env
function addressInNetwork() {
  const addresses = Object.values(networkInterfaces()).flatMap((known) => known ?? [])
  const own = addresses.find(({ family, internal }) => family === 'IPv4' && !internal)
  if (!own) throw new Error('This computer is in no network. Name its address in ADDRESS.')
  return own.address
}

const env = { ...process.env, PORT, VITE_BACK_END: `http://${ADDRESS}:${PORT}` }
function run(command: string) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env })
  if (status !== 0) process.exit(1)
}

if (!existsSync(platform)) run(add[platform])
run('npm run phone')
const backEnd = spawn(process.execPath, ['backend/main.ts'], { stdio: 'inherit', env })
process.on('exit', () => backEnd.kill())
run(`npx cap run ${platform} --no-sync`)
console.log(`\n  The phone talks to ${env.VITE_BACK_END}, until this ends with Ctrl+C.\n`)
