/** The app's page in the store; start-up takes over the address that the host names. */
export const storePage = { url: import.meta.env?.VITE_STORE_PAGE ?? '/store/' };
