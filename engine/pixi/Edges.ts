/** Milliseconds between two looks whether the pixels have come. */
const LOOK = 3;
/** So often: a browser that has lost its picture never answers. */
const LOOKS = 3000;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Gets the picture's outermost columns out of the graphics card, between the frames and without waiting for it. */
export class Edges {
  /** Milliseconds for which the page stood still at the last time. */
  cost = 0;

  constructor(private readonly gl: WebGL2RenderingContext) {}

  /** The same as `read`, for which the page stands still. */
  readAtOnce(): [Uint8Array, Uint8Array] {
    const { gl } = this;
    const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
    const read = (x: number) => {
      const column = new Uint8Array(4 * height);
      gl.readPixels(x, 0, 1, height, gl.RGBA, gl.UNSIGNED_BYTE, column);
      return column;
    };
    return [read(0), read(width - 1)];
  }

  /**
   * Left and right column, each from below upward with four bytes a pixel. To be called right after a picture was drawn,
   * as its pixels are gone later; null where they don't come.
   */
  async read(): Promise<[Uint8Array, Uint8Array] | null> {
    const { gl } = this;
    const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
    const column = 4 * height;
    const buffer = gl.createBuffer();
    gl.bindBuffer(gl.PIXEL_PACK_BUFFER, buffer);
    gl.bufferData(gl.PIXEL_PACK_BUFFER, 2 * column, gl.STREAM_READ);
    gl.readPixels(0, 0, 1, height, gl.RGBA, gl.UNSIGNED_BYTE, 0);
    gl.readPixels(width - 1, 0, 1, height, gl.RGBA, gl.UNSIGNED_BYTE, column);
    gl.bindBuffer(gl.PIXEL_PACK_BUFFER, null);
    const fence = gl.fenceSync(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
    if (!fence) return null;

    let looks = 0;
    do await pause(LOOK);
    while (gl.getSyncParameter(fence, gl.SYNC_STATUS) !== gl.SIGNALED && ++looks < LOOKS);
    const start = performance.now();
    const pixels = new Uint8Array(2 * column);
    gl.bindBuffer(gl.PIXEL_PACK_BUFFER, buffer);
    gl.getBufferSubData(gl.PIXEL_PACK_BUFFER, 0, pixels);
    gl.bindBuffer(gl.PIXEL_PACK_BUFFER, null);
    gl.deleteBuffer(buffer);
    gl.deleteSync(fence);
    this.cost = performance.now() - start;
    return looks < LOOKS ? [pixels.subarray(0, column), pixels.subarray(column)] : null;
  }
}
