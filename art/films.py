"""The films that run on the town's television: cut-out pictures, frame by frame.

blender -b -noaudio --python art/films.py
    draws assets/town/films.png and .json ("film_<shot>_<frame>" -> x, y, wide, high)
"""
import math
import os
import sys
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import prints
from prints import Sheet

SHOTS, FRAMES = 6, 24
W, H = 192, 108
# Sky, hills, street, the star's clothes and hair, and what the shot is about.
LOOKS = (("#F7C98B", "#D98A6A", "#4C8C84", "coral", "ink", "hat"), ("#2B3A67", "#3F5289", "#1E2747", "mustard", "brick",
         "moon"), ("#BFDFE3", "#7FB08C", "#4E7F5C", "rose", "#6B4A2F", "dress"), ("#F3C9BE", "#C77B6C", "#7C4152",
         "accent", "mustard", "heart"), ("#E8D9B5", "#B99663", "#6E5238", "navy", "ink", "house"),
         ("#CFC3E6", "#8C77B5", "#4A3A70", "sage", "brick", "bus"))


def person(s, x, feet, size, clothes, hair, stride, lean=0):
    """A person who walks swings his legs; `stride` is how far he is in his step, and 0 is standing."""
    u, skin = size / 10, "#E9B58E"
    for side in (-1, 1):
        step = math.sin(stride) * side * 1.6 * u
        s.poly([(x - .5 * u, feet - 4 * u), (x + .5 * u, feet - 4 * u), (x + step + .5 * u, feet), (x + step - .6 * u,
            feet)], "ink")
        swing = -step * .9
        s.poly([(x - .4 * u, feet - 7 * u), (x + .4 * u, feet - 7 * u), (x + swing + .4 * u, feet - 4.2 * u), (x + swing
            - .4 * u, feet - 4.2 * u)], skin)
    s.poly([(x - 1.3 * u, feet - 3.6 * u), (x + 1.3 * u, feet - 3.6 * u), (x + (.9 + lean) * u, feet - 7.4 * u), (x - (.9
        - lean) * u, feet - 7.4 * u)], clothes)
    s.disc(x + lean * u, feet - 8.7 * u, 1.25 * u, skin, 14)
    return s.disc(x + lean * u, feet - 9.2 * u, 1.3 * u, hair, 14, part=(180, 360))


def frame(shot, n):
    t = n / FRAMES
    sky, hills, street, clothes, hair, thing = LOOKS[shot]
    s = Sheet(W, H, sky).disc(30 + shot * 24 + 14 * t, 26 - 4 * t, 13, "#FFF3D0")
    for i in range(3):                          # the farther away, the slower
        x = (i * 88 + shot * 31 - 22 * t) % 264 - 36
        s.disc(x, 20 + i * 9, 9, "#FFFFFF", 12, 5).disc(x + 11, 22 + i * 9, 12, "#FFFFFF", 12, 5)
    a = -14 * t
    s.poly([(-20, H), (-20 + a, 76), (44 + a, 50), (104 + a, 78), (152 + a, 54), (230 + a, 74), (230, H)], hills)
    for i in range(4):                          # houses along the way
        x = i * 70 + shot * 17 - 46 * t - 20
        wall = ("cream", "rose", "#BCD0D6")[(i + shot) % 3]
        s.box(x, 62, 34, 30, wall).poly([(x - 4, 62), (x + 17, 48), (x + 38, 62)], "brick")
        s.box(x + 6, 70, 8, 9, "mustard" if shot == 1 else "#7FA3A6").box(x + 21, 74, 8, 18, "wood_dark")
    s.box(-4, 90, W + 8, 24, street)
    if shot == 5:                               # somebody runs after his bus
        s.shape("bus", 40 + 190 * t * t, 80, 15, "coral")
        return person(s, 20 + 92 * t, 101, 33, clothes, hair, n * 1.35, .35)
    meet = min(1, t * 1.7)                      # two people meet, and then it is about something
    person(s, 24 + 52 * meet, 102, 40, clothes, hair, n * .95 if meet < 1 else 0)
    person(s, 172 - 50 * meet, 102, 42, "cream", "ink", n * .95 if meet < 1 else 0)
    if meet == 1:
        up = math.sin((t - .59) * 19) * 2
        s.disc(W / 2 + 4, 36 + up, 17, "cream").shape(thing, W / 2 + 4, 36 + up, 10, clothes)
    return s


if __name__ == "__main__":
    prints.draw("films", {"film_%d_%d" % (i, n): (lambda i=i, n=n: frame(i, n)) for i in range(SHOTS)
                          for n in range(FRAMES)})
