import { beforeEach, describe, expect, it } from 'vitest';
import { BaseAction } from './BaseAction.ts';
import { BTStatus } from './BTStatus.ts';
import type { BTNode, Precondition } from './BTNode.ts';
import { BTTree } from './BTTree.ts';
import { PrioritySelector } from './PrioritySelector.ts';
import { SequenceNode } from './SequenceNode.ts';

const { Running, Success, Fail } = BTStatus;

let log: string[] = [];
beforeEach(() => (log = []));

/** A condition that tests can switch. */
const open = (isOpen = true) => {
  const made = { isOpen, activate() {}, check: () => made.isOpen };
  return made;
};

/** A leaf that logs its calls and returns one result per step. The last result repeats. */
class Leaf extends BaseAction {
  constructor(
    private readonly name: string,
    private readonly results: BTStatus[] = [Running],
    precondition: Precondition | null = null,
  ) {
    super(precondition);
  }

  override enter(): void {
    log.push(`${this.name} in`);
  }

  override execute(): BTStatus {
    log.push(this.name);
    return this.results.length > 1 ? this.results.shift()! : this.results[0]!;
  }

  override exit(): void {
    log.push(`${this.name} out`);
  }
}

function treeOf(root: BTNode, ...children: BTNode[]): BTTree {
  const tree = new BTTree();
  for (const child of children) root.addChild(child);
  tree._root = root;
  tree.activate();
  return tree;
}

/** What happens in each of the next frames. */
function frames(tree: BTTree, count: number): string[] {
  return Array.from({ length: count }, () => {
    log = [];
    tree.update();
    return log.join(', ');
  });
}

describe('a selector', () => {
  it('switches to a higher child within the same frame', () => {
    const alarm = open(false);
    const tree = treeOf(new PrioritySelector(), new Leaf('flee', [Running], alarm), new Leaf('work'));
    expect(frames(tree, 2)).toEqual(['work in, work', 'work']);
    alarm.isOpen = true;
    expect(frames(tree, 1)).toEqual(['work out, flee in, flee']);
    alarm.isOpen = false;
    expect(frames(tree, 1)).toEqual(['flee out, work in, work']);
  });

  it.each([Success, Fail])('starts from the first child after one has ended with %s', result => {
    const tree = treeOf(new PrioritySelector(), new Leaf('once', [result]), new Leaf('never'));
    expect(frames(tree, 2)).toEqual(['once in, once, once out', 'once in, once, once out']);
  });

  it('stops the running child when no condition holds', () => {
    const light = open();
    const tree = treeOf(new PrioritySelector(), new Leaf('walk', [Running], light));
    frames(tree, 1);
    light.isOpen = false;
    expect(frames(tree, 2)).toEqual(['walk out', '']);
  });
});

describe('a sequence', () => {
  it('runs one step per frame and ignores all failures except the last', () => {
    const steps = new SequenceNode();
    for (const [name, result] of [['a', Success], ['b', Fail], ['c', Success]] as const) steps.addChild(new Leaf(name, [result]));
    const tree = treeOf(new PrioritySelector(), steps);
    expect(frames(tree, 4)).toEqual(['a in, a, a out', 'b in, b, b out', 'c in, c, c out', 'a in, a, a out']);
  });

  it('restarts when the condition of the current step fails', () => {
    const door = open();
    const steps = new SequenceNode();
    steps.addChild(new Leaf('a', [Success]));
    steps.addChild(new Leaf('b', [Running], door));
    const tree = treeOf(new PrioritySelector(), steps);
    frames(tree, 2);
    door.isOpen = false;
    expect(frames(tree, 2)).toEqual(['b out', 'a in, a, a out']);
  });
});

it('a reset leaf exits once and then starts again', () => {
  const tree = treeOf(new PrioritySelector(), new Leaf('work'));
  frames(tree, 1);
  log = [];
  tree.reset();
  tree.reset();
  expect(log).toEqual(['work out']);
  expect(frames(tree, 1)).toEqual(['work in, work']);
});

it('a leaf under two parents is one leaf', () => {
  const day = open();
  const shared = new Leaf('hide');
  const first = new PrioritySelector(day);
  const second = new PrioritySelector();
  first.addChild(shared);
  second.addChild(shared);
  const tree = treeOf(new PrioritySelector(), first, second);
  frames(tree, 1);
  day.isOpen = false;
  expect(frames(tree, 1)).toEqual(['hide out, hide in, hide']);
});

it('slots keep their ids, and reading never creates one', () => {
  const { database } = new BTTree();
  expect(database.getDataId('Reset')).toBe(0);
  expect(database.getDataByName('IsPickAni')).toBeNull();
  expect(database.containData('IsPickAni')).toBe(false);
  const id = database.getDataId('IsPickAni');
  expect(database.setData('IsPickAni', true)).toBe(id);
  expect(database.getDataById(id)).toBe(true);
});
