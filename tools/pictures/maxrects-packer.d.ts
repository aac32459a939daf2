// The package calls its main file an ES module, which it is not; the one that is has no types.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
