/** The code of an invitation link that was opened before anybody was signed in. The last step of signing up offers it. */
export const pendingInvitation: { code?: string } = {}
