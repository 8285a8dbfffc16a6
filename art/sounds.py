"""Makes every sound of the game: assets/sounds/*.ogg and sounds.json. Needs oggenc (vorbis-tools).

`python3 art/sounds.py scan_beep fold` makes only the named ones anew.
"""
import json
import subprocess
import sys
import zlib
from pathlib import Path

import numpy as np

import music
from synth import (RATE, Loop, band, bell, clock, crackle, curve, hiss, hump, in_room, metal, moving_hiss, place, ring,
                   rustle, sequence, swell, tone, wood)

SOUNDS = {}


def sound(volume, loop=False, quality=3, takes=0):
    """Registers a sound. All come out equally loud; `volume` is where the game's mix puts them. What is heard all day
    has several recordings, "step_wood_1" and so on."""
    def register(make):
        name = make.__name__
        for take in [f"{name}_{number}" for number in range(1, takes + 1)] or [name]:
            SOUNDS[take] = (make, volume, loop, quality)
        return make
    return register


# --- Interface: felt, wood and a little brass -------------------------------------------------------------------

def blip(start, end, seconds=.09):
    return tone(np.geomspace(start, end, int(seconds * RATE))) * swell(seconds, .003, seconds / 4)


@sound(.5)
def button(rng):
    return sequence(.16, (0, blip(330, 520), .8), (0, wood(760, .12, .014), .35), (.045, wood(1180, .1, .009), .15))


@sound(.48)
def button_back(rng):
    return sequence(.18, (0, blip(470, 270, .11), .8), (0, wood(560, .12, .016), .35))


@sound(.45)
def toggle(rng):
    return sequence(.16, (0, wood(640, .1, .012), .6), (.055, wood(960, .1, .014), .8))


@sound(.42)
def tab(rng):
    slide = moving_hiss(rng, curve(.11, (0, 900), (.11, 3200))) * hump(.11, .6)
    return sequence(.2, (0, slide, .10), (.07, wood(820, .12, .014), .6))


@sound(.55)
def popup(rng):
    rise = moving_hiss(rng, curve(.2, (0, 500), (.2, 2600))) * hump(.2, .7)
    return in_room(rng, sequence(.5, (0, rise, .07), (.10, blip(360, 620, .12), .6), (.13, bell(784, .35, .1), .3)))


@sound(.6)
def toast(rng):
    return in_room(rng, sequence(.75, (0, mallet(74), .7), (.09, mallet(81), .8)))


@sound(.6)
def warning(rng):
    return in_room(rng, sequence(.6, (0, mallet(63), .9), (0, mallet(57), .5), (.15, mallet(62), .9),
                                 (.15, mallet(56), .5)))


def mallet(pitch):
    return ring(music.hertz(pitch), .5, [(1, 1, .11), (2, .15, .07), (3.95, .22, .03)])


# --- Money ------------------------------------------------------------------------------------------------------

def coin(pitch):
    return metal(pitch, .35, .055)


@sound(.28)
def money_in(rng):
    coins = [(at, coin(pitch), .28) for at, pitch in ((0, 2650), (.05, 3120), (.085, 2380))]
    return in_room(rng, sequence(.9, *coins, (.04, bell(music.hertz(83), .6, .12), .5),
                                 (.13, bell(music.hertz(88), .75, .2), .65)))


@sound(.48, quality=4)
def level_up(rng):
    notes = [(i * .085, bell(music.hertz(pitch), 1.3, .32), .4) for i, pitch in enumerate((60, 64, 67, 71, 74, 79))]
    chord = [(.52, music.electric_piano(pitch, 1, .6), .25) for pitch in (48, 60, 64, 67, 71, 74)]
    sparkle = [(.5 + i * .05, bell(music.hertz(pitch), .6, .1), .07)
               for i, pitch in enumerate((91, 95, 98, 103, 98, 102, 103))]
    return in_room(rng, sequence(2.1, *notes, *chord, *sparkle), .35, .28)


@sound(.35)
def cash_drawer(rng):
    roll = band(rustle(rng, .28, 250, 2600, 60)) * hump(.28, .4)
    rattle = [(.30 + rng.uniform(0, .10), coin(rng.uniform(2100, 3400)), rng.uniform(.04, .12)) for _ in range(7)]
    return in_room(rng, sequence(1.1, (0, wood(240, .2, .03), .7), (.004, metal(1240, .2, .025), .25), (.03, roll, .12),
                                 (.28, wood(150, .25, .045), 1), (.02, bell(2093, 1, .3), .3), *rattle))


# --- In the shop ------------------------------------------------------------------------------------------------

@sound(.5, takes=3)
def scan_beep(rng):
    """Always the same note, for it is always the same device; only the hand holds it differently."""
    seconds = rng.uniform(.10, .125)
    t = clock(seconds)
    shape = np.clip(t / .006, 0, 1) * np.clip((seconds - t) / .03, 0, 1)
    return in_room(rng, (tone(1568, seconds) + rng.uniform(.06, .18) * tone(3136, seconds)) * shape,
                   rng.uniform(.08, .2), .06)


@sound(.45, takes=3)
def pickup(rng):
    pitch, length = rng.uniform(.93, 1.07), rng.uniform(.17, .23)
    return sequence(.3, (0, rustle(rng, length, 500, 4200 * pitch) * hump(length, rng.uniform(.3, .4)), .4),
                    (rng.uniform(.04, .06), blip(240 * pitch, 400 * pitch, .13), .4))


def thump(pitch, seconds=.2):
    """Something with weight lands: the pitch sinks as the floor gives way."""
    return tone(pitch * (1 + .7 * np.exp(-clock(seconds) * 55))) * swell(seconds, .003, seconds / 5)


@sound(.38, takes=3)
def place_soft(rng):
    return sequence(.3, (0, hiss(rng, .16, 200, 1800) * swell(.16, .005, .03), .2),
                    (0, thump(105 * rng.uniform(.92, 1.08)), .8),
                    (rng.uniform(.01, .03), rustle(rng, .2, 500, 3500) * swell(.2, .01, rng.uniform(.04, .06)), .3))


@sound(.38)
def place_hard(rng):
    return in_room(rng, sequence(.35, (0, thump(95), .8), (0, wood(215, .3, .035), .7), (.002, wood(540, .2, .015), .25),
                                 (.055, wood(260, .2, .022), .2)), .2, .09)


@sound(.42)
def throw(rng):
    return moving_hiss(rng, curve(.38, (0, 350), (.16, 1500), (.38, 420)), .6) * hump(.38, .38)


@sound(.3)
def package(rng):
    return sequence(.85, (0, crackle(rng, .42, 60), .5), (.05, rustle(rng, .35, 900, 6000) * hump(.35), .25),
                    (.42, tape(rng, .26, 1500, 2500), .22), (.70, thump(130, .14), .5), (.70, crackle(rng, .1, 8), .3))


@sound(.34)
def unpackage(rng):
    return sequence(.85, (0, tape(rng, .26, 1300, 3100), .25), (.25, crackle(rng, .5, 70, 600, 5500), .55),
                    (.3, rustle(rng, .42, 700, 5000) * hump(.42, .35), .3))


def tape(rng, seconds, start, end):
    """Sticky tape lets go in hundreds of tiny jerks."""
    jerks = .35 + .65 * np.abs(band(rng.standard_normal(int(seconds * RATE)), 60, 240)) * 12
    return moving_hiss(rng, np.linspace(start, end, int(seconds * RATE)), .5) * np.minimum(jerks, 2) * hump(seconds, .7)


def flap(rng, pitch):
    return sequence(.25, (0, crackle(rng, .14, 22, 350, 3000), .5),
                    (.08, hiss(rng, .14, 150, 1300) * swell(.14, .003, .022), .22), (.08, wood(pitch, .16, .02), .4))


@sound(.5)
def box_open(rng):
    return sequence(.62, (0, flap(rng, 190), .7), (.15, flap(rng, 225), .9), (.33, flap(rng, 205), .6))


@sound(.5)
def box_close(rng):
    return sequence(.62, (0, flap(rng, 215), .6), (.16, flap(rng, 180), 1), (.34, thump(110), .7),
                    (.34, crackle(rng, .12, 10, 350, 2500), .3))


@sound(.6, quality=4)
def door_chime(rng):
    return in_room(rng, sequence(2.2, (0, bell(music.hertz(81), 1.6, .42), .7), (.36, bell(music.hertz(77), 1.8, .55), .8)),
                   .3, .25)


@sound(.3, quality=4)
def door_bell(rng):
    """A small brass bell on a spring, touched by the door: it is heard a hundred times a day."""
    rings = [(at, bell(music.hertz(93) * rng.uniform(.998, 1.002), .9, .16), loud)
             for at, loud in ((0, .5), (.085, .28), (.18, .15), (.29, .07))]
    return in_room(rng, band(sequence(1.2, *rings), 300, 5200), .35, .2)


@sound(.46)
def door(rng):
    air = moving_hiss(rng, curve(.45, (0, 260), (.25, 620), (.45, 300)), .6) * hump(.45, .5)
    return in_room(rng, sequence(.95, (0, metal(880, .2, .018), .25), (.03, wood(310, .15, .02), .4), (.06, air, .09),
                                 (.56, thump(82, .3), 1), (.56, wood(150, .25, .035), .5),
                                 (.585, metal(1010, .15, .014), .2)), .25, .12)


@sound(.44)
def rattle(rng):
    """A locked door: the handle, then the bolt against its plate."""
    knocks = [(at, rng.uniform(150, 210)) for at in (.02, .17, .29, .46, .57)]
    return in_room(rng, sequence(.8, *[(at, wood(pitch, .09, .02), .5) for at, pitch in knocks],
                                 *[(at + .012, metal(pitch * 6, .08, .02), .22) for at, pitch in knocks]))


@sound(.35)
def curtain(rng):
    cloth = rustle(rng, .75, 350, 3600, 14) * hump(.75, .4)
    rings = [(at, metal(rng.uniform(2300, 3300), .12, .016), rng.uniform(.04, .12))
             for at in np.sort(rng.uniform(.02, .62, 17))]
    return sequence(.85, (0, cloth, .6), *rings)


@sound(.5)
def hanger_slide(rng):
    scrape = moving_hiss(rng, curve(.24, (0, 2500), (.24, 3600)), .3) * hump(.24, .6)
    return in_room(rng, sequence(.5, (0, metal(1750, .2, .03), .3), (.01, scrape, .08), (.23, metal(2080, .25, .045), .5),
                                 (.26, wood(620, .12, .016), .4)), .15, .08)


@sound(.4, takes=3)
def fold(rng):
    """Over once, over twice, and a pat."""
    second, pat = rng.uniform(.2, .26), rng.uniform(.42, .49)
    return sequence(.62, (0, rustle(rng, .26, 450, 4200) * hump(.26, rng.uniform(.35, .5)), .6),
                    (second, rustle(rng, .22, 400, 3600) * hump(.22, .3), .7),
                    (pat, hiss(rng, .12, 150, 1400) * swell(.12, .005, .02), .16),
                    (pat, thump(120 * rng.uniform(.9, 1.1), .12), .35))


@sound(.42)
def keyboard(rng):
    """Words and pauses, long enough that nobody hears them come again. Every fourth second the hands rest, as they do
    in clips.typing."""
    track = np.zeros(16 * RATE)
    for at, end in ((.35, 3.5), (4.4, 5.9), (6.6, 7.5), (8.3, 11.5), (12.5, 14.6)):
        letters = 4
        while at < end:
            pitch, loud = rng.uniform(.9, 1.12) * (1 if letters else .78), rng.uniform(.45, 1)
            place(track, at, wood(430 * pitch, .09, .010), loud)
            place(track, at, hiss(rng, .03, 1800, 6000) * swell(.03, .001, .004), .12 * loud)
            place(track, at + rng.uniform(.04, .07), wood(690 * pitch, .06, .006), .25 * loud)
            at += rng.uniform(.10, .19) + (0 if letters else .12)
            letters = letters - 1 if letters else rng.integers(2, 8)
    return track


@sound(.5)
def trash(rng):
    return in_room(rng, sequence(.8, (0, crackle(rng, .4, 75, 600, 5500), .6),
                                 (.40, thump(125), .7), (.40, metal(330, .3, .045), .35),
                                 (.45, crackle(rng, .15, 14), .4)), .2, .1)


@sound(.4, loop=True)
def wipe(rng):
    """A wet sponge, to and fro."""
    seconds, strokes = 1, 4
    t = clock(seconds)
    press = np.sin(np.pi * strokes * t) ** 2
    water = hiss(rng, seconds, 500, 2600) * press * .5
    squeak = tone(620 + 180 * np.sin(2 * np.pi * strokes / 2 * t)) * press ** 6 * .10
    return band(water + squeak, 200, 3500)


@sound(.4, loop=True)
def spray(rng):
    return hiss(rng, 1.2, 2600, 9000) * (1 + .12 * np.sin(2 * np.pi * 10 * clock(1.2)))


# --- Delivery ---------------------------------------------------------------------------------------------------

@sound(.26, loop=True)
def truck_engine(rng):
    """Four strokes that are never quite alike; whole turns per loop keep it round."""
    seconds, strokes = 4, 88
    loop = Loop(seconds)
    for stroke in range(strokes):
        force = (1, .82, .93, .78)[stroke % 4] * rng.uniform(.93, 1.05)
        beat = thump(62, .13) + .35 * wood(128, .13, .02) + .10 * hiss(rng, .13, 200, 1600) * swell(.13, .006, .02)
        loop.play((stroke + .5) * seconds / strokes, beat, force)  # the seam lies between two
    return band(loop.dry[0] + .05 * hiss(rng, seconds, 120, 900), 40, 1500)


@sound(.35)
def truck_beep(rng):
    t = clock(.42)
    beep = (tone(1050, .42) + .10 * tone(2100, .42)) * np.clip(t / .015, 0, 1) * np.clip((.42 - t) / .03, 0, 1)
    return in_room(rng, sequence(2.3, *((at, beep, 1) for at in (0, .9, 1.8))), .25, .1)


@sound(.5)
def bump(rng):
    """A car against something that doesn't give way: its bumper, the sheet metal behind it, and what hangs loose."""
    loose = [(at, metal(rng.uniform(900, 1900), .12, .02), rng.uniform(.08, .2)) for at in (.09, .15, .24, .31)]
    return in_room(rng, sequence(.9, (0, thump(64, .3), 1), (0, wood(118, .3, .05), .6), (.004, metal(285, .4, .07), .4),
                                 (.01, crackle(rng, .2, 40, 400, 4200), .5), *loose), .2, .12)


# --- Steps ------------------------------------------------------------------------------------------------------

@sound(.35, takes=4)
def step_wood(rng):
    pitch = rng.uniform(.9, 1.12)
    sole = hiss(rng, .1, 500, 2800) * swell(.1, .004, .018)
    return in_room(rng, sequence(.25, (0, thump(88 * pitch, .14), .8), (0, wood(178 * pitch, .16, .022), .6),
                                 (.001, wood(520 * pitch, .08, .008), .18), (.05, sole, .05),
                                 (.065, wood(235 * pitch, .12, .014), .25)), .15, .07)


@sound(.35, takes=4)
def step_soft(rng):
    pitch = rng.uniform(.92, 1.1)
    return sequence(.24, (0, thump(78 * pitch, .16), .8), (0, hiss(rng, .14, 150, 1100) * swell(.14, .008, .03), .16),
                    (.06, hiss(rng, .12, 300, 2000) * swell(.12, .02, .025), .05))


@sound(.35, takes=4)
def step_stone(rng):
    pitch = rng.uniform(.93, 1.09)
    grit = crackle(rng, .09, 16, 1800, 7000)
    return in_room(rng, sequence(.22, (0, thump(104 * pitch, .1), .6), (0, wood(690 * pitch, .07, .007), .3),
                                 (.004, grit, .10), (.055, wood(860 * pitch, .06, .005), .14), (.058, grit, .05)),
                   .08, .05)


@sound(.35, takes=4)
def step_earth(rng):
    pitch = rng.uniform(.92, 1.1)
    return sequence(.26, (0, thump(72 * pitch, .15), .8), (.004, crackle(rng, .13, 26, 500, 3600), .20),
                    (.07, crackle(rng, .12, 14, 700, 4600), .09))


@sound(.35, takes=4)
def step_grass(rng):
    pitch = rng.uniform(.92, 1.1)
    blades = moving_hiss(rng, curve(.17, (0, 2400 * pitch), (.06, 4300 * pitch), (.17, 2700))) * hump(.17, .35)
    return sequence(.30, (0, thump(68 * pitch, .14), .55), (.01, blades, .16),
                    (.02, crackle(rng, .12, 9, 2000, 7500), .05), (.11, moving_hiss(rng, curve(.14, (0, 3300), (.14, 2200))) * hump(.14, .5), .07))


# --- The player's own body ---------------------------------------------------------------------------------------

@sound(.38)
def heartbeat(rng):
    return sequence(.95, (0, thump(54, .2), 1), (.21, thump(47, .2), .7))


@sound(.3)
def breath(rng):
    def draw(seconds, low, high):
        return moving_hiss(rng, curve(seconds, (0, low), (seconds * .5, high), (seconds, low)), .7) * hump(seconds, .55)
    return sequence(1.9, (0, draw(.75, 900, 1700), .5), (.88, draw(.95, 500, 950), .8))


@sound(.42)
def hurt(rng):
    cloth = rustle(rng, .16, 400, 2600) * swell(.16, .006, .04)
    return sequence(.3, (0, thump(92, .16), 1), (.005, cloth, .3), (.05, thump(66, .2), .4))


@sound(.5)
def yelp(rng):
    """A short "ow!" of somebody more surprised than hurt."""
    throat = curve(.26, (0, 330), (.07, 560), (.26, 300))
    voice = sum(tone(throat * n) * gain for n, gain in ((1, .8), (2, 1), (3, .55), (4, .22), (5, .1)))
    return (voice + moving_hiss(rng, throat * 3, .6) * .12) * hump(.26, .2)


@sound(.55)
def bark(rng):
    def woof(seconds, pitch):
        throat = curve(seconds, (0, pitch * .75), (seconds * .3, pitch), (seconds, pitch * .55))
        voice = sum(tone(throat * n) * (.9 if n in (2, 3) else .45) / n for n in range(1, 9))
        air = moving_hiss(rng, throat * 4, .6)
        return (voice + air * .35) * hump(seconds, .25)
    return sequence(.5, (0, woof(.13, 460), 1), (.25, woof(.15, 430), .85))


@sound(.3)
def leap(rng):
    return sequence(.3, (0, rustle(rng, .22, 700, 4200) * hump(.22, .35), .6), (0, thump(80, .1), .3))


@sound(.4)
def slide(rng):
    grit = moving_hiss(rng, curve(.9, (0, 2600), (.25, 1900), (.9, 700)), .8) * swell(.9, .03, .3)
    return sequence(1, (0, grit, .5), (.02, crackle(rng, .6, 40, 500, 3500), .3))


@sound(.45)
def eat(rng):
    def bite():
        return crackle(rng, .1, 9, 500, 3800) + .5 * thump(130, .1)
    return sequence(1, *((at, bite(), strength) for at, strength in ((0, 1), (.26, .7), (.46, .6), (.68, .45))))


@sound(.45)
def drink(rng):
    def gulp():
        return tone(np.geomspace(170, 330, int(.13 * RATE))) * hump(.13, .6)
    return sequence(1.1, *((at, gulp(), .8) for at in (0, .3, .6)),
                    (.02, moving_hiss(rng, curve(.9, (0, 700), (.9, 1100))) * hump(.9), .06))


# --- Weapons ----------------------------------------------------------------------------------------------------

@sound(.4)
def weapon_up(rng):
    """Off the back, and the hands close round it."""
    return sequence(.5, (0, rustle(rng, .26, 500, 3800) * hump(.26, .6), .6), (.24, thump(135, .1), .5),
                    (.24, wood(410, .12, .014), .35), (.30, wood(560, .1, .01), .2))


@sound(.35)
def weapon_away(rng):
    return sequence(.45, (0, wood(480, .1, .01), .25), (.03, rustle(rng, .3, 400, 3000) * hump(.3, .35), .6),
                    (.28, thump(110, .12), .35))


@sound(.3)
def aim(rng):
    """A sleeve, and the cheek on the stock."""
    return sequence(.28, (0, rustle(rng, .2, 500, 3200) * hump(.2, .45), .6), (.15, wood(350, .1, .012), .2))


@sound(.4)
def bow_draw(rng):
    def creak(at, pitch):
        return at, wood(pitch, .09, .02), rng.uniform(.3, .6)
    creaks = (creak(.05 + i * .062 + rng.uniform(0, .02), 300 + i * 34) for i in range(9))
    return sequence(.75, (0, rustle(rng, .6, 600, 2800) * hump(.6, .7), .25), *creaks)


@sound(.36)
def bow_string(rng):
    """It hums on after the arrow has left."""
    hum = tone(curve(.7, (0, 118), (.7, 108))) * (.55 + .45 * tone(31, .7)) * swell(.7, .002, .16)
    return sequence(.75, (0, wood(640, .08, .010), .5), (0, hum, .8))


@sound(.38)
def bow_shot(rng):
    twang = tone(curve(.4, (0, 168), (.4, 141))) * swell(.4, .002, .08)
    rush = moving_hiss(rng, curve(.3, (0, 3400), (.3, 900)), .6) * swell(.3, .008, .08)
    return sequence(.5, (0, wood(410, .14, .018), .8), (0, twang, .7), (.01, rush, .22))


@sound(.35)
def arrow_hit(rng):
    """It trembles; what it has hit is heard as well."""
    hum = tone(curve(.5, (0, 96), (.5, 88))) * (.6 + .4 * tone(23, .5)) * swell(.5, .004, .12)
    return sequence(.55, (0, thump(120, .12), .4), (0, wood(330, .16, .02), .5), (.01, hum, .7))


@sound(.42)
def air_shot(rng):
    puff = moving_hiss(rng, curve(.22, (0, 3800), (.05, 1500), (.22, 420)), .8) * swell(.22, .002, .045)
    return sequence(.3, (0, puff, .45), (0, thump(150, .1), .9), (.055, metal(1450, .12, .018), .12))


@sound(.45)
def rifle_click(rng):
    return sequence(.14, (0, metal(1900, .1, .012), .5), (.012, wood(900, .1, .010), .6))


@sound(.5)
def rifle_load(rng):
    pellets = (((.30 + i * .05), metal(2500 + 260 * (i % 3), .08, .014), .22) for i in range(5))
    return sequence(.95, (0, metal(820, .16, .03), .5), (.03, wood(420, .14, .02), .6), *pellets,
                    (.74, wood(520, .14, .018), .8), (.76, metal(1050, .15, .025), .4))


@sound(.5)
def tin_hit(rng):
    return sequence(.5, (0, metal(1240, .45, .07), .7), (0, wood(610, .1, .012), .6), (.09, metal(1390, .3, .04), .2))


# --- Places -----------------------------------------------------------------------------------------------------

def murmur(rng, voice, syllables):
    """Talk in the next room: the melody and the vowels of speech without its words."""
    vowels = ((700, 1150), (480, 1750), (320, 2100), (480, 900), (350, 800))
    seconds = .17 * syllables + .1
    knots = np.linspace(0, seconds, syllables + 1)
    picked = [vowels[i] for i in rng.integers(0, len(vowels), syllables + 1)]
    first, second = (curve(seconds, *zip(knots, [vowel[i] for vowel in picked])) for i in (0, 1))
    pitch = voice * curve(seconds, *zip(knots, rng.uniform(.9, 1.2, syllables + 1) * np.linspace(1.08, .88, syllables + 1)))
    turn = 2 * np.pi * np.cumsum(pitch) / RATE
    talk = sum(np.sin(k * turn) / k ** .5 * (np.exp(-((k * pitch - first) / 160) ** 2)
                                             + .4 * np.exp(-((k * pitch - second) / 220) ** 2) + .04) for k in range(1, 16))
    talk *= .35 + .65 * np.abs(np.sin(np.pi * clock(seconds) / .17))
    return talk * hump(seconds, .4) ** .5


@sound(.375, loop=True, quality=2)
def store_ambience(rng):
    seconds = 32
    loop = Loop(seconds)
    for voice in (112, 128, 188, 205, 224):
        at = rng.uniform(0, 3)
        while at < seconds - 1:
            syllables = int(rng.integers(4, 13))
            loop.play(at, murmur(rng, voice, syllables), rng.uniform(.3, 1), rng.uniform(-.7, .7), 1)
            at += .17 * syllables + rng.uniform(.8, 4.5)
    for at in rng.uniform(0, seconds, 7):
        loop.play(at, metal(rng.uniform(1700, 2400), .2, .025), .05, send=1)
    for at in rng.uniform(0, seconds, 6):
        loop.play(at, rustle(rng, .5, 400, 2500) * hump(.5), .25, send=.6)
    people = band((.25 * loop.dry + loop.mix(rng, .45) - loop.dry).mean(axis=0), 180, 1500)
    air = hiss(rng, seconds, 60, 330) + .12 * hiss(rng, seconds, 300, 2500)
    return people / people.std() + .55 * air


@sound(.5, loop=True, quality=2)
def casino_ambience(rng):
    """Quiet talk, chips, and a machine that pays out far behind."""
    seconds = 24
    loop = Loop(seconds)
    for voice in (108, 120, 196, 214):
        at = rng.uniform(0, 4)
        while at < seconds - 1:
            syllables = int(rng.integers(3, 10))
            loop.play(at, murmur(rng, voice, syllables), rng.uniform(.2, .7), rng.uniform(-.7, .7), 1)
            at += .17 * syllables + rng.uniform(1.5, 6)
    for at in rng.uniform(0, seconds - 1, 12):
        for i in range(int(rng.integers(3, 8))):
            loop.play(at + i * .055, metal(rng.uniform(2600, 3600), .08, .012), .07, send=.6)
    for at in (5.2, 17.6):
        for i, pitch in enumerate((784, 988, 1175, 1568)):
            loop.play(at + i * .12, coin(pitch), .05, .5, send=1)
    people = band((.25 * loop.dry + loop.mix(rng, .5) - loop.dry).mean(axis=0), 160, 3800)
    return people / people.std() + .4 * hiss(rng, seconds, 60, 330)


@sound(.4, loop=True)
def roulette_ball(rng):
    """Ivory on wood, round and round."""
    seconds = 1.5
    turn = 1 + .35 * np.sin(2 * np.pi * 2 / seconds * clock(seconds))
    return (hiss(rng, seconds, 700, 2400) + .7 * hiss(rng, seconds, 120, 420)) * turn


@sound(.6)
def casino_win(rng):
    notes = ((0, 784), (.09, 988), (.18, 1175), (.30, 1568))
    return sequence(1.3, *((at, bell(pitch, .9, .22), .6) for at, pitch in notes))


def chirp(rng, pitch):
    """A phrase of one bird: a few quick notes that bend up or down."""
    notes = int(rng.integers(2, 6))
    low, high = pitch * rng.uniform(.82, 1), pitch * rng.uniform(1.05, 1.35)
    seconds = rng.uniform(.06, .13)
    note = tone(np.geomspace(low, high, int(seconds * RATE))[::rng.choice([-1, 1])]) * hump(seconds, .35)
    return sequence(notes * .17 + .1, *((i * (seconds + .045), note, rng.uniform(.6, 1)) for i in range(notes)))


@sound(.38, loop=True, quality=2)
def wood_ambience(rng):
    """Wind in the crowns. The birds sing when they like."""
    return .07 * rustle(rng, 34, 700, 3600, 1.6) + .05 * hiss(rng, 34, 90, 420)


@sound(.16, takes=12)
def bird(rng):
    return in_room(rng, chirp(rng, rng.choice((1500, 2300, 2300, 3100, 3100, 3900, 4700))), .9, .6)


@sound(.4, loop=True)
def campfire(rng):
    seconds = 11
    loop = Loop(seconds)
    for at in np.sort(rng.uniform(0, seconds, 90)):
        loop.play(at, crackle(rng, .06, int(rng.integers(1, 4)), 900, 7000), rng.uniform(.04, .5) ** 1.6)
    for at in rng.uniform(0, seconds, 9):
        loop.play(at, wood(rng.uniform(300, 700), .08, .01), rng.uniform(.1, .35))
    breath = hiss(rng, seconds, 70, 380) * .08 + hiss(rng, seconds, 300, 1500) * .018
    return loop.dry.mean(axis=0) + breath


@sound(.75, loop=True, quality=2)
def street(rng):
    seconds = 36
    loop = Loop(seconds)
    for pitch in (2700, 3400, 4300):
        at = rng.uniform(0, 4)
        while at < seconds:
            loop.play(at, chirp(rng, pitch), rng.uniform(.05, .22), send=.8)
            at += rng.uniform(1.5, 6.5)
    for at in (2, 11, 19, 28):
        length = rng.uniform(7, 10)
        car = moving_hiss(rng, curve(length, (0, 180), (length / 2, 420), (length, 160)), .8) * hump(length) ** 1.5
        loop.play(at, car, rng.uniform(.16, .32))
    leaves = rustle(rng, seconds, 900, 4200, 1.2)
    return loop.mix(rng, .5).mean(axis=0) + .05 * leaves + .07 * hiss(rng, seconds, 50, 300)


@sound(.7, loop=True, quality=2)
def night(rng):
    """Crickets near and far, and the last cars."""
    seconds = 30
    loop = Loop(seconds)
    for pitch, period, loud, pan in ((4150, .62, .10, -.5), (3820, .81, .06, .6), (4480, 1.1, .035, .1)):
        beats = round(seconds / period)  # whole ones, so that the loop keeps time
        for beat in range(beats):
            if rng.uniform() < .12:
                continue
            pulses = [(i * .034, tone(pitch * rng.uniform(.995, 1.005), .026) * hump(.026), 1) for i in range(4)]
            loop.play(beat * seconds / beats, sequence(.17, *pulses), loud * rng.uniform(.6, 1), pan, .7)
    for at in (4, 17):
        length = rng.uniform(8, 11)
        car = moving_hiss(rng, curve(length, (0, 130), (length / 2, 300), (length, 120)), .8) * hump(length) ** 1.5
        loop.play(at, car, rng.uniform(.10, .18))
    return loop.mix(rng, .5).mean(axis=0) + .05 * hiss(rng, seconds, 50, 260)


@sound(.4, takes=3)
def announcement(rng):
    """Two bells, then a friendly voice through a small loudspeaker in the ceiling."""
    first, second = rng.permutation((76, 79, 81))[:2]
    words = band(murmur(rng, rng.uniform(175, 215), int(rng.integers(11, 16))), 350, 2800)
    return in_room(rng, sequence(5.5, (0, bell(music.hertz(first), 1.4, .4), .6), (.45, bell(music.hertz(second), 1.6, .5), .6),
                                 (1.7, words / np.abs(words).max(), .3)), .3, .3)


# By ear (EBU R128): drums and bass weigh more than `level` thinks.
for piece, volume in ((music.lounge, .6), (music.evening, .58), (music.upbeat, .5), (music.linen, .64),
                      (music.waltz, .62), (music.window, .66)):
    SOUNDS[f"music_{piece.__name__}"] = piece, volume, True, 1


# --- Axes and trees ----------------------------------------------------------------------------------------------

@sound(.48, takes=3)
def chop(rng):
    pitch = rng.uniform(.9, 1.1)
    return sequence(.42, (0, thump(84 * pitch, .2), 1), (0, wood(236 * pitch, .32, .045), .8),
                    (.001, wood(610 * pitch, .12, .012), .35), (.002, crackle(rng, .1, 22, 1200, 6500), .16),
                    (.12, crackle(rng, .25, 7, 900, 4200), .07))


@sound(.44)
def clink(rng):
    grit = crackle(rng, .1, 14, 2200, 8000)
    return sequence(.4, (0, metal(1710, .35, .05), .4), (0, wood(830, .1, .01), .6), (.003, grit, .14))


@sound(.46)
def tree_creak(rng):
    """Fibres part one by one, then all at once."""
    snaps = [(1.9 * (1 - i / 16) ** 2.2, wood(rng.uniform(260, 560), .16, .018), rng.uniform(.15, .6))
             for i in range(16)]
    groan = tone(curve(2.2, (0, 92), (.8, 118), (1.5, 96), (2.2, 150))) * hump(2.2, .6)
    strain = rustle(rng, 2.2, 300, 1500, 34) * hump(2.2, .7)
    return sequence(2.4, (0, groan, .12), (0, strain, .22), *snaps)


@sound(.5)
def tree_fall(rng):
    leaves = moving_hiss(rng, curve(1.3, (0, 4200), (.25, 2600), (1.3, 1400)), .8) * swell(1.3, .05, .32)
    twigs = [(rng.uniform(0, .5), wood(rng.uniform(380, 900), .1, .012), rng.uniform(.06, .25)) for _ in range(14)]
    return sequence(1.6, (.04, thump(48, .5), 1), (.05, wood(118, .5, .07), .5), (0, leaves, .35),
                    (.02, crackle(rng, .7, 60, 600, 4800), .25), *twigs, (.34, thump(58, .3), .4))


# --- Files ------------------------------------------------------------------------------------------------------

def level(samples, loop):
    """Makes sounds equally loud to the ear, which cares for the middle register and for the loudest moment."""
    window = RATE if loop else int(.05 * RATE)
    heard = (np.atleast_2d(band(samples, 250, 7000)) ** 2).mean(axis=0)
    total = np.concatenate([[0], np.cumsum(np.pad(heard, (0, window)))])
    loudest = np.sqrt((total[window:] - total[:-window]).max() / window)
    target, ceiling = (.09, .8) if loop else (.16, .8)
    return samples * min(target / loudest, ceiling / np.abs(samples).max())


def finish(samples, loop):
    samples = band(samples, 32, 17000)
    if not loop:
        edge = int(.003 * RATE)
        samples[:edge // 6] *= np.linspace(0, 1, edge // 6)
        samples[-edge:] *= np.linspace(1, 0, edge)
    return level(samples, loop)


def write(path, samples, quality):
    # A fixed serial number: the same sound gives the same file.
    channels = samples.ndim
    data = (np.clip(samples, -1, 1) * 32767).round().astype("<i2").T.tobytes()
    subprocess.run(["oggenc", "-Q", "-r", "-B16", f"-C{channels}", f"-R{RATE}", f"-q{quality}", "--serial", "1",
                    "-o", str(path), "-"], input=data, check=True)


def main():
    folder = Path(__file__).resolve().parent.parent / "assets/sounds"
    folder.mkdir(parents=True, exist_ok=True)
    for name in sys.argv[1:] or SOUNDS:
        make, _, loop, quality = SOUNDS[name]
        # Seeded by name, so changing one sound leaves the others as they are.
        rng = np.random.default_rng(zlib.crc32(name.encode()))
        write(folder / f"{name}.ogg", finish(make(rng), loop), quality)
    entries = (f'  "{name}": {json.dumps({"volume": volume} | ({"loop": True} if loop else {}))}'
               for name, (_, volume, loop, _) in SOUNDS.items())
    (folder / "sounds.json").write_text("{\n" + ",\n".join(entries) + "\n}\n")


if __name__ == "__main__":
    main()
