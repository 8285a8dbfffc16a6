"""Pictures of what can be built, for the survival book, of cars and the wheels that they can have, and of the houses
that are for sale.

blender -b -noaudio --python art/pieces.py [-- name ...]
"""
import os
import re
import subprocess
import sys
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
import camp
import faces
import houses
import look
import motoring
import timber
import vehicles
import woodland
from kit import Kit, R, T

OUT, CARS, HOUSES = (os.path.join(faces.ASSETS, "ui", folder) for folder in ("pieces", "cars", "houses"))


def with_leaves(wall, *leaves):
    k = Kit("door")
    k.put(wall, T())
    for leaf, m in leaves:
        k.put(leaf, m)
    return k


def campfire(*burning):
    k = Kit("campfire").put(camp.campfire())
    for part in (camp.firewood, *burning):
        k.put(part())
    return k


PIECES = {
    "foundation": timber.foundation, "wall": timber.wall, "half_wall": timber.half_wall,
    "wall_window": timber.wall_window,
    "wall_door": lambda: with_leaves(timber.wall_door(), (timber.door(), T(-.48, 0, 0))),
    "wall_double": lambda: with_leaves(timber.wall_double(), (timber.double_door(), T(-.8, 0, 0)),
                                       (timber.double_door(), T(.8, 0, 0) @ R("z", 180))),
    "roof": timber.roof, "ridge": timber.ridge, "gable": timber.gable, "gable_right": lambda: timber.gable(-1),
    "bench": woodland.log_bench, "crate": camp.crate, "torch": camp.torch,
    "sleeping_bag": lambda: camp.sleeping_bag("teal", "cream"),
    "campfire": campfire, "campfire_lit": lambda: campfire(camp.embers, camp.flames), "repair_bench": camp.repair_bench,
}
WHEELS = {"wheel": vehicles.wheel, **{name: motoring.PIECES["motoring"][name]
                                      for name in ("steel", "whitewall", "spokes", "dish")}}
FOR_SALE = dict(hatch=("city", "coral"), saloon=("saloon", "navy"), estate=("saloon", "sage"),
                pickup=("pickup", "mustard"), sport=("city", "brick"), farm=("farm", "sage"))  # as at the dealer's


def homes():
    """The houses that can be bought, as the game's own list has them: parts from the ground up, walls and woodwork."""
    with open(os.path.join(HERE, "../content/town/HouseModels.cpp")) as models:
        plans = re.findall(r'\{\{((?:"\w+"(?:, )?)+)\}, "([^"]+)", "([^"]+)"\}', models.read())
    return [(re.findall(r"\w+", parts), colours) for parts, *colours in plans]


def home(parts, colours):
    k, up = Kit("house"), 0
    for part in parts:
        k.put(houses.PIECES["house"][part]().dyed(*colours), T(0, 0, up))
        up += houses.STOREY if up else houses.GROUND
    if parts[0] == "garage":
        k.put(houses.garage_door().dyed(*colours), T(*houses.GARAGE_AT))
    return k


def with_land(path):
    """In front of the sky, and on its lawn."""
    subprocess.run(["convert", "-size", "640x400", "xc:#CFE4F0", "-fill", "#B9D493", "-draw", "rectangle 0,262 640,400",
                    "(", path, "-trim", "-resize", "560x356", ")", "-gravity", "south", "-geometry", "+0+22",
                    "-composite", "-quality", "88", path.replace(".png", ".jpg")], check=True)
    os.remove(path)


def upright(wheel):
    """Looking at us, and a little aside."""
    return Kit("wheel").put(wheel, T(0, 0, .34) @ R("z", 90))


TURNS = {"gable": 118, **{model: 62 for model in vehicles.SHAPES}}  # the rest: 28


def portrait(kit, path, pixels=256, fits=None, sky=(.93, .80, .66)):
    """As near as the kit allows, or another one that takes turns with it."""
    look.begin(sky)
    corners = [(p["v"].min(0), p["v"].max(0)) for p in (fits or kit).parts]
    low = [min(c[0][i] for c in corners) for i in range(3)]
    high = [max(c[1][i] for c in corners) for i in range(3)]
    kit.place(0, 0, 0, TURNS.get(kit.name, 28))
    middle = [(a + b) / 2 for a, b in zip(low, high)]
    size = sum((b - a) ** 2 for a, b in zip(low, high)) ** .5
    look.camera((0, -9, middle[2] + 3.6), (0, 0, middle[2]), 0, size * 1.02)
    faces.SIZE = pixels
    faces.draw(path)


if __name__ == "__main__":
    chosen = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else {**PIECES, **WHEELS}
    wheels = {name: lambda build=build: upright(build()) for name, build in WHEELS.items()}
    for folder, pieces in ((OUT, PIECES), (CARS, wheels)):
        os.makedirs(folder, exist_ok=True)
        for name in pieces:
            if name in chosen:
                fits = pieces[name + "_lit"]() if name + "_lit" in pieces else None
                portrait(pieces[name](), os.path.join(folder, name + ".png"), fits=fits)
    for name, (model, paint) in FOR_SALE.items():
        if not isinstance(chosen, list) or name in chosen:
            path = os.path.join(CARS, name + ".png")
            portrait(vehicles.car(model).dyed(paint, paint), path, 400)
            subprocess.run(["convert", path, "-trim", "-flop", "-resize", "320x180", "-gravity", "center",
                            "-background", "none", "-extent", "336x196", path], check=True)
    os.makedirs(HOUSES, exist_ok=True)
    for number, (parts, colours) in enumerate(homes()):
        if not isinstance(chosen, list) or "houses" in chosen:
            path = os.path.join(HOUSES, f"{number}.png")
            portrait(home(parts, colours), path, 400, sky=(.40, .38, .36))  # any brighter, and all walls are white
            with_land(path)
