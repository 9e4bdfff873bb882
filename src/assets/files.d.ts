// The bundler gives a shipped file as a number on phones and as an address in the browser.
declare module '*.ttf' {
  const file: number;
  export default file;
}
declare module '*.woff2' {
  const file: number;
  export default file;
}
declare module '*.png' {
  const file: number;
  export default file;
}
declare module '*.webp' {
  const file: number;
  export default file;
}
declare module '*.css';
