"""The JSON file next to a hider's model, with its material and its clips."""
import json
import os

from places import public, work

DRAFT = 'DRAFT' in os.environ  # builds a quick and coarse version in art/.work
TEXTURES = 'Assets/Resources/textures/characters/'

LOOPS = (
    'stand stance run walk walk1 slip stand_slip squat stun fall absorb walk_crawl puppet_walk '
    'drink drink_slip usedrug reachedup reachedup_slip treat_else xinshou_pose1'
).split()


def steps(ms, call='step'):
    """The sounds of footsteps: a foot reaches the ground at the start and in the middle of each step cycle."""
    return [dict(time=round(0.03 + half * ms / 2000, 3), call=call) for half in (0, 1)]


EVENTS = dict(run=steps(800), walk=steps(1333), walk1=steps(1333), puppet_walk=steps(800), slip=steps(800, 'sneakStep'))


def write_record(model):
    record = dict(
        name=model,
        glb=model + '.glb',
        materials={model: dict(kind='figure', map=TEXTURES + model + '.jpg')},
        animator=dict(path='model', clips='hider_clips.glb', start='stand', loops=LOOPS, events=EVENTS),
    )
    with open(place(model + '.json'), 'w') as out:
        json.dump(record, out, indent=1)
        out.write('\n')


def place(name):
    return work('hiders', name) if DRAFT else public('scene', 'Conventional', name)


def texture(name):
    return place(TEXTURES + name)
