"""Turns parts into finished files: the mesh, its textures as a living hider and as a puppet, the skeleton and the JSON file."""
import sys

from body import BONES, MASKS, SHRUNK
from dress import *
from head import masks
from record import DRAFT, place, texture, write_record
from rig import finish
from rig import skin as bind
from stances import give_stance

spare(error=0.0046, soft=0.47, bevels=1)


def puppet_cloth(brush):
    """The brush for a puppet's clothes: pale, with dark stains that increase toward the floor."""

    def paint(c):
        runs = fbm(c.P * (11, 11, 3.2), 11)
        damp = np.clip(0.62 * sstep(0.46, 0.74, runs) + 0.30 * sstep(0.55, 0.10, c.P[:, 2]) + 0.30 * sstep(0.6, 0.3, c.ao), 0, 0.85)
        return drained(brush(c)) * mix(np.ones(3), a3(0.42, 0.38, 0.54), damp)

    return paint


def paint_alive(c):
    c.part.alive = c.part.brush(c)  # the puppet wears the same clothes, but pale
    return c.part.alive


def make(name, parts):
    """Builds one figure: its glb, both textures and its JSON file."""
    parts = parts + [mask for part in parts if hasattr(part, 'look') for mask in masks(part)]
    figure = Figure(name, parts, *((512, 1) if DRAFT else (1024, 2))).build(tries=5, least=0.6)
    figure.ao(*((12, 0.13, 256) if DRAFT else (24, 0.13, 512)))
    figure.paint({}, texture(name + '.jpg'), default=paint_alive)
    dead = lambda part: getattr(part, 'dead', None) or puppet_cloth(lambda c: c.part.alive)
    figure.paint({}, texture(name + '_zombie.jpg'), default=lambda c: dead(c.part)(c))
    bind(figure, BONES)
    finish(figure, os.path.dirname(place('x')), BONES, 'model', dict.fromkeys(MASKS.values(), SHRUNK))
    give_stance(name)
    write_record(name)


def make_skins(skins, figure):
    """Builds the skins in {model: differences}. Names of models after `--` choose some of them."""
    wanted = [w.lstrip('-') for w in sys.argv[sys.argv.index('--') + 1 :]] if '--' in sys.argv else []
    for name, differences in skins.items():
        if not wanted or name in wanted:
            reset()
            make(name, figure(**differences))
