/** What a link told before anybody was signed in; the last step of signing up offers it. */
export const pendingInvitation: { code?: string } = {}
