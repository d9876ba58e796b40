"""The clips that all bosses share."""
from attacks import ATTACKS
from bones import monster_bones
from finish import write_shared_clips
from manners import MANNERS
from poses import MonsterClips
from walks import WALKS

C = MonsterClips(monster_bones())
for name, (ms, keys, extra, options) in {**MANNERS, **ATTACKS}.items():
    C.act(name, ms, keys, extra, **options)
for name, fn in WALKS.items():
    C.add(name, 1333, fn, wind=3, stiff=36, damp=5)
write_shared_clips('monster_clips.glb', C)
