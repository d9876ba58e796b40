import type { Class, Constructor } from '../core/classes.ts';
import type { SceneHost } from './SceneHost.ts';
import { Transform } from './Transform.ts';

declare module './SceneHost.ts' {
  interface SceneHost {
    readonly root: Node3D;
  }
}

/** The part of a component that its node needs. */
export interface Part {
  owner: Node3D;
  enabled: boolean;
  copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void;
  settle(scene: SceneHost | null): void;
  retire(): void;
}

/** A node of a 3D scene, with a transform, children and components. */
export class Node3D {
  readonly transform = new Transform();
  private $parent: Node3D | null = null;
  private readonly $children: Node3D[] = [];
  private readonly $components: Part[] = [];
  private $active = true;
  private $destroyed = false;
  /** Set on the root of a scene only. */
  private rootOf: SceneHost | null = null;
  private $scene: SceneHost | null = null;
  private isAlive = false;

  constructor(public name = '') {}

  /** Copies a node with its children and components. Skeletons and animators are independent copies. The result has no parent yet. */
  static instantiate(node: Node3D): Node3D {
    const copies = new Map<Node3D, Node3D>();
    const copy = node.copyTree(copies);
    const nodeOf = (original: Node3D) => copies.get(original) ?? original;
    for (const [from, to] of copies) from.$components.forEach((part, i) => to.$components[i]!.copyFrom(part, nodeOf));
    return copy;
  }

  get parent(): Node3D | null {
    return this.$parent;
  }

  get children(): readonly Node3D[] {
    return this.$children;
  }

  get numChildren(): number {
    return this.$children.length;
  }

  get scene(): SceneHost | null {
    return this.$scene;
  }

  get destroyed(): boolean {
    return this.$destroyed;
  }

  /** If false, the node and everything below it isn't drawn, updated or hit by rays. */
  get active(): boolean {
    return this.$active;
  }

  set active(value: boolean) {
    this.$active = value;
    this.settle();
  }

  /** Engine only: the scene that the node is in, or null if the node is inactive. */
  get sceneIfActive(): SceneHost | null {
    return this.isAlive ? this.$scene : null;
  }

  addChild<T extends Node3D>(child: T): T {
    return this.addChildAt(child, this.$children.length);
  }

  /** Adds a child, which keeps its local transform. */
  addChildAt<T extends Node3D>(child: T, index: number): T {
    if (child.$destroyed) throw new Error(`The destroyed node "${child.name}" can't be added again.`);
    child.detach();
    this.$children.splice(index, 0, child);
    child.$parent = this;
    child.transform.parent = this.transform;
    child.settle();
    return child;
  }

  getChildAt(index: number): Node3D | undefined {
    return this.$children[index];
  }

  /** Searches only direct children. */
  getChildByName(name: string): Node3D | null {
    return this.$children.find(child => child.name === name) ?? null;
  }

  removeSelf(): void {
    this.detach();
    this.settle();
  }

  /** Destroys the node with its components and children. */
  destroy(): void {
    if (this.$destroyed) return;
    this.removeSelf();
    this.$destroyed = true;
    for (const child of [...this.$children]) child.destroy();
    for (const part of this.$components) part.retire();
    this.$components.length = 0;
  }

  addComponent<T extends Part>(cls: Constructor<T>): T {
    const part = new cls();
    part.owner = this;
    this.$components.push(part);
    part.settle(this.sceneIfActive);
    return part;
  }

  /** The first component of this class or a subclass. */
  getComponent<T extends Part>(cls: Class<T>): T | null {
    for (const part of this.$components) if (part instanceof cls) return part;
    return null;
  }

  getComponents<T extends Part>(cls: Class<T>): T[] {
    return this.$components.filter((part): part is T => part instanceof cls);
  }

  get components(): readonly Part[] {
    return this.$components;
  }

  removeComponent(part: Part): void {
    const at = this.$components.indexOf(part);
    if (at < 0) return;
    this.$components.splice(at, 1);
    part.settle(null);
    part.retire();
  }

  /** Engine only: makes this node the root of a scene. Null: of none. */
  becomeRoot(scene: SceneHost | null): void {
    this.rootOf = scene;
    this.settle();
  }

  private detach(): void {
    if (!this.$parent) return;
    const siblings = this.$parent.$children;
    siblings.splice(siblings.indexOf(this), 1);
    this.$parent = null;
    this.transform.parent = undefined;
  }

  /** Updates this node and its children after a change of `active`, parent or scene. */
  private settle(): void {
    const home = this.$parent ? this.$parent.$scene : this.rootOf;
    const isAlive = this.$active && home !== null && (this.$parent?.isAlive ?? true);
    if (home === this.$scene && isAlive === this.isAlive) return;
    this.$scene = home;
    this.isAlive = isAlive;
    // Read again for each component, because one of them may have deactivated the node.
    for (const part of [...this.$components]) part.settle(this.sceneIfActive);
    for (const child of [...this.$children]) child.settle();
  }

  private copyTree(copies: Map<Node3D, Node3D>): Node3D {
    const copy = new Node3D(this.name);
    copies.set(this, copy);
    copy.$active = this.$active;
    copy.transform.copyLocal(this.transform);
    for (const part of this.$components) copy.addComponent(part.constructor as Constructor<Part>).enabled = part.enabled;
    for (const child of this.$children) copy.addChild(child.copyTree(copies));
    return copy;
  }
}
