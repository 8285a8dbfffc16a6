"""The motel: rooms in a row under one roof, which can be entered, its office and its sign."""
import math
import kit
import rooms
import workplace
from building import interior
from houses import GLASS, ROOF_TILE, STONE, glass, outlook, tiles, window
from hours import pool
from kit import Kit, R, T, blend, shade

BAY, HIGH = 3.6, 2.75
DOOR, DOOR_AT = (1.0, 2.05), -1.06             # width and height; where its middle is
FLOOR = .05                                    # people walk in as if there were no step
WALL = .10
POST = 1.26                                    # in front of a curtain, away from the doors on both sides


def gable(k, x, s, h=HIGH):
    """What closes the row at one end: the wall, the triangle on it, the rafters.  s: 1 looks at +X."""
    k.quad(*[(x, y, z) for y, z in ((0, 0), (4.6, 0), (4.6, h), (0, h))][::s], "main")
    u = x - s * .015                           # behind the rafters
    k.add([(u, -1.72, 2.62), (u, 0, h), (u, 4.6, h), (u, 2.3, 3.80)], [(0, 1, 3)[::s], (1, 2, 3)[::s]], "main")
    for y, low, high in ((-1.72, 2.56, 2.72), (5.0, 2.60, 2.76)):
        rafter = [(x, y, low), (x, y, high), (x, 2.3, 3.93), (x, 2.3, 3.72)]
        k.add(rafter, [(0, 1, 2, 3)[::s if y > 0 else -s]], "trim")


def bay(k, posts, walk=FLOOR):
    """What all bays share: 3.6 m wide, with the roofed walk in front, whose roof stands on `posts`."""
    h, w = HIGH, BAY
    k.front(w / 2, -w / 2, 0, h, 4.6, "main")
    bath = Kit("bath")
    window(bath, .7, 1.25, .90, .80)
    k.put(bath, T(0, 4.6) @ R("z", 180))
    k.box((w, 1.50, walk), (0, -.72, 0), STONE, .02)
    tiles(k, (-w / 2, -1.72, 2.62), (w / 2, -1.72, 2.62), (w / 2, 2.3, 3.86), (-w / 2, 2.3, 3.86), ROOF_TILE, 4)
    tiles(k, (w / 2, 5.0, 2.72), (-w / 2, 5.0, 2.72), (-w / 2, 2.3, 3.86), (w / 2, 2.3, 3.86), ROOF_TILE, 3)
    k.add([(-w / 2, -1.70, 2.56), (w / 2, -1.70, 2.56), (w / 2, 0, 2.74), (-w / 2, 0, 2.74)], [(3, 2, 1, 0)], "cream")
    k.box((w, .10, .18), (0, -1.70, 2.52), "trim", .02)
    for x in posts:
        k.box((.14, .14, 2.59), (x, -1.36, .03), "trim", .02)


def room():
    """From outside: a window, a lamp, and the opening for `door`."""
    k, h, w = Kit("motel_room"), HIGH, BAY
    bay(k, (POST,))
    a, b, top = DOOR_AT - DOOR[0] / 2, DOOR_AT + DOOR[0] / 2, FLOOR + DOOR[1]
    for x0, x1, z0 in ((-w / 2, a, 0), (b, w / 2, 0), (a, b, top)):
        k.front(x0, x1, z0, h, 0, "main")
    for x0, x1 in ((-w / 2, a - .10), (b + .10, w / 2)):
        k.box((x1 - x0, .05, .62), ((x0 + x1) / 2, -.012, 0), shade("second", .92), .010)
    for s in (-1, 1):
        k.box((.10, .14, top + .10), (DOOR_AT + s * (DOOR[0] / 2 + .05), -.01, 0), "trim", .018)
    k.box((DOOR[0], .14, .10), (DOOR_AT, -.01, top), "trim", .018)
    k.box((1.60, .12, 1.36), (.66, -.01, .86), "trim", .022)
    glass(k, .66, .95, 1.40, 1.16, -.073)
    for s in (-1, 1):                          # curtains
        x = .66 + s * .50
        k.front(x - .19, x + .19, .95, 2.11, -.078, "cream")
        for i in range(2):
            k.front(x - .11 + i * .16, x - .05 + i * .16, .95, 2.11, -.080, "sand")
    k.box((1.72, .20, .07), (.66, -.05, .79), "trim", .012)
    k.box((.12, .14, .20), (-.30, -.07, 1.84), "ink", .012)
    k.box((.09, .10, .14), (-.30, -.10, 1.87), "glow", 0, mat="glow")
    k.box((.74, .42, .02), (DOOR_AT, -.36, FLOOR), "brick", .006)
    return k


def lamplight():
    """The light that the lamp beside the door throws on the wall and the walk."""
    k = pool(Kit("motel_lamplight"), 1.25, "#FFBE78", .20, T(-.30, -.096, 1.95) @ R("x", 90))
    return pool(k, 1.30, "#FFBE78", .15, T(-.45, -.75, FLOOR + .012))


def lit_window():
    """While somebody is in, and it is dark."""
    k = Kit("motel_lit_window")
    k.front(-.04, 1.36, .95, 2.11, -.0765, "#FFD08A", "glow")
    for s in (-1, 1):
        x = .66 + s * .50
        k.front(x - .19, x + .19, .95, 2.11, -.0815, "#F0B071", "glow")
    return k


def end(s=1):
    """Closes the row; for s = 1 on the left, looking out of its doors: a window under the roof, pipes, flowers."""
    k = Kit("motel_end")
    gable(k, 0, s)
    turn, middle = R("z", 90 * s), 2.3 * s      # drawn as if it looked at -Y
    k.box((.74, .05, .74), (middle, -.01, 2.78), "trim", .014, turn)
    k.add([(middle + x, -.04, z) for x, z in ((-.3, 2.85), (.3, 2.85), (.3, 3.45), (-.3, 3.45))], [(0, 1, 2, 3)], GLASS,
          m=turn)
    k.box((.04, .03, .60), (middle, -.045, 2.85), "trim", 0, turn)
    k.box((4.4, .05, .62), (middle, -.012, 0), shade("second", .92), .010, turn)
    for x, eaves in ((.12 * s, 3.06), (4.48 * s, 2.80)):
        k.tube(kit.apply(turn, [(x, -.06, .02), (x, -.06, eaves)]), .04, shade("trim", .82), 6)
    k.box((1.5, .34, .32), (middle, -.22, 0), "wood", .02, turn)
    for i in range(9):
        x, y, z = middle - .64 + i * .16, -.22 + .07 * (-1) ** i, .40 + .05 * (i % 3)
        k.ball(.12, kit.apply(turn, (x, y, z - .06)), ("leaf", "leaf_dark")[i % 2], 6, 4)
        k.ball(.05, kit.apply(turn, (x, y - .05, z + .06)), ("coral", "mustard", "white")[i % 3], 5, 3)
    return k


def door():
    """Hangs at its left edge, half a wall deep."""
    (w, h), k = DOOR, Kit("motel_door")
    k.box((w, .06, h), (w / 2, 0, 0), "second", .012)
    for s in (-1, 1):
        for z0, z1, q in ((.16, .78, .84), (.92, 1.88, 1.12)):
            k.box((w * .68, .01, z1 - z0), (w / 2, s * .030, z0), shade("second", q), 0)
        k.box((.04, .05, .16), (w * .91, s * .045, .96), "brass", 0)
    return k


def inside():
    """What is behind the door: a made bed, a lamp on the table beside it, a chair, a bath that can't be entered."""
    k, (w, h) = Kit("motel_inside"), DOOR
    a, b, lo, hi, t = DOOR_AT - w / 2, DOOR_AT + w / 2, FLOOR, 2.62, WALL
    right, back = BAY / 2 - t, 4.6 - t
    interior(k, (right, t, back, lo, hi), (a, b, h), "wood_light", "cream")
    panel = shade("second", 1.25)              # to the waist
    for s in (-1, 1):
        k.box((.02, back - t, .86), (s * (right - .008), (t + back) / 2, lo), panel, 0)
        k.box((.04, back - t, .05), (s * (right - .015), (t + back) / 2, lo + .86), "trim", 0)
    k.box((2 * right, .02, .86), (0, back - .008, lo), panel, 0)
    k.box((2 * right, .04, .05), (0, back - .015, lo + .86), "trim", 0)
    # The window, as it was drawn outside.
    k.box((1.50, .05, 1.26), (.66, t + .01, .90), "trim", .014)
    outlook(k, .66, t + .006, 1, .65, .97, 2.09)
    k.box((.05, .03, 1.12), (.66, t + .045, .97), "trim", 0)
    k.tube([(-.20, t + .10, 2.26), (1.52, t + .10, 2.26)], .012, "brass", 6)
    for x in (-.04, 1.36):
        for i in range(4):
            k.box((.085, .05, 1.56), (x - .13 + i * .087, t + .09 + .012 * (-1) ** i, .70), "main", .012)
    # The bath's door.
    k.box((.94, .06, 2.10), (-1.08, back - .02, lo), "trim", .014)
    k.box((.78, .06, 2.00), (-1.08, back - .035, lo), "white", .010)
    k.ball(.03, (-.78, back - .09, 1.02), "brass", 6, 4)
    k.put(rooms.bed(), T(.86, back - 1.12, lo))
    k.box((.42, .38, .05), (-.26, back - .24, lo + .50), "wood_light", .010)
    k.box((.36, .32, .42), (-.26, back - .24, lo + .08), "wood", .010)
    k.ball(.016, (-.26, back - .42, lo + .36), "brass", 5, 3)
    lamp = T(-.26, back - .22, lo + .55)
    k.lathe([(.07, 0), (.07, .015), (.035, .05), (.05, .12), (.02, .20)], "accent", 10, m=lamp)
    k.lathe([(.13, .20), (.085, .38)], "#FFE3B4", 12, m=lamp, mat="glow", caps=(False, False))
    k.lathe([(.125, .20), (.080, .38)][::-1], "#FFF0CF", 12, m=lamp, mat="glow", caps=(False, False))
    k.box((.90, .03, .56), (.86, back - .02, 1.50), "wood", .010)     # the sea, over the bed
    k.front(.45, 1.27, 1.54, 2.02, back - .037, "#F5D9A8")
    k.front(.45, 1.27, 1.54, 1.74, back - .039, "#6FA8B5")
    k.front(.78, .96, 1.74, 1.84, back - .039, "coral")
    k.put(rooms.sofa(1.02), T(1.06, .74, lo) @ R("z", 180))
    k.box((1.30, 1.00, .012), (-.50, 2.0, lo), "main", 0).box((1.10, .80, .016), (-.50, 2.0, lo), "cream", 0)
    return k


def drawn():
    """Hides the daylight in a room's window, from the evening on."""
    k = Kit("motel_drawn")
    for i in range(9):
        k.box((.16, .03, 1.42), (.10 + i * .14, WALL + .065 + .010 * (-1) ** i, .84), blend("coral", "cream", (.62, .70)[i % 2]),
              0)
    return k


def reception():
    """The motel's office: a room that is open to the walk, with the keys on its back wall."""
    k, h, w, deep, floor = Kit("reception"), HIGH, BAY, 2.9, .10
    bay(k, (.07 - w / 2, w / 2 - .07), floor - .002)   # not in one plane with what lies on it
    for s in (-1, 1):
        gable(k, s * w / 2, s)
    a, top, ceiling = w / 2 - .22, 2.36, 2.46
    for x0, x1, z0 in ((-w / 2, -a, 0), (a, w / 2, 0), (-a, a, top)):
        k.front(x0, x1, z0, h, 0, "main")
    for s in (-1, 1):
        k.box((.12, .18, top), (s * (a + .02), 0, 0), "trim", .018)
    k.box((2 * a + .16, .18, .14), (0, 0, top), "trim", .018)
    n = 6
    for i in range(n):                         # small faces, for the lamp
        u, v = -a + 2 * a * i / n, -a + 2 * a * (i + 1) / n
        for j in range(n):
            y0, y1 = deep * j / n, deep * (j + 1) / n
            k.top(u, v, y0, y1, floor, ("wood_light", "wood")[i % 2])
            z0, z1 = floor + (ceiling - floor) * j / n, floor + (ceiling - floor) * (j + 1) / n
            k.front(u, v, z0, z1, deep, shade("second", 1.1) if j < 2 else "cream")
            k.quad((u, y0, ceiling), (u, y1, ceiling), (v, y1, ceiling), (v, y0, ceiling), "cream")
    for s in (-1, 1):
        for j in range(n):
            y0, y1 = deep * j / n, deep * (j + 1) / n
            k.quad(*[(s * a, y, z) for y, z in ((y0, floor), (y1, floor), (y1, ceiling), (y0, ceiling))][::-s], "cream")
    k.box((1.30, .05, .80), (-.55, deep - .03, 1.25), "wood_dark", .012)
    for i in range(8):                         # one key a room
        x, z = -1.02 + i % 4 * .31, 1.82 - i // 4 * .36
        k.box((.05, .03, .05), (x, deep - .07, z), "brass", .006)
        k.box((.05, .02, .13), (x, deep - .07, z - .13), ("coral", "accent")[i % 2], .006)
    k.box((.62, .04, .50), (.95, deep - .02, 1.42), "trim", .012)
    k.front(.69, 1.21, 1.47, 1.87, deep - .045, "#BFDFE3")
    k.front(.69, 1.21, 1.47, 1.60, deep - .047, "sage")
    k.lathe([(.17, -.16), (.05, 0)], "accent", 12, (0, deep * .5, top + .06), caps=(False, True))
    k.lathe([(.155, -.155), (.03, -.06)], "glow", 12, (0, deep * .5, top + .06), mat="glow", caps=(False, False))
    return k


def sign():
    """Seen from afar.  Picture: motel on the upper board of both sides; FULL hangs below as a sale sign does."""
    k = Kit("motel_sign")
    for s in (-1, 1):
        k.box((.16, .16, 5.4), (s * .62, 0, 0), "accent", .025)
    k.box((.30, .30, .5), (-.62, 0, 0), STONE, .02).box((.30, .30, .5), (.62, 0, 0), STONE, .02)
    k.box((3.5, .28, .96), (.30, 0, 3.9), "trim", .05)
    for turn in (0, 180):
        m = R("z", turn)
        n = len(k.parts)
        x0, x1 = (-1.32, 1.92) if not turn else (-1.92, 1.32)
        v = [(x0, -.143, 4.02), (x1, -.143, 4.02), (x1, -.143, 4.74), (x0, -.143, 4.74)]
        k.add(v, [(0, 1, 2, 3)], "coral", m=m)
        d = m[:3, :3]
        k.picture(d @ (x0, -.143, 4.74), d @ (x1 - x0, 0, 0), d @ (0, 0, -.72), n)
        for i in range(kit.sides(12, 0)):      # bulbs
            for z in (3.965, 4.795):
                k.ball(.034, (x0 + .14 + i * (x1 - x0 - .28) / 11, -.15, z), "#FFE9B8", 5, 2, m, "glow")
    k.poly([(1.05 + .34 * a, 5.25 + .34 * b) for a, b in _star()], .10, "mustard")
    k.box((.08, .08, .5), (1.05, 0, 4.8), "accent", 0)
    return k


def _star():
    return [((1 if i % 2 == 0 else .46) * -math.sin(i * math.pi / 5),
             (1 if i % 2 == 0 else .46) * math.cos(i * math.pi / 5))
            for i in range(10)]


PIECES = dict(motel=dict(room=room, end_left=end, end_right=lambda: end(-1), door=door, inside=inside, drawn=drawn,
                         lamplight=lamplight, lit_window=lit_window, sign=sign),
              reception=dict(reception=reception, leaf=lambda: workplace.door((1.55, 2.25))))
