import { Object3D } from 'three';
import { describe, expect, it, vi } from 'vitest';
import { Component } from './Component.ts';
import { Node3D } from './Node3D.ts';
import type { SceneHost } from './SceneHost.ts';

function scene(): SceneHost {
  const host: SceneHost = { root: new Node3D('root'), drawn: new Object3D() };
  host.root.becomeRoot(host);
  return host;
}

class Diary extends Component {
  readonly lines: string[] = [];
  friend: Node3D | undefined;
  override onAwake(): void {
    this.lines.push('awake');
  }
  override onEnable(): void {
    this.lines.push('on');
  }
  override onDisable(): void {
    this.lines.push('off');
  }
  override onDestroy(): void {
    this.lines.push('end');
  }
  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    this.friend = source.friend && nodeOf(source.friend);
  }
}

describe('hooks follow the node', () => {
  it('when it is added, activated, moved, removed and destroyed', () => {
    const { root } = scene();
    const parent = new Node3D('parent');
    const node = parent.addChild(new Node3D('node'));
    const { lines } = node.addComponent(Diary);
    expect(lines).toEqual([]);
    root.addChild(parent);
    parent.active = false;
    node.active = false;
    parent.active = true;
    expect(lines).toEqual(['awake', 'on', 'off']);
    node.active = true;
    root.addChild(node);
    expect(lines).toEqual(['awake', 'on', 'off', 'on']);
    scene().root.addChild(node);
    node.removeSelf();
    node.destroy();
    node.destroy();
    expect(lines.slice(4)).toEqual(['off', 'on', 'off', 'end']);
  });

  it('a hook that fails leaves the others running', () => {
    const { root } = scene();
    class Broken extends Component {
      override onAwake(): void {
        throw new Error('told to');
      }
    }
    const node = new Node3D('node');
    node.addComponent(Broken);
    const { lines } = node.addComponent(Diary);
    const told = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(() => root.addChild(node)).not.toThrow();
    expect(told).toHaveBeenCalledOnce();
    told.mockRestore();
    expect(lines).toEqual(['awake', 'on']);
  });

  it('a hook that deactivates its node stops the remaining hooks', () => {
    const { root } = scene();
    class Shy extends Component {
      override onEnable(): void {
        this.owner.active = false;
      }
    }
    const node = new Node3D('node');
    node.addComponent(Shy);
    const { lines } = node.addComponent(Diary);
    root.addChild(node);
    expect(lines).toEqual([]);
  });
});

describe('copies', () => {
  it('have their own components, which refer to the copied nodes', () => {
    const original = new Node3D('figure');
    const hand = original.addChild(new Node3D('Bip001 L Hand'));
    hand.transform.localPosition.set(1, 2, 3);
    hand.active = false;
    original.addComponent(Diary).friend = hand;
    original.addComponent(Diary).enabled = false;
    const copy = Node3D.instantiate(original);
    const copiedHand = copy.getChildByName('Bip001 L Hand')!;
    expect(copy.getComponent(Diary)!.friend).toBe(copiedHand);
    expect(copiedHand.active).toBe(false);
    expect(copy.getComponents(Diary).map(diary => diary.enabled)).toEqual([true, false]);
    copiedHand.transform.localPosition.x = 9;
    expect(hand.transform.localPosition.toArray()).toEqual([1, 2, 3]);
  });
});
