"""Makes the forest: npm run art -- models forest [--glades=green,gate] [--quality=1|2|3] [--floor] [--look]

--glades   bakes only these places anew; the others keep their light
--floor    only the walkable mesh
--check    compares it with its file instead of writing it
--look     only the shapes: no light is baked

The pictures on its surfaces are made by npm run art -- models forest/pictures
"""
import json

from ground import mesh_text
from places import options, public

FLOOR = public('cfg', 'navMesh', '6_NavMesh.json')

told = options()
if 'check' in told:
    with open(FLOOR) as file:
        if json.loads(file.read()) != json.loads(mesh_text('6_NavMesh')):
            raise SystemExit('6_NavMesh.json is not what the plan of the forest says. Run: npm run art -- models forest --floor')
    print('The forest fits its plan')
else:
    with open(FLOOR, 'w') as file:
        file.write(mesh_text('6_NavMesh'))
    if 'floor' not in told:
        import building

        building.make(told.get('glades', '').split(',') if told.get('glades') else None, int(told.get('quality') or 2), 'look' not in told)
