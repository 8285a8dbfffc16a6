"""A contact sheet of exported pieces, shaded as in the game with the baked occlusion.

blender -b -noaudio --python art/sheet.py -- sheet.png [file or file/object ...]
"""
import os
import sys
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import numpy as np
import catalogue
import look
from bake import occlusion
from kit import Kit, R, S, T, apply

DYES = [("coral", "cream"), ("teal", "white"), ("mustard", "brick"), ("sky", "navy"), ("sage", "cream"),
        ("plum", "rose")]


def chosen(names):
    for file, pieces in catalogue.MODELS.items():
        for piece, how in pieces.items():
            if not names or any(n in (file, file + "/" + piece) or n == "*/" + piece for n in names):
                yield file, piece, how


def main(path, names):
    look.BAKED = True
    look.begin((.93, .80, .66))
    turn = float(os.environ.get("TURN", 24))
    items = list(chosen(names))
    columns = int(np.ceil(np.sqrt(len(items) * 1.5)))
    rows = -(-len(items) // columns)
    for i, (file, piece, (build, around)) in enumerate(items):
        kit = build()
        ao = occlusion(kit.flat(), **around)
        kit = kit.dyed(*DYES[i % len(DYES)])
        # Hanging goods are thin along the rail: turn them to face the camera.
        m = R("x", 24) @ R("z", turn + (-90 if "hung" in piece else 0))
        v = apply(m, np.concatenate([p["v"] for p in kit.parts]))
        lo, hi = v.min(0), v.max(0)
        size = .86 / max(hi[0] - lo[0], hi[2] - lo[2])
        middle = (lo + hi) / 2
        kit.mesh(ao)
        kit.place(m=T(i % columns, 0, -(i // columns)) @ S(size) @ T(*-middle) @ m)
    back = Kit("back")
    back.front(-50, 50, -50, 50, 3, "#EFE6D6")
    back.mesh()
    back.place()
    look.camera(((columns - 1) / 2, -20, -(rows - 1) / 2), ((columns - 1) / 2, 0, -(rows - 1) / 2), 0,
                max(columns, rows))
    scale = 1600 // columns
    look.render(path, scale * columns, scale * rows, 8)
    print("; ".join("%s/%s" % (f, p) for f, p, _ in items))


main(*(lambda a: (a[0], a[1:]))(sys.argv[sys.argv.index("--") + 1:]))
