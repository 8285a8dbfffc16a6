"""Houses as the town has them: with a back, with shops that can be looked into, and with what shines in their windows.

`lit` holds, for every part of a house, `<part>_evening` and, with fewer windows, `<part>_night`.  Each stands where its
part stands, and is hidden by day.
"""
import backs
import casino_front
import hours
import houses
import landscape
import shopfront
import street
from houses import DEEP
from kit import Kit, T, blend

BEHIND = dict(shop="delivery", shop_wide="delivery", office="delivery", home="kitchen", home_open="kitchen",
              garage="terrace", garage_open="terrace", shutters="bedrooms", flowers="bath", bay="laundry",
              balcony="bedrooms", cornice="cornice", gable="gable", dormers="dormers", hip="hip")
SHOPS = {name: shopfront.PIECES["shopfront"][name] for name in shopfront.PLACES}
DISPLAYS = {"display_" + name: build for name, build in shopfront.DISPLAYS.items()}


def whole(name, front):
    """One mesh for both sides: the back costs no further call."""
    return lambda: Kit(name).put(front()).put(backs.BACKS["back_" + BEHIND[name]]())


def drawn_curtains(windows=houses.HOME_WINDOWS):
    """Before the windows of a room, which show the day: they hang free of frame and sill."""
    k = Kit("drawn_curtains")
    for x, y, side in windows:
        for i in range(8):
            a, b = -.76 + i * .19, -.76 + (i + 1) * .19
            q = [(x - side * d, y + side * (.11 - .035 * (e % 2)), z)
                 for d, e, z in ((a, i, 1.08), (b, i + 1, 1.08), (b, i + 1, 2.76), (a, i, 2.76))]
            k.quad(*q, blend("coral", "cream", (.42, .56)[i % 2]))
        k.box((1.70, .03, .03), (x, y + side * .09, 2.76), "brass", 0)
    return k


def door_pane(at):
    """The glass of a `home_door` where it hangs, as `houses.door` has it."""
    (w, _), (x, _, z) = houses.HOME_DOOR, at
    return lambda: Kit("pane").front(x - w * .31, x + w * .31, z + .98, z + 1.85, -.101, houses.GLASS)


def hung(build, at):
    """As seen from the door's hinge."""
    return lambda: Kit("hung").put(build(), T(houses.HOME_DOOR[0] / 2 - at[0], .064, -at[2]))


PARTS = {name: whole(name, build)
         for name, build in {**houses.GROUNDS, **SHOPS, **houses.STOREYS, **houses.ROOFS,
                             "home_open": houses.home_open, "garage_open": houses.garage_open}.items()}
DOORS = dict(home_door=houses.HOME_DOOR_AT, garage_door=houses.FLAT_DOOR_AT)        # where each `home_door` hangs
LIT = hours.evening_and_night({**PARTS, "upper": casino_front.upper, **landscape.COUNTRY, **street.FRONTS,
                               **{name: door_pane(at) for name, at in DOORS.items()}})
for key, build in LIT.items():
    if key.rpartition("_")[0] in DOORS:
        LIT[key] = hung(build, DOORS[key.rpartition("_")[0]])
PIECES = dict(house={**houses.PIECES["house"], **PARTS, "drawn_curtains": drawn_curtains,
                           "flat_curtains": lambda: drawn_curtains(houses.FLAT_WINDOWS),
                           "shop_door": shopfront.shop_door}, lit=LIT, display=DISPLAYS,
              edge=shopfront.EDGES, yard={**backs.YARDS, "side_ground": backs.side_ground,
                                          "side_storey": backs.side_storey},
              hours=hours.PIECES["hours"], casino_front=casino_front.PIECES["casino_front"])
