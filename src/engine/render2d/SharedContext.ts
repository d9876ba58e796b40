/** The one canvas and WebGL context that the 2D layer and everything else draw with. */
export interface SharedContext {
  readonly canvas: HTMLCanvasElement;
  readonly gl: WebGL2RenderingContext;
}

/** Where and how a drawing lands in this frame. */
export interface SharedFrame extends SharedContext {
  /** The drawing buffer in device pixels, as it lies on the page. */
  readonly width: number;
  readonly height: number;
  /**
   * In a tall window the stage stands turned by 90° clockwise, and what is drawn has to be turned with it: the stage's
   * right is the buffer's bottom. The picture's own aspect is then height over width.
   */
  readonly turned: boolean;
  /** What to draw into: null is the canvas, anything else a picture that a filter or a mask of the 2D layer asked for. */
  readonly framebuffer: WebGLFramebuffer | null;
  /** The node's alpha times that of all its parents. */
  readonly alpha: number;
}

/**
 * A node of the 2D tree that draws itself, between its 2D neighbours: a 3D scene. The node sets `shared` to one of these
 * and needs nothing else; position, order, `visible` and `active` are the node's own.
 */
export interface SharedDrawing {
  /**
   * Draws with the shared context. It finds the context in any state and may leave it in any state. It must not clear
   * colours. Never called without a renderer.
   */
  draw(frame: SharedFrame): void;
  /** The context was lost: everything on the graphics card is gone. `draw` is called again once there is a new one. */
  contextLost?(): void;
}
