"""Shop windows that can be looked into, and what lies between the pavement and the walls.

`shop` and `shop_wide` take the places of those in houses.py: the same woodwork around a niche that is always lit.  What is
sold stands in it as a piece of its own: one DISPLAYS in each of the shop's PLACES.
"""
import math
import kit
from hours import lamplit
from houses import DEEP, GROUND, STONE, WIDE, base, course, glass
from kit import Kit, R, T, blend, shade
from street import DARK_GLASS

NICHE, LOW, TALL = .85, .62, 1.86              # how deep; the pane's sill and height
PLACES = dict(shop=((-1.40, 0, LOW), (-.04, 0, LOW)), shop_wide=((-1.48, 0, LOW), (1.48, 0, LOW)))


def niche(k, x, w):
    """A little room behind the pane, a shelf's height above the pavement, with two lamps in its ceiling."""
    e = .006                                   # behind the frame's faces, not in them
    a, b, lo, hi = x - w / 2 - e, x + w / 2 + e, LOW - e, LOW + TALL + e
    room = Kit("niche")
    n = kit.sides(4, 1)
    for i in range(n):                         # boards of the floor
        u, v = a + (b - a) * i / n, a + (b - a) * (i + 1) / n
        room.top(u, v, .0, NICHE, lo, ("wood_light", "wood")[i % 2])
    room.front(a, b, lo, lo + .62, NICHE, shade("second", 1.05))
    room.front(a, b, lo + .62, hi, NICHE, "#E9DCC6")
    room.front(a, b, lo + .60, lo + .65, NICHE - .01, "trim")
    for s, u in ((1, a), (-1, b)):
        room.quad(*[(u, y, z) for y, z in ((0, lo), (NICHE, lo), (NICHE, hi), (0, hi))][::s], "#DDCBB0")
    room.quad((a, 0, hi), (b, 0, hi), (b, NICHE, hi), (a, NICHE, hi), "#F6E6CB")
    k.put(lamplit(room, (x, .25, hi - .1), .95))
    for s in (-1, 1):
        k.lathe([(.075, -.10), (.03, .0)], "accent", 8, (x + s * w * .25, .40, hi), caps=(False, True))
        k.lathe([(.072, -.10), (.02, -.05)], "#FFEFC8", 8, (x + s * w * .25, .40, hi), mat="glow", caps=(False, False))


def around(k, x, w, frame="second"):
    """The window's frame, its sill, and two streaks of sky on the glass."""
    hi = LOW + TALL
    for s in (-1, 1):
        k.box((.09, .15, TALL + .18), (x + s * (w / 2 + .045), .005, LOW - .09), frame, .018)
    k.box((w + .10, .15, .09), (x, .005, hi), frame, .018)
    k.box((w + .10, .15, .05), (x, .005, LOW - .05), frame, .012)
    k.box((w, .05, .045), (x, -.02, hi - .42), frame, 0)
    k.box((w + .30, .24, .08), (x, -.07, LOW - .15), "trim", .016)
    for u, v in ((-.40, .16), (-.16, .07)):
        k.quad(*[(x + q * w, -.035, z) for q, z in ((u, LOW), (u + v, LOW), (u + v + .30, hi), (u + .30, hi))],
               (.045, .055, .06), "halo")


def carcass(k, holes):
    """The ground floor's walls with a hole for each window (x, width)."""
    w, hi = WIDE / 2, LOW + TALL
    for s in (-1, 1):
        k.quad(*[(s * w, y, z) for y, z in ((0, 0), (DEEP, 0), (DEEP, GROUND), (0, GROUND))][::s], "main")
    k.front(w, -w, 0, GROUND, DEEP, "main")
    x = -w
    for at, wide in holes:
        k.front(x, at - wide / 2, 0, GROUND, 0, "main")
        k.front(at - wide / 2, at + wide / 2, 0, LOW, 0, "main")
        k.front(at - wide / 2, at + wide / 2, hi, GROUND, 0, "main")
        x = at + wide / 2
    k.front(x, w, 0, GROUND, 0, "main")
    base(k)
    for at, wide in holes:
        niche(k, at, wide)
        around(k, at, wide)
        k.box((wide, .09, .40), (at, -.02, .06), "second", .016)


DOOR = (.98, 2.12)


def shop_door():
    """Its hinge is the origin; hangs at DOORS."""
    k, (w, h), leaf = Kit("shop_door"), DOOR, shade("second", .86)
    k.box((w, .05, h), (w / 2, 0, 0), leaf, .012)
    k.front(w * .18, w * .82, .18, .72, -.0265, shade(leaf, .84))
    glass(k, w / 2, .94, w * .64, .96, -.0265)
    k.box((w * .34, .012, .15), (w / 2, -.032, 1.42), "cream", .005)
    k.box((.04, .05, .16), (w * .90, -.045, .96), "brass", 0)
    return k


DOORS = dict(shop=(1.55 - DOOR[0] / 2, -.105, .02), shop_wide=(-DOOR[0] / 2, -.105, .02))


def entrance(k, x):
    """The frame; `shop_door` hangs in it."""
    w, h = DOOR
    k.box((w + .24, .14, h + .30), (x, -.01, 0), "second", .022)
    k.front(x - w / 2, x + w / 2, 0, h, -.085, "#3A3134")
    k.box((1.22, .34, .08), (x, -.14, 0), STONE, .014)
    glass(k, x, 2.24, .90, .26, -.090, DARK_GLASS, False)


def shop():
    """As houses.shop."""
    k = Kit("shop")
    carcass(k, ((-.72, 2.75),))
    for i in range(kit.sides(4, 0)):
        k.front(-2.02 + i * .68, -1.46 + i * .68, .13, .40, -.069, shade("second", 1.14))
    entrance(k, 1.55)
    for x in (-2.33, .87, 2.33):
        k.box((.18, .16, 2.70), (x, -.02, 0), "second", .02)
    course(k, GROUND - .14, .14)
    return k


def shop_wide():
    """As houses.shop_wide."""
    k = Kit("shop_wide")
    carcass(k, ((-1.48, 1.52), (1.48, 1.52)))
    for s in (-1, 1):
        k.box((.18, .16, 2.70), (s * 2.37, -.02, 0), "second", .02)
    entrance(k, 0)
    course(k, GROUND - .14, .14)
    return k


# ------------------------------------------------------------------ what is sold: 1.3 wide, .7 deep, 1.7 high
def stand(k, x, y, w, d, h, colour="cream"):
    k.box((w, d, h), (x, y, 0), colour, .012)


def figure(k, x, y, kind, colour, second="cream"):
    """A tailor's dummy in a dress or a jacket."""
    k.lathe([(.13, 0), (.13, .02), (.014, .03), (.014, .62)], "wood_dark", 8, (x, y, 0))
    if kind == "dress":
        rows = [(.23, .46), (.19, .66), (.115, .90), (.135, 1.06), (.15, 1.18), (.10, 1.27), (.045, 1.30)]
    else:
        rows = [(.13, .66), (.145, .78), (.125, .92), (.155, 1.08), (.17, 1.20), (.10, 1.28), (.045, 1.30)]
    n = kit.sides(10, 6)
    k.loft([kit.ring(x, y, z, r, r * .66, n) for r, z in rows],
           [shade(colour, .84), colour, shade(second, .9), colour, colour, colour],
           smooth=60)
    k.lathe([(.042, 1.28), (.040, 1.36), (.015, 1.39)], "cream", 8, (x, y, 0))
    if kind != "dress":
        for s in (-1, 1):
            k.tube([(x + s * .15, y, 1.20), (x + s * .20, y - .02, .95), (x + s * .17, y - .06, .74)], [.055, .05, .04],
                   shade(colour, .92), 6)


def display_clothes():
    k = Kit("display_clothes")
    figure(k, -.38, .42, "dress", "coral")
    figure(k, .28, .50, "jacket", "mustard", "white")
    stand(k, -.02, .22, .34, .26, .20, "accent_light")
    for i, c in enumerate(("cream", "teal", "rose")):
        k.box((.26, .20, .035), (-.02, .22, .20 + i * .036), c, .008)
    k.box((.20, .10, .22), (.52, .22, 0), "navy", .02)
    k.tube([(.46, .22, .21), (.47, .22, .32), (.57, .22, .32), (.58, .22, .21)], .010, "brass", 4)
    return lamplit(k)


def display_books():
    k = Kit("display_books")
    tones = ("brick", "teal", "sand", "navy", "mustard", "plum", "sage")
    k.box((1.24, .04, 1.62), (0, .78, 0), "wood_dark", 0)
    for i in range(3):
        k.box((1.24, .22, .035), (0, .68, .28 + i * .44), "wood", 0)
        x, j = -.60, 0
        while x < .54:
            w, h = kit.sides(.055, .16) + .012 * (j * 5 % 3), .24 + .03 * ((j * 7 + i) % 4)
            if (j + i) % 7 != 5:
                k.box((w - .004, .16, h), (x + w / 2, .66, .315 + i * .44), tones[(j * 5 + i) % 7], 0)
            x, j = x + w, j + 1
    for x, h, c in ((-.36, .18, "coral"), (.06, .30, "accent"), (.44, .14, "mustard")):  # the new ones, standing up
        stand(k, x, .28, .30, .24, h, "wood_light")
        m = T(x, .26, h) @ R("x", -14)
        k.box((.22, .035, .30), (0, 0, 0), c, 0, m)
        k.quad((-.07, -.019, .19), (.07, -.019, .19), (.07, -.019, .23), (-.07, -.019, .23), "cream", m=m)
        k.quad((-.05, -.019, .08), (.05, -.019, .08), (.05, -.019, .10), (-.05, -.019, .10), "cream", m=m)
    return lamplit(k)


def display_bakery():
    k = Kit("display_bakery")
    for i, (y, z) in enumerate(((.22, .14), (.44, .40), (.66, .66))):          # steps of trays
        k.box((1.24, .24, .03), (0, y, z), "wood_light", .006)
        for s in (-1, 1):
            k.box((.04, .20, z), (s * .56, y, 0), "wood", 0)
        for j in range(5):
            x, c = -.48 + j * .24, ("#D9A25E", "#E8C083", "#C98549", "rose")[(i + j * 3) % 4]
            if not kit.sides(1, 0):
                k.box((.16, .16, .08), (x, y, z + .03), c, 0)
            elif i == 2:
                k.ball(.10, (x, y, z + .08), c, 6, 3, squash=(.62, 1.05, .66))
            else:
                k.lathe([(.085, 0), (.10, .05), (.05, .10)], c, 6, (x, y, z + .03))
                if i == 0:
                    k.ball(.028, (x, y, z + .15), "coral", 4, 2)
    k.lathe([(.14, 0), (.02, .02), (.02, .24), (.17, .26), (.17, .28)], "trim", 10, (0, .60, .70))
    k.lathe([(.14, .28), (.14, .40)], "cream", 12, (0, .60, .70))
    k.lathe([(.145, .37), (.145, .41), (.13, .42)], "coral", 12, (0, .60, .70), caps=(False, True))
    return lamplit(k)


def display_flowers():
    k = Kit("display_flowers")
    for i in range(6):
        x, y, h = -.50 + (i % 3) * .50, (.24, .58)[i // 3], (0, .34)[i // 3]
        if h:
            stand(k, x, y, .40, .28, h, "wood")
        k.lathe([(.085, 0), (.12, .20)], ("pot", "cream", "accent_light")[i % 3], 8, (x, y, h), caps=(True, True))
        k.ball(.17, (x, y, h + .32), ("leaf", "leaf_dark")[i % 2], 6, 3)
        for j in range(kit.sides(5, 0)):
            a = j * 2.4 + i
            k.ball(.052, (x + .13 * math.cos(a), y - .03 + .11 * math.sin(a), h + .40 + .04 * (j % 3)),
                   ("coral", "mustard", "rose", "white", "lilac", "cream")[(i + j // 3) % 6], 4, 2)
    return lamplit(k)


def display_furniture():
    k = Kit("display_furniture")
    k.box((.78, .46, .18), (-.16, .42, .10), "main", .04)
    k.box((.78, .14, .40), (-.16, .64, .18), shade("main", 1.1), .05)
    for s in (-1, 1):
        k.box((.13, .48, .32), (-.16 + s * .39, .42, .08), shade("main", .88), .04)
    k.box((.22, .08, .20), (-.34, .50, .28), "second", .03, None)
    k.lathe([(.11, 0), (.014, .02), (.014, 1.06)], "brass", 8, (.48, .56, 0))
    k.lathe([(.17, 1.02), (.11, 1.28)], "#FFE3B4", 10, (.48, .56, 0), caps=(False, False))
    k.lathe([(.14, .26), (.14, .28)], "wood_light", 10, (.46, .24, 0))
    k.tube([(.46, .24, 0), (.46, .24, .26)], .02, "wood", 5)
    k.lathe([(.04, .28), (.055, .36), (.03, .42)], "accent", 8, (.46, .24, 0))
    k.box((.50, .03, .36), (-.20, .80, .92), "wood_dark", .01)
    k.front(-.41, .01, .96, 1.24, .78, "#BFDFE3")
    k.add([(-.41, .778, .96), (.01, .778, .96), (.01, .778, 1.04), (-.12, .778, 1.12), (-.28, .778, 1.05)],
          [(0, 1, 2, 3, 4)], "sage")
    return lamplit(k)


DISPLAYS = dict(clothes=display_clothes, books=display_books, bakery=display_bakery, flowers=display_flowers,
                furniture=display_furniture)


# ------------------------------------------------------------------ between pavement and wall
STRIP = .34                                    # reaches a little under the slabs, which end .20 before the fronts


def setts(k, x0, x1):
    """Small stones, closing the gap between the slabs and the wall."""
    k.top(x0, x1, -STRIP, .02, -.004, "#8A7D70")
    n = kit.sides(round((x1 - x0) / .31), 1)
    for i in range(n):
        u, v, g = x0 + (x1 - x0) * i / n, x0 + (x1 - x0) * (i + 1) / n, .010
        k.top(u + g, v - g, -STRIP + g, 0, .008, blend("#CBBBA4", "#A89A89", (i * 5 + i // 3) % 4 / 3))


def border(k, x0, x1, flowers, deep=.52):
    """A bed along the wall behind a low stone edge."""
    k.box((x1 - x0, .08, .15), ((x0 + x1) / 2, -deep, -.02), STONE, .016)
    for x in (x0 + .04, x1 - .04):
        k.box((.08, deep, .15), (x, -deep / 2, -.02), STONE, .016)
    k.top(x0 + .04, x1 - .04, -deep, 0, .09, "soil")
    n = max(2, round((x1 - x0) / .40))
    for i in range(n):
        x, tall = x0 + .22 + (x1 - x0 - .44) * i / (n - 1), .15 + .05 * (i * 3 % 4)
        y, z, high = -.25 - .05 * (i % 2), .10 + tall * .6, .6 + tall * 1.6
        k.ball(.20, (x, y, z), ("leaf", "#79AE62", "leaf_dark")[i % 3], 6, 3, squash=(1, .86, high))
        for j in range(kit.sides(4, 1)):           # on its leaves, from half-way up
            a, up = i * 1.7 + j * 1.9, .55 + .35 * (j % 2)
            k.ball(.050, (x + .17 * math.cos(up) * math.cos(a), y + .15 * math.cos(up) * math.sin(a),
                          z + .17 * high * math.sin(up)), flowers[(i + j // 2) % len(flowers)], 4, 2)


def tub(k, x, y=-.30, kind=0):
    """A clipped tree in a pot of the woodwork's colour."""
    k.box((.38, .38, .36), (x, y, 0), "second", .02, taper=.86)
    k.top(x - .15, x + .15, y - .15, y + .15, .365, "soil")
    if kind:
        k.lathe([(.21, .40), (.17, .74), (.09, 1.06), (.015, 1.26)], ["leaf_dark", "leaf", "#79AE62"], 9, (x, y, 0), 70)
    else:
        k.tube([(x, y, .34), (x, y, .78)], .022, "wood_dark", 5)
        k.ball(.23, (x, y, .96), "leaf", 9, 6)


def edge_shop():
    k = Kit("edge_shop")
    setts(k, -WIDE / 2, WIDE / 2)
    tub(k, -2.22)
    tub(k, .74)
    return k


def edge_shop_wide():
    k = Kit("edge_shop_wide")
    setts(k, -WIDE / 2, WIDE / 2)
    for s in (-1, 1):
        tub(k, s * .86, kind=1)
    return k


def edge_office():
    k = Kit("edge_office")
    setts(k, -WIDE / 2, WIDE / 2)
    for s in (-1, 1):
        border(k, *sorted((s * 1.08, s * 2.44)), ("white", "cream", "lilac"), .46)
    return k


def edge_home():
    """A front garden of half a metre."""
    k = Kit("edge_home")
    setts(k, -WIDE / 2, WIDE / 2)
    border(k, -2.44, .42, ("coral", "cream", "mustard", "rose"))
    return k


def edge_garage():
    """Bare: on one side stands the mailbox, on the other the board of a house that is for sale."""
    k = Kit("edge_garage")
    setts(k, -WIDE / 2, WIDE / 2)
    k.loft([[(x, y, z) for y, z in ((-.62, .002), (-.05, .05), (.06, .05))] for x in (1.10, -2.0)],
           "#A59B90", (False, False),
           20,
           closed=False)
    return k


def passage():
    """Closes a gap between two rows, 5 m: a low wall with hedges, pillars, and a railing that can be seen through."""
    from backs import hedge
    k = Kit("passage")
    setts(k, -WIDE / 2, WIDE / 2)
    k.box((WIDE, .26, .42), (0, .25, -.10), "#C79A7E", .02)
    k.box((WIDE, .34, .07), (0, .25, .32), "trim", .02)
    for x0, x1 in ((-WIDE / 2, -.78), (.78, WIDE / 2)):
        part = Kit("hedge")
        hedge(part, x0, x1, 1.62, .72)
        k.put(part, T(0, .78, 0))
    for s in (-1, 1):
        k.box((.34, .38, 1.62), (s * .72, .25, -.10), "#C79A7E", .02)
        k.box((.44, .44, .08), (s * .72, .25, 1.52), "trim", .02)
        k.ball(.13, (s * .72, .25, 1.72), "trim", 8, 5)
    for i in range(7):
        x = (i - 3) * .155
        k.tube([(x, .25, .38), (x, .25, 1.36)], .014, "accent", 4)
    for z in (.48, 1.22):
        k.box((1.08, .035, .045), (0, .25, z), "accent", 0)
    return k


EDGES = dict(edge_shop=edge_shop, edge_shop_wide=edge_shop_wide, edge_office=edge_office, edge_home=edge_home,
             edge_garage=edge_garage, passage=passage)
PIECES = dict(shopfront=dict(shop=shop, shop_wide=shop_wide, shop_door=shop_door, **{"display_" + n: f
                                                                for n, f in DISPLAYS.items()}),
              edge=EDGES)
