"""The clips that all bosses share."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from bones import *
from finish import write_shared_clips
from attacks import *

C = MonsterClips(monster_bones())
for name, (ms, keys, extra, options) in MOVES.items():
    C.act(name, ms, keys, extra, **options)
for name, fn in WALKS.items():
    C.add(name, 1333, fn, wind=3, stiff=36, damp=5)
write_shared_clips('monster_clips.glb', C)
