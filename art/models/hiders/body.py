"""The skeleton that all hiders share, with additional bones for hair, scarves, capes and keepsakes."""
from skeleton import *

# name, head, tail, parent
LOOSE_BONES = [
    ('D_L', (0.20, 0.034, 1.11), (0.235, -0.01, 0.90), 'Bip001 Head'),  # hair at the side of the head
    ('D_R', (-0.20, 0.034, 1.11), (-0.235, -0.01, 0.90), 'Bip001 Head'),
    ('D_Tail', (0, 0.20, 1.20), (0, 0.25, 0.98), 'Bip001 Head'),  # pony tail, plait, veil
    ('D_Top', (0, 0.02, 1.46), (0, 0.04, 1.62), 'Bip001 Head'),  # feather, tip of a hat, tuft of hair
    ('D_Cape', (0, 0.13, 0.93), (0, 0.20, 0.66), 'Bip001 Spine1'),  # cape, ends of scarves, coat tails
    ('D_Cape2', (0, 0.20, 0.66), (0, 0.24, 0.40), 'D_Cape'),
    ('D_Bag', (-0.15, 0.08, 0.62), (-0.17, 0.09, 0.44), 'Bip001 Pelvis'),  # things that hang from the belt
]
# For each mood, the bone of the mask that shows it. Unused masks are scaled down inside the head.
MASKS = dict(afraid='D_Afraid', hit='D_Hit', glad='D_Glad')
SHRUNK = 0.01
MORE_BONES = [(bone, (0, 0.01, 1.19), (0, -0.1, 1.19), 'Bip001 Head') for bone in MASKS.values()]
MORE_BONES += [('D_Hem', (0, 0, 0.62), (0, 0, 0.40), 'Bip001 Pelvis')]  # moves long skirts
BONES = skeleton(dict(HIDER, extra=[(name, a3(*head), a3(*tail), parent) for name, head, tail, parent in LOOSE_BONES + MORE_BONES]))
LOOSE = tuple(name for name, *_ in LOOSE_BONES)
