import SVGPainter from 'zrender/lib/svg/Painter';
import { registerPainter } from 'zrender/lib/zrender.js';

type Options = ConstructorParameters<typeof SVGPainter>;

/** An SVG element as the engine describes it. */
export type Shape = Omit<ReturnType<SVGPainter['renderToVNode']>, 'elm' | 'children'> & {
  children?: Shape[];
};

/** What the engine draws on in place of an element of a page. */
export interface Paper {
  draw: (drawing: Shape) => void;
}

/** Hands each drawing over as a tree of shapes. */
class PhonePainter extends SVGPainter {
  private readonly paper: Paper;

  constructor(paper: unknown, storage: Options[1], options: Options[2]) {
    // Without a root it looks for no page.
    super(null as unknown as HTMLElement, storage, options);
    this.paper = paper as Paper;
  }

  override refresh() {
    this.paper.draw(this.renderToVNode({ willUpdate: true }));
  }
}

registerPainter('svg', PhonePainter);
