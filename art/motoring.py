"""What belongs to the player's car and to driving it: other wheels, a number plate, and what stands beside the road."""
import math
import vehicles
from kit import Kit, R, T, shade
from vehicles import TYRE

WHEEL = dict(r=.335, w=.21)


def tyre(name, colour=TYRE, band=None):
    """The hub looks at -X, as that of `vehicles.wheel`."""
    r, w = WHEEL["r"], WHEEL["w"]
    k = Kit(name)
    k.lathe([(r * .93, -w / 2), (r, -w * .30), (r, w * .30), (r * .93, w / 2), (r * .70, w * .47)],
            [colour, colour, colour, band or colour], 14, m=R("y", -90), smooth=50, caps=(True, False))
    return k


def spokes():
    """Five broad spokes in front of the dark."""
    r, w = WHEEL["r"], WHEEL["w"]
    k, m = tyre("spokes"), R("y", -90)
    k.lathe([(r * .70, w * .47), (r * .62, w * .52), (r * .60, w * .28)], ["trim", "trim"], 14, m=m, caps=(False, False))
    k.lathe([(r * .60, w * .28), (r * .59, w * .281)], "ink", 14, m=m, caps=(False, True))
    for i in range(5):
        k.box((r * .17, r * .62, w * .16), (0, r * .31, w * .32), "trim", .008, m=m @ R("z", i * 72))
    k.lathe([(r * .17, w * .30), (r * .15, w * .54)], "brass", 8, m=m, caps=(False, True))
    return k


def dish():
    """A deep bowl of brass with a star of bolts."""
    r, w = WHEEL["r"], WHEEL["w"]
    k, m = tyre("dish"), R("y", -90)
    k.lathe([(r * .70, w * .47), (r * .64, w * .55), (r * .46, w * .16), (r * .22, w * .16), (r * .18, w * .42)],
            ["brass", shade("brass", .72), "brass", "trim"], 14, m=m, caps=(False, True))
    for i in range(5):
        a = math.radians(i * 72)
        k.cyl(.014, .02, (r * .34 * math.cos(a), r * .34 * math.sin(a), w * .16), "ink", 6, m=m)
    return k


def whitewall():
    """From a time of milk bars."""
    r, w = WHEEL["r"], WHEEL["w"]
    k, m = tyre("whitewall", band="trim"), R("y", -90)
    k.lathe([(r * .70, w * .47), (r * .60, w * .44), (r * .50, w * .56), (r * .20, w * .64)],
            ["coral", "#D9D4CB", "#EDE8DE"], 14, m=m, caps=(False, True))
    return k


def steel():
    """Plain dark steel with round holes, as rally cars have them."""
    r, w = WHEEL["r"], WHEEL["w"]
    k, m = tyre("steel"), R("y", -90)
    k.lathe([(r * .70, w * .47), (r * .62, w * .50), (r * .52, w * .30), (r * .22, w * .44)],
            ["#6E7F8C", "#55545D", "#6E7F8C"], 14, m=m, caps=(False, True))
    for i in range(6):
        a = math.radians(i * 60)
        k.cyl(r * .085, .022, (r * .40 * math.cos(a), r * .40 * math.sin(a), w * .36), "ink", 8, m=m)
    return k


def plate():
    k = Kit("plate")
    k.box((.50, .016, .125), (0, 0, -.0625), "trim", .005)
    k.box((.045, .004, .115), (-.222, -.009, -.0575), "navy", 0)
    return k


def fuel_pump():
    k = Kit("fuel_pump")
    k.box((.86, .60, .12), (0, 0, 0), "#D9CBB8", .02)
    k.box((.62, .40, 1.34), (0, 0, .12), "main", .05)
    k.box((.66, .44, .10), (0, 0, 1.44), "trim", .03)
    k.box((.50, .30, .30), (0, 0, 1.54), "second", .05)
    for s in (-1, 1):
        k.box((.44, .012, .34), (0, s * .203, .98), "#4F6A74", .005)
        for z in (1.20, 1.06):
            k.box((.34, .012, .08), (0, s * .211, z), "cream", 0, mat="glow")
        k.box((.44, .012, .30), (0, s * .203, .40), "trim", .005)
    k.box((.05, .16, .26), (.33, 0, .92), "ink", .012)
    k.box((.05, .07, .22), (.385, 0, .98), "coral", .015)
    k.tube([(.385, 0, 1.00), (.46, 0, .70), (.47, .02, .34), (.40, .05, .22), (.32, .06, .30)], .018, "ink", 5)
    return k


def speed_sign():
    """A round sign; its number is written by the game."""
    k = Kit("speed_sign")
    k.cyl(.035, 2.0, (0, 0, 0), "metal", 8)
    m = T(0, -.04, 2.2) @ R("x", 90)
    k.cyl(.34, .03, (0, 0, 0), "coral", 20, m=m)
    k.cyl(.27, .012, (0, 0, .03), "trim", 20, m=m)
    k.box((.30, .22, .34), (0, .02, 1.28), "#55545D", .03)
    k.cyl(.075, .04, (0, 0, 0), "ink", 12, m=T(0, -.09, 1.46) @ R("x", 90))
    return k


def police_body():
    """The saloon, white below and dark blue above, with two lamps on its roof."""
    k = vehicles.turned(vehicles.body("saloon"), "police_body")
    k.box((1.02, .24, .05), (0, .28, 1.50), "ink", .015)
    for x, colour in ((-.30, "#5F8FE8"), (.30, "#E8705A")):
        k.box((.36, .20, .13), (x, .28, 1.545), colour, .03, mat="glow")
    return k


def roof_rack():
    """For a car whose boot is too small. Its feet stand on the roof, a little sunk in."""
    k = Kit("roof_rack")
    for x in (-.43, .43):
        k.box((.045, 1.00, .035), (x, 0, .05), "#55545D", .012)
        for y in (-.38, .38):
            k.box((.05, .07, .10), (x, y, -.04), "ink", .012)
    for y in (-.42, -.14, .14, .42):
        k.box((.90, .05, .03), (0, y, .08), "metal", .010)
    return k


def plinth():
    """For something small that deserves to be looked at."""
    k = Kit("plinth")
    k.box((.96, .56, .10), (0, 0, 0), "#D9CBB8", .02)
    k.box((.80, .42, .74), (0, 0, .10), "main", .02)
    k.box((.96, .56, .07), (0, 0, .84), "wood", .02)
    return k


PIECES = dict(motoring=dict(spokes=spokes, dish=dish, whitewall=whitewall, steel=steel, plate=plate,
                            fuel_pump=fuel_pump, speed_sign=speed_sign, police_body=police_body, plinth=plinth,
                            roof_rack=roof_rack))
