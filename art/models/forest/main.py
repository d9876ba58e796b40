"""Makes the forest: npm run art -- models forest [--glades=green,gate] [--quality=1|2|3] [--floor] [--look]

--glades   bakes only these places anew; the others keep their light
--floor    only the walkable mesh
--check    compares it with its file instead of writing it
--look     only the shapes: no light is baked

The pictures on its surfaces are made by npm run art -- models forest/pictures
"""
import json
import sys

from ground import mesh_text
from places import public

FLOOR = public('cfg', 'navMesh', '6_NavMesh.json')

options = dict((word.lstrip('-').split('=') + [''])[:2] for word in sys.argv[sys.argv.index('--') + 1 :]) if '--' in sys.argv else {}
if 'check' in options:
    with open(FLOOR) as file:
        if json.loads(file.read()) != json.loads(mesh_text('6_NavMesh')):
            raise SystemExit('6_NavMesh.json is not what the plan of the forest says. Run: npm run art -- models forest --floor')
    print('The forest fits its plan')
else:
    with open(FLOOR, 'w') as file:
        file.write(mesh_text('6_NavMesh'))
    if 'floor' not in options:
        import building

        building.make(options.get('glades', '').split(',') if options.get('glades') else None, int(options.get('quality') or 2), 'look' not in options)
