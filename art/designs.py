"""Pictures of what the player's office can look like, for the screen on which it is chosen.

blender -b -noaudio --python art/designs.py [-- name ...]
"""
import os
import sys
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
import faces
import furniture as f
import houses
import look
import rooms
import street
import workplace as w
from kit import Kit, T, R, S

OUT = os.path.join(faces.ASSETS, "ui", "office")


def together(*pieces):
    """Each a kit, its colours, and where it stands."""
    k = Kit("set")
    for kit, colours, m in pieces:
        k.put(kit.dyed(*colours), m)
    return k


def front(wall, wood):
    """A window and a bit of the wall, as upstairs."""
    k = Kit("front")
    k.box((2.0, .10, 2.0), (0, .05, 0), "main", .02)
    houses.window(k, 0, .34, .74, 1.20, True)
    return k.dyed(wall, wood)


def sign(build, main, second):
    return build().dyed(main, second)


PICTURES = {
    "first_office": lambda: together((w.bookcase(), ("#D9A867", "#F6EAD3"), T(-.4, .4, 0)),
                                     (rooms.sofa(1.02), ("#E8705A", "#F6EAD3"), T(.95, -.1, 0) @ R("z", -20))),
    "lounge": lambda: together((rooms.sofa(), ("#36466F", "#EDB344"), T(0, .5, 0)),
                               (w.coffee_table(), ("#8A5F45", "#F6EAD3"), T(0, -.6, 0)),
                               (rooms.floor_lamp(), (), T(-1.25, .5, 0))),
    "meeting_room": lambda: together((w.meeting_table(), ("#D9A867", "#F6EAD3"), T()),
                                     (f.chair(), ("#2F7F79", "#F6EAD3"), T(-.5, .85, 0)),
                                     (f.chair(), ("#2F7F79", "#F6EAD3"), T(.5, .85, 0)),
                                     (w.flip_chart(), (), T(1.5, .5, 0) @ R("z", -25))),
    "winter_garden": lambda: together((f.plant(), (), T(-1.0, .2, 0)), (f.plant(1), (), T(1.0, .2, 0)),
                                      (street.bench(), (), T())),
    "plain_front": lambda: together((w.door(), ("#2F7F79", "#2F7F79"), T(-.57, 0, 0)), (f.plant(1), (), T(-1.0, 0, 0)),
                                    (f.plant(1), (), T(1.0, 0, 0))),
    "sunny_front": lambda: together((houses.awning(), ("#E8705A", "#F6EAD3"), T(0, 0, 2.1) @ S(.6)),
                                    (street.bench(), (), T())),
    "garden_front": lambda: together((w.door(), ("#6F9C6A", "#6F9C6A"), T(-.57, .3, 0)), (street.planter(), (), T(-1.1, 0, 0)),
                                     (street.planter(), (), T(1.1, 0, 0))),
    "front_stone": lambda: front("#BCD0D6", "#36466F"), "front_sand": lambda: front("#F0DDBB", "#2F7F79"),
    "front_sage": lambda: front("#A9C3B4", "#82507A"), "front_brick": lambda: front("#C98772", "#F6EAD3"),
    "front_rose": lambda: front("#F2CDBB", "#B9523F"), "front_night": lambda: front("#46527C", "#EDB344"),
    "sign_plate": lambda: sign(w.sign_plate, "#F6EAD3", "#2F7F79"),
    "sign_round": lambda: sign(w.sign_round, "#2F7F79", "#F6EAD3"),
    "sign_planks": lambda: sign(w.sign_planks, "#B98555", "#6B4A34"),
    "sign_lights": lambda: sign(w.sign_lights, "#86B9DB", "#B9523F"),
}


def portrait(kit, path):
    look.begin((.93, .80, .66))
    kit.place(0, 0, 0, 14)
    low = [min(p["v"][:, i].min() for p in kit.parts) for i in range(3)]
    high = [max(p["v"][:, i].max() for p in kit.parts) for i in range(3)]
    middle = [(a + b) / 2 for a, b in zip(low, high)]
    size = max(high[0] - low[0], high[2] - low[2]) * 1.12
    look.camera((middle[0], -9, middle[2] + 2.4), (middle[0], 0, middle[2]), 0, size)
    faces.SIZE = 256
    faces.draw(path)


if __name__ == "__main__":
    chosen = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else PICTURES
    os.makedirs(OUT, exist_ok=True)
    for name in chosen:
        portrait(PICTURES[name](), os.path.join(OUT, name + ".png"))
