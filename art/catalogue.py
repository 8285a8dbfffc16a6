"""What the game is furnished with: file -> object -> (how to build it, what stands around it when it is baked)."""
import accessories as a
import building as b
import camp
import casino
import clearing
import dog
import farm
import furniture as f
import garments as g
import hands
import houses
import landscape
import motel
import motoring
import petrol
import rooms
import street as s
import terraces
import timber
import tools
import town
import vehicles
import woodland
import workplace
from kit import distant

STANDING, FREE, ROOM = dict(floor=0), {}, dict(floor=0, ceiling=b.HIGH)
OUTSIDE, STACKED = dict(floor=0, broad=True), dict(broad=True)
BROAD = ("street", "clearing", "landscape", "plot", "motel", "reception", "sale", "farm", "yard", "edge", "petrol")


def garment(kind):
    folded, hung = lambda: g.folded(kind), lambda: g.hung(kind)
    return dict(folded=(folded, STANDING), folded_far=(lambda: g.folded_far(kind), STANDING),
                hung=(hung, FREE), hung_far=(lambda: g.hung(kind, True), FREE))


def footwear(kind):
    return dict(pair=(lambda: a.pair(kind), STANDING), single=(lambda: a.shoe(kind=kind), STANDING))


def single(build):
    return dict(single=(build, STANDING), single_far=(distant(build), STANDING))


def furniture(file, pieces):
    """Big pieces also get a plain version for a look from afar."""
    out = {}
    for name, build in pieces.items():
        hangs = (file + "/" + name).startswith(f.HANGING)
        around = STACKED if file in ("house", "premises") else OUTSIDE if file in BROAD else FREE if hangs else STANDING
        out[name] = (build, around)
        far = distant(build)
        if build().tris() > 300 and far().tris() < build().tris() * .8:
            out[name + "_far"] = (far, around)
    return out


MODELS = {"goods_" + kind: garment(kind) for kind in g.GARMENTS}
MODELS.update({"goods_" + kind: footwear(kind) for kind in a.SHOES})
MODELS.update({"goods_hat_" + kind: dict(single(lambda kind=kind: a.hat(kind)),
                                         label=(lambda kind=kind: a.hat_label(kind), STANDING)) for kind in a.HATS})
MODELS.update({"goods_" + kind: single(build) for kind, build in a.ACCESSORIES.items()})
MODELS["packet"] = dict(bag=(a.packet, STANDING), box=(a.packet_box, STANDING), lid=(a.packet_lid, FREE))
MODELS["building"] = {name: (build, FREE if name.startswith("floor") else ROOM) for name, build in b.PIECES.items()}
MODELS["door"] = dict(door=(b.door, STANDING), frame=(b.door_frame, STANDING))
MODELS["dog"] = {name: (build, FREE) for name, build in dog.PIECES.items()}
OUTDOORS = {**clearing.PIECES, **woodland.PIECES, **timber.PIECES, **camp.PIECES, **tools.PIECES, **hands.PIECES}
TOWN = {**landscape.PIECES, **houses.PIECES, **vehicles.PIECES, **motoring.PIECES, **petrol.PIECES, **town.PIECES,
        **motel.PIECES, **rooms.PIECES, **casino.PIECES, **farm.PIECES, **workplace.PIECES, **terraces.PIECES}
for file, pieces in {**f.PIECES, **s.PIECES, **OUTDOORS, **TOWN}.items():
    MODELS[file] = furniture(file, pieces)

# What a piece can turn into, bit by bit: built of the same faces, with only their corners elsewhere.
SHAPES = {"goods_" + bag + "/single": dict(open=lambda size=size: a.paper_bag(1, **size))
          for bag, size in a.BAGS.items()}
SHAPES.update(tools.SHAPES)
