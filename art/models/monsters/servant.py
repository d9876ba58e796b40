"""Servants: a large head like their master's on a body of 1 m, with the same skeleton."""
from heads import head_scale, move_brushes, move_head
from monster import Monster, steps

SERVANT = dict(
    hip=0.40,
    hipx=0.062,
    thigh=0.165,
    calf=0.163,
    foot=0.10,
    spine=(0.46, 0.53),
    neck=0.635,
    head=0.665,
    top=1.085,
    clav=0.02,
    sh=(0.098, 0.605),
    up=0.175,
    fore=0.165,
    hand=0.062,
    fing=0.09,
)


class Servant(Monster):
    picture_size, glow_size = 512, 128
    shared_clips = 'servant_clips.glb'
    events = dict(walk=steps(6), walk_qianyin=steps(6))

    def __init__(self, name):
        super().__init__(name, SERVANT)

    def put_head(self, parts):
        for part in move_head(parts, SERVANT):
            part.dens *= 0.85 / head_scale(SERVANT)  # leaves enough of the small texture for the body
            self.put(part)

    def light_floor(self, width, color, flicker, ahead=0.1):
        super().light_floor(width, color, flicker, ahead)


def on_head(brushes):
    """Adapts brushes for the master's head to the servant's."""
    return move_brushes(brushes, SERVANT)
