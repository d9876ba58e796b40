"""`Monster` collects what belongs to one monster, its bones, parts and lights, and writes its files."""
from bones import BOSS, monster_bones
from finish import bone_path, paint_monster, write_model, write_record
from glb import y_up  # for scripts that place lights
from limbs import both
from qm import *
from stances import give_stance

ROUND = 1.333  # duration of one cycle of steps in the shared clips, in seconds


def steps(count, seconds=ROUND):
    """The sounds of footsteps in a clip, evenly distributed. The first foot reaches the ground at its start."""
    return [dict(time=round(0.03 + i * seconds / count, 3), call='step') for i in range(count)]


def dim(colour, k):
    return [round(c * k, 3) for c in colour]


class Monster:
    """A boss. Subclasses for other kinds override what differs."""

    picture_size, glow_size = 1024, 256
    picture = None  # the path of its texture, if it isn't next to the model
    shared_clips = 'monster_clips.glb'
    loops = ('stand', 'walk', 'walk_qianyin', 'talk', 'relax', 'look')
    events = dict(walk=steps(2), walk_qianyin=steps(2))

    def __init__(self, name, build=BOSS, extra=()):
        """`build`: its measures, see `skeleton`; `extra`: bones that only this monster has."""
        reset()
        self.name, self.build = name, build
        self.bones = monster_bones(build, extra)
        self.parts, self.lights = [], []

    def put(self, *parts):
        self.parts.extend(parts)

    def put_pairs(self, *parts):
        """Adds parts of the left side, each followed by its mirror image."""
        for part in parts:
            self.put(*both(part))

    def shine(self, bone, name, width, color=None, flicker=None, height=None, position=None, at=None, facing=None, picture='glow.png'):
        """Adds a light that follows a bone. `position` is relative to the bone, with y up; `at` lists several positions instead."""
        sprite = dict(map=picture, width=width, height=height or width, at=at, color=color, facing=facing, flicker=flicker)
        node = dict(path='%s/%s' % (bone_path(self.name, self.bones, bone), name), position=position, sprite=_given(sprite))
        self.lights.append(_given(node))

    def glare(self, up, width, height):
        """Adds two burning eyes that are visible from afar."""
        self.shine('Bip001 Head', 'glare', width, [1.0, 0.20, 0.05], height=height, position=[0, up, 0.165], facing='fixed', picture='glare.png')

    def light_floor(self, width, color, flicker, ahead=0.3, aside=0):
        sprite = dict(map='glow.png', width=width, height=width, color=color, facing='ground', flicker=flicker)
        self.lights.append(dict(path=self.name + '/light', position=[aside, 0.05, ahead], sprite=sprite))

    def save(self, brushes, glow, clips=None):
        """Writes all files. `clips` are those that only this monster has."""
        figure = paint_monster(self.name, self.parts, brushes, glow, self.picture_size, self.glow_size, self.picture)
        write_model(figure, self.bones, clips)
        give_stance(self.name, self.bones)
        write_record(self.name, self.shared_clips, self.lights, self.loops, self.events, self.picture)


def _given(entries):
    return {key: value for key, value in entries.items() if value is not None}
