declare module '../kit/navigator' {
  interface Routes {
    '/profile_props': { arguments: undefined }
    '/profile_props_about': { arguments: undefined }
    '/points_system_supply_invoice': { arguments: undefined }
  }
}

export {}
