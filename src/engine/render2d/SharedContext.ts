/** The canvas and its WebGL context, which the 2D layer shares with everything else that draws. */
export interface SharedContext {
  readonly canvas: HTMLCanvasElement;
  readonly gl: WebGL2RenderingContext;
}

/** The target of a drawing in this frame. */
export interface SharedFrame extends SharedContext {
  /** The size of the drawing buffer in physical pixels. */
  readonly width: number;
  readonly height: number;
  /**
   * In a window that is taller than wide the stage is rotated by 90° clockwise, and the drawing must be rotated too: the
   * stage's right is the buffer's bottom, and the picture's aspect ratio is height / width.
   */
  readonly turned: boolean;
  /** The target to draw into. Null is the canvas; anything else belongs to a filter or mask of the 2D layer. */
  readonly framebuffer: WebGLFramebuffer | null;
  /** The node's alpha times that of all its parents. */
  readonly alpha: number;
}

/**
 * Implemented by something that draws itself with WebGL between 2D nodes, such as a 3D scene. Set it as a node's
 * `shared`. Position, order and visibility are those of the node.
 */
export interface SharedDrawing {
  /**
   * Draws with the shared context. It finds the context in any state and may leave it in any state. It must not clear
   * colours. Never called without a renderer.
   */
  draw(frame: SharedFrame): void;
  /** Called when the WebGL context is lost, with everything on the graphics card. `draw` is called again once it has been restored. */
  contextLost?(): void;
}
