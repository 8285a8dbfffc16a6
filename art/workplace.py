"""The player's office on Main Street: a house of double width that can be walked into, and what it is furnished with.

Its front at y=0 looks at -Y.  The house has five materials, so that the player can change them one by one: the front
with the storeys above it, the walls inside, the floor, the rest of the room, and the panes.
"""
import houses
import kit
from building import grid, steps
from houses import DEEP, GROUND, STONE, STOREY
from kit import Kit, T, blend, shade

WIDE, WALL = 10.0, .18
DOOR = (1.16, 2.25)                            # in the middle of the front; its leaf hangs at its left edge
WINDOW = (1.42, 4.32, .74, 2.56)               # x and z, on either side of the door
HIGH = GROUND - .08
SIGN = (4.6, .90)                              # its middle is at SIGN_AT
SIGN_AT = (0, -.02, 3.27)


def on(k, mat, since=0):
    for p in k.parts[since:]:
        p["mat"] = mat if p["mat"] == "solid" else p["mat"]


def around_openings(face):
    """The front's wall but for the door and the windows: calls `face` with the sides of each piece."""
    (w, h), (a, b, lo, hi), e = DOOR, WINDOW, WIDE / 2
    face(-w / 2, w / 2, h, GROUND)
    for s in (-1, 1):
        for x0, x1, z0, z1 in ((w / 2, a, 0, GROUND), (a, b, 0, lo), (a, b, hi, GROUND), (b, e, 0, GROUND)):
            face(*sorted((s * x0, s * x1)), z0, z1)


def front(k):
    (w, h), (a, b, lo, hi) = DOOR, WINDOW
    around_openings(lambda x0, x1, z0, z1: k.front(x0, x1, z0, z1, 0, "main"))
    for s in (-1, 1):
        k.quad(*[(s * WIDE / 2, y, z) for y, z in ((0, 0), (DEEP, 0), (DEEP, GROUND), (0, GROUND))][::s], "main")
        k.box((WIDE / 2 - w / 2 - .10, .10, .46), (s * (WIDE / 2 + w / 2 + .16) / 2, -.01, 0), STONE, .02)
        x, wide = s * (a + b) / 2, b - a
        k.box((wide + .40, .26, .08), (x, -.06, lo - .08), "trim", .014)
        for z, tall in ((lo - .02, .09), (hi - .07, .09), (2.04, .05)):
            k.box((wide, .13, tall), (x, .06, z), "second", .012)
        for i in range(4):
            k.box((.07, .13, hi - lo), (s * (a + .035 + i * (wide - .07) / 3), .06, lo), "second", .012)
        for q in (.92, 4.82):
            k.box((.22, .10, 2.66), (s * q, -.02, .44), blend(STONE, "white", .35), .02)
            k.box((.30, .15, .10), (s * q, -.03, 2.62), "trim", .02)
        k.box((.11, .22, h + .11), (s * (w / 2 + .055), .06, 0), "second", .016)
    k.box((w + .22, .22, .11), (0, .06, h), "second", .016)
    k.front(WIDE / 2, -WIDE / 2, 0, GROUND, DEEP, "main")
    k.box((WIDE + .10, .25, .10), (0, .075, 2.72), "trim", .02)
    k.front(-.12, .12, GROUND + .12, GROUND + STOREY, -.002, "main")  # no joint between the two halves
    k.box((.11, .16, GROUND + STOREY + .56), (0, DEEP, 0), "trim", .02)
    for x in (-2.5, 2.5):
        k.put(houses.shutters(), T(x, 0, GROUND)).put(houses.cornice(), T(x, 0, GROUND + STOREY))


def room_steps(a, b):
    """Lamps light corners; from afar nobody sees them."""
    return steps(a, b, kit.sides(50, 200) / 100)


def room_walls(k):
    """Each takes a picture of paint, two metres wide."""
    right, back, n = WIDE / 2 - WALL, DEEP - WALL, len(k.parts)
    zs = room_steps(0, HIGH)
    grid(k, room_steps(-right, right), zs, lambda u, z: (u, back, z), "main", "solid")
    k.picture((-6, 0, 4), (2, 0, 0), (0, 0, -2), n)
    for s in (-1, 1):
        n = len(k.parts)
        grid(k, room_steps(WALL, back), zs, lambda u, z: (s * right, u if s < 0 else WALL + back - u, z), "main", "solid")
        k.picture((0, 8 if s > 0 else -2, 4), (0, -2 * s, 0), (0, 0, -2), n)
    n = len(k.parts)
    around_openings(lambda x0, x1, z0, z1: grid(
        k, room_steps(-min(x1, right), -max(x0, -right)), room_steps(z0, min(z1, HIGH)), lambda u, z: (-u, WALL, z), "main", "solid"))
    k.picture((6, 0, 4), (-2, 0, 0), (0, 0, -2), n)


def room_floor(k):
    n = len(k.parts)
    grid(k, room_steps(WALL - WIDE / 2, WIDE / 2 - WALL), room_steps(0, DEEP - WALL), lambda u, v: (u, v, .02), "main", "solid")
    k.picture((-6, 8, 0), (2, 0, 0), (0, -2, 0), n)


def room_trim(k):
    """Ceiling, skirting, and what the openings show of the wall."""
    right, back, (w, h), (a, b, lo, hi) = WIDE / 2 - WALL, DEEP - WALL, DOOR, WINDOW
    grid(k, room_steps(-right, right), room_steps(WALL, back), lambda u, v: (-u, v, HIGH), "ceiling", "solid")
    k.box((2 * right, .03, .12), (0, back - .015, .02), "trim", 0)
    for s in (-1, 1):
        k.box((.03, back - WALL, .12), (s * (right - .015), DEEP / 2, .02), "trim", 0)
        k.box((right - w / 2 - .12, .03, .12), (s * (right + w / 2 + .12) / 2, WALL + .015, .02), "trim", 0)
        x = s * (a + b) / 2
        k.box((b - a + .16, .20, .05), (x, WALL + .05, lo - .05), "wood_light", .012)
        for q, side in ((x - (b - a) / 2, 1), (x + (b - a) / 2, -1)):
            k.quad(*[(q, y, z) for y, z in ((0, lo), (WALL, lo), (WALL, hi), (0, hi))][::side], "trim")
        k.quad(*[(q, y, hi) for q, y in ((x - (b - a) / 2, WALL), (x + (b - a) / 2, WALL), (x + (b - a) / 2, 0),
                                         (x - (b - a) / 2, 0))], "trim")
    k.box((w, .30, .03), (0, .05, 0), "wood_dark", .008)


def building():
    k = Kit("building")
    for build, mat in ((front, "solid_front"), (room_walls, "solid_walls"), (room_floor, "solid_floor")):
        n = len(k.parts)
        build(k)
        on(k, mat, n)
    room_trim(k)
    a, b, lo, hi = WINDOW
    for s in (-1, 1):
        k.front(*sorted((s * a, s * b)), lo, hi, .06, "#CFE6E4", "glass")
    return k


def door(size=DOOR):
    """The hinge is the origin; the leaf reaches towards +X."""
    k, (w, h) = Kit("door"), size
    w -= .02
    for x in (.07, w - .07):
        k.box((.14, .055, h - .03), (x, 0, .025), "second", .010)
    for z, t in ((.025, .30), (1.00, .10), (h - .15, .145)):
        k.box((w - .26, .050, t), (w / 2, 0, z), "second", .008)
    k.front(.13, w - .13, .32, h - .14, 0, "#CFE6E4", "glass")
    for s in (-1, 1):
        k.tube([(w - .07, s * .026, .90), (w - .07, s * .08, .92), (w - .07, s * .08, 1.30), (w - .07, s * .026, 1.32)],
               .012, "brass", 5)
    return k


def forecourt():
    """Lies on the pavement; takes a picture of paint."""
    k, deep = Kit("forecourt"), 2.30
    grid(k, steps(-WIDE / 2, WIDE / 2, 1), steps(-deep, 0, 1), lambda u, v: (u, v, .018), "main", "solid")
    return k.picture((-6, 4, 0), (2, 0, 0), (0, -2, 0))


# ------------------------------------------------------------------ what the name stands on
def sign_plate():
    k, (w, h) = Kit("sign_plate"), SIGN
    k.box((w, .07, h), (0, -.03, -h / 2), "second", .03)
    return k.box((w - .16, .04, h - .16), (0, -.065, .08 - h / 2), "main", .02)


def sign_round():
    """Half circles at both ends."""
    import math
    k, (w, h) = Kit("sign_round"), SIGN
    for r, y0, y1, c in ((h / 2, 0, -.06, "second"), (h / 2 - .08, -.02, -.085, "main")):
        half, p, n = (w - h) / 2, [], kit.sides(9, 5)
        for s in (1, -1):
            p += [(s * (half + r * math.cos(a)), s * r * math.sin(a))
                  for a in [-math.pi / 2 + math.pi * i / (n - 1) for i in range(n)]]
        k.loft([[(x, y, z) for x, z in p] for y in (y0, y1)], c, (False, True), 20)
    return k


def sign_planks():
    k, (w, h), n = Kit("sign_planks"), SIGN, 4
    for i in range(n):
        k.box((w - (.22, 0, .12, .30)[i], .06, h / n - .015), ((.05, -.02, .06, -.04)[i], -.035, i * h / n - h / 2),
              ("main", shade("main", .88))[i % 2], .012)
    for s in (-1, 1):
        k.box((.10, .05, h + .12), (s * w * .40, -.005, -h / 2 - .06), "second", .01)
    return k


def sign_lights():
    """Bulbs all around."""
    k, (w, h) = Kit("sign_lights"), SIGN
    k.box((w, .10, h), (0, -.04, -h / 2), "second", .03)
    k.box((w - .30, .04, h - .30), (0, -.085, .15 - h / 2), "main", .02)
    n = kit.sides(14, 8)
    for i in range(n):
        for z in (-h / 2 + .075, h / 2 - .075):
            k.ball(.034, ((i / (n - 1) - .5) * (w - .15), -.10, z), "#FFE3A0", 6, 4, mat="glow")
    for s in (-1, 1):
        for z in (-.17, .17) if n > 8 else (0,):
            k.ball(.034, (s * (w / 2 - .075), -.10, z), "#FFE3A0", 6, 4, mat="glow")
    return k


# ------------------------------------------------------------------ furniture
def bookcase():
    """Colour of the wood: main."""
    k, w, d, h = Kit("bookcase"), 1.40, .36, 2.05
    k.box((w - .06, .02, h - .08), (0, d / 2 - .015, .05), shade("main", .74), 0)
    for s in (-1, 1):
        k.box((.05, d, h), (s * (w / 2 - .025), 0, 0), "main", .010)
    for i in range(6):
        k.box((w - .09, d - .02, .035), (0, 0, .06 + i * .39), "main", .006)
    books = ("coral", "cream", "accent", "mustard", "navy", "sage", "rose", "brick")
    for row, (start, count) in enumerate(((-.62, 5), (-.10, 8), (-.60, 9), (.06, 6))):
        x = start
        for i in range(count):
            thick, tall = .050 + .012 * ((i * 5 + row) % 3), .23 + .025 * ((i * 7 + row * 3) % 4)
            k.box((thick, .22, tall), (x + thick / 2, -.03, .095 + row * .39), books[(i * 3 + row) % 8], .005)
            x += thick + .004
    k.lathe([(.07, 0), (.10, .11), (.085, .11)], "pot", 10, (-.40, -.02, .485), caps=(True, True))
    for i in range(4):
        k.ball(.075, (-.44 + .05 * (i % 3), -.05 + .05 * (i % 2), .63 + .035 * (i % 2)), ("leaf", "leaf_dark")[i % 2], 6, 4)
    k.box((.36, .26, .20), (.42, -.01, 1.655), "second", .012)
    return k


def coffee_table():
    k = Kit("coffee_table")
    k.box((1.10, .60, .045), (0, 0, .37), "main", .016)
    k.box((.92, .44, .03), (0, 0, .14), "main", .010)
    for x in (-.46, .46):
        for y in (-.22, .22):
            k.box((.05, .05, .37), (x, y, 0), shade("main", .8), .006)
    for i, c in enumerate(("accent", "cream", "coral")):
        k.box((.24, .17, .018), (.18 + i * .01, .04, .415 + i * .018), c, .004)
    return k.lathe([(.034, .415), (.040, .42), (.040, .49), (.034, .49), (.032, .43)], "cream", 10, (-.24, -.06, 0))


def meeting_table():
    k = Kit("meeting_table")
    k.box((1.90, .95, .05), (0, 0, .70), "main", .020)
    for s in (-1, 1):
        k.box((.10, .62, .64), (s * .62, 0, .06), shade("main", .82), .014)
        k.box((.16, .78, .06), (s * .62, 0, 0), shade("main", .70), .010)
    for i, (x, y) in enumerate(((-.50, -.24), (.46, .22), (.02, -.22))):
        k.box((.21, .29, .006), (x, y, .752), ("white", "cream", "sky")[i], 0)
    k.lathe([(.05, .75), (.075, .80), (.045, .93), (.05, .96)], "accent", 10, (0, .18, 0))
    for i in range(3):
        k.ball(.045, (.05 * (i - 1), .18, 1.02 + .03 * (i % 2)), ("coral", "mustard", "rose")[i], 6, 4)
    return k


def cabinet():
    """Three wide drawers; main, with its handles in brass."""
    k = Kit("cabinet")
    k.box((1.20, .44, .80), (0, 0, .06), "main", .014)
    k.box((1.12, .38, .06), (0, 0, 0), "wood_dark", 0)
    k.box((1.26, .48, .04), (0, 0, .86), "wood_light", .010)
    for i in range(3):
        for s in (-1, 1):
            k.box((.54, .02, .225), (s * .29, -.22, .10 + i * .25), shade("main", 1.14), .008)
            k.box((.16, .025, .020), (s * .29, -.24, .21 + i * .25), "brass", .005)
    return k


def flip_chart():
    """Sales go up."""
    k = Kit("flip_chart")
    for x in (-.34, .34):
        k.tube([(x, -.16, 0), (x * .86, .02, 1.86)], .016, "metal", 5)
    k.tube([(0, .42, 0), (0, .04, 1.80)], .016, "metal", 5)
    k.box((.82, .025, 1.02), (0, -.03, .80), "trim", .010)
    k.box((.74, .010, .92), (0, -.048, .83), "white", 0)
    for i, c in enumerate(("sky", "accent", "mustard", "coral")):
        k.front(-.28 + i * .15, -.18 + i * .15, .95, 1.12 + i * .13, -.0545, c)
    k.box((.62, .004, .012), (0, -.054, .93), "ink", 0)
    return k.box((.78, .06, .03), (0, -.06, .79), "metal", .006)


def light_switch():
    """Hangs on a wall; its middle is the origin."""
    k = Kit("light_switch")
    k.box((.12, .016, .16), (0, -.008, -.08), "white", .005)
    return k.box((.060, .014, .090), (0, -.020, -.045), "accent", .004)


SIGNS = dict(sign_plate=sign_plate, sign_round=sign_round, sign_planks=sign_planks, sign_lights=sign_lights)
PIECES = dict(
    premises=dict(building=building, door=door, forecourt=forecourt, **SIGNS),
    workplace=dict(bookcase=bookcase, coffee_table=coffee_table, meeting_table=meeting_table, cabinet=cabinet,
                   flip_chart=flip_chart, light_switch=light_switch))
