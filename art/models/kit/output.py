"""Where finished models go, and how their records are written."""
import json
import os

FOLDER = os.environ.get('OUT') or os.path.join(os.path.dirname(__file__), '..', '..', '..', 'public', 'scene', 'Conventional')


def target(name):
    os.makedirs(FOLDER, exist_ok=True)
    return os.path.abspath(os.path.join(FOLDER, name))


def rounded(value):
    if isinstance(value, dict):
        return {k: rounded(v) for k, v in value.items() if v is not None}
    if isinstance(value, (list, tuple)):
        return [rounded(v) for v in value]
    if hasattr(value, 'item'):
        value = value.item()
    if isinstance(value, float):
        value = round(value, 4)
        return int(value) if value == int(value) else value
    return value


def write_record(name, record):
    """The prefab record beside a model: one line an entry, so that changes can be read."""
    lines = []
    for key, value in rounded(record).items():
        if isinstance(value, list) and value and isinstance(value[0], dict):
            rows = ',\n'.join('    ' + json.dumps(v, ensure_ascii=False) for v in value)
            lines.append('  %s: [\n%s\n  ]' % (json.dumps(key), rows))
        else:
            lines.append('  %s: %s' % (json.dumps(key), json.dumps(value, ensure_ascii=False)))
    with open(target(name + '.json'), 'w') as out:
        out.write('{\n%s\n}\n' % ',\n'.join(lines))
