"""Pictures of what can be built, for the survival book, of the wheels that a car can have, and of farm goods.

blender -b -noaudio --python art/pieces.py [-- name ...]
"""
import os
import sys
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
import camp
import faces
import farm
import look
import motoring
import timber
import vehicles
import woodland
from kit import Kit, R, T

OUT, CARS, FARM = (os.path.join(faces.ASSETS, "ui", folder) for folder in ("pieces", "cars", "farm"))


def with_leaves(wall, *leaves):
    k = Kit("door")
    k.put(wall, T())
    for leaf, m in leaves:
        k.put(leaf, m)
    return k


PIECES = {
    "foundation": timber.foundation, "wall": timber.wall, "wall_window": timber.wall_window,
    "wall_door": lambda: with_leaves(timber.wall_door(), (timber.door(), T(-.48, 0, 0))),
    "wall_double": lambda: with_leaves(timber.wall_double(), (timber.double_door(), T(-.8, 0, 0)),
                                       (timber.double_door(), T(.8, 0, 0) @ R("z", 180))),
    "roof": timber.roof, "ridge": timber.ridge, "gable": timber.gable, "gable_right": lambda: timber.gable(-1),
    "bench": woodland.log_bench, "crate": camp.crate, "torch": camp.torch,
}
GOODS = {name: build for name, build in farm.PIECES["farm"].items() if name != "stall"}
WHEELS = {"wheel": vehicles.wheel, **{name: motoring.PIECES["motoring"][name]
                                      for name in ("steel", "whitewall", "spokes", "dish")}}


def upright(wheel):
    """Looking at us, and a little aside."""
    return Kit("wheel").put(wheel, T(0, 0, .34) @ R("z", 90))


def portrait(kit, path):
    look.begin((.93, .80, .66))
    corners = [(p["v"].min(0), p["v"].max(0)) for p in kit.parts]
    low = [min(c[0][i] for c in corners) for i in range(3)]
    high = [max(c[1][i] for c in corners) for i in range(3)]
    kit.place(0, 0, 0, 118 if kit.name == "gable" else 28)
    middle = [(a + b) / 2 for a, b in zip(low, high)]
    size = sum((b - a) ** 2 for a, b in zip(low, high)) ** .5
    look.camera((0, -9, middle[2] + 3.6), (0, 0, middle[2]), 0, size * 1.02)
    faces.SIZE = 256
    faces.draw(path)


if __name__ == "__main__":
    chosen = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else {**PIECES, **WHEELS, **GOODS}
    wheels = {name: lambda build=build: upright(build()) for name, build in WHEELS.items()}
    for folder, pieces in ((OUT, PIECES), (CARS, wheels), (FARM, GOODS)):
        os.makedirs(folder, exist_ok=True)
        for name in pieces:
            if name in chosen:
                portrait(pieces[name](), os.path.join(folder, name + ".png"))
