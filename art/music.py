"""Six pieces for the shop radio. Chords and themes are written out; the players below decide how they sound, and make up
their own lines between two themes, so that a piece is two minutes long and never quite repeats itself."""
import re

import numpy as np

from synth import Loop, RATE, band, clock, hiss, ring, swell, tone, wood

STEPS = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}
SHIFT = {"": 0, "#": 1, "b": -1}
# Semitones above the root. The bass plays the root, so the hands leave it out where a richer note can take its place.
CHORDS = {
    "maj9": (4, 7, 11, 14), "69": (4, 7, 9, 14), "m9": (3, 7, 10, 14), "m7": (0, 3, 7, 10), "m6": (3, 7, 9, 14),
    "9": (4, 7, 10, 14), "13": (4, 9, 10, 14), "13sus": (5, 9, 10, 14), "7b9": (4, 7, 10, 13),
    "7b13": (4, 8, 10, 14), "dim7": (0, 3, 6, 9),
}
BREATH = .05  # seconds: a note that is early on the first beat would otherwise be heard at the end of the piece


def hertz(pitch):
    return 440 * 2 ** ((pitch - 69) / 12)


def read_chord(name):
    """Root for the bass and a voicing for the hands. All voicings share one octave: neighbours move by small steps."""
    letter, shift, kind = re.fullmatch(r"([A-G])([b#]?)(.*)", name).groups()
    root = STEPS[letter.lower()] + SHIFT[shift]
    return 28 + (root - 28) % 12, sorted(53 + (root + step - 53) % 12 for step in CHORDS[kind])


def read_chords(text):
    """(bar, length in bars, bass, voicing); `Em7/A9` shares one bar."""
    for bar, names in enumerate(text.split()):
        names = names.split("/")
        for i, name in enumerate(names):
            yield bar + i / len(names), 1 / len(names), *read_chord(name)


def read_melody(text):
    """(start, length, pitch) in eighths from `d5/3`, a pitch and its length; `-` is a rest."""
    at = 0
    for word in text.split():
        name, length = word.split("/")
        if name != "-":
            letter, shift, octave = re.fullmatch(r"([a-g])([b#]?)(\d)", name).groups()
            yield at, int(length), 12 + 12 * int(octave) + STEPS[letter] + SHIFT[shift]
        at += int(length)


def held(seconds, release):
    """Full while the key is down, then damped."""
    t = clock(seconds + release * 5)
    return t, np.exp(-np.maximum(t - seconds, 0) / release) * np.clip((t[-1] - t) / .01, 0, 1)


def electric_piano(pitch, seconds, force=.6):
    t, damper = held(seconds, .07)
    turn = 2 * np.pi * hertz(pitch) * t
    bark = force * (1.3 * np.exp(-t * 4) + .35)
    tine = .10 * force * np.sin(turn * 7) * np.exp(-t * 22)
    fade = np.exp(-t * (.7 + hertz(pitch) / 700)) * np.clip(t / .004, 0, 1)
    return (np.sin(turn + bark * np.sin(turn)) + .15 * np.sin(2 * turn) + tine) * fade * damper * force


def guitar(pitch, seconds, force=.6):
    t, damper = held(seconds, .05)
    turn = 2 * np.pi * hertz(pitch) * t
    strings = sum(np.sin(k * np.pi * .23) / k ** 1.25 * np.sin(k * turn) * np.exp(-t * (1.5 + .9 * k))
                  for k in range(1, 11))
    return strings * damper * force * np.clip(t / .0025, 0, 1)


def bass(pitch, seconds, force=.8):
    t, damper = held(seconds, .035)
    turn = 2 * np.pi * hertz(pitch) * t
    body = np.sin(turn) + .42 * np.sin(2 * turn) * np.exp(-t * 3) + .16 * np.sin(3 * turn) * np.exp(-t * 7)
    return .7 * body * np.exp(-t * 1.3) * damper * force * np.clip(t / .007, 0, 1)


def vibraphone(pitch, seconds, force=.6):
    t, damper = held(seconds + .25, .12)
    turn = 2 * np.pi * hertz(pitch) * t
    bars = np.sin(turn) + .20 * np.sin(4 * turn) * np.exp(-t * 9) + .05 * np.sin(10 * turn) * np.exp(-t * 40)
    return bars * np.exp(-t * 1.5) * damper * force * (1 + .13 * np.sin(2 * np.pi * 5.2 * t)) * np.clip(t / .002, 0, 1)


def marimba(pitch, seconds, force=.6):
    return force * ring(hertz(pitch), .7, [(1, 1, .19), (3.95, .28, .05), (9.2, .07, .015)])


# (start, length) in eighths; the first one leaves room.
RHYTHMS = [[(0, 4)], [(0, 1), (1, 2), (3, 3)], [(1, 1), (2, 1), (3, 3)], [(0, 3), (3, 2)], [(2, 1), (3, 1), (4, 1), (5, 2)],
           [(1, 2), (3, 1), (4, 3)], [(0, 2), (2, 1), (3, 1), (4, 2)]]


class Drums:
    """Soft kit: brushes, a low drum played with the foot, rim, shaker."""

    def __init__(self, rng):
        drop = 52 + 62 * np.exp(-clock(.32) * 38)
        self.kick = tone(drop) * swell(.32, .003, .085)
        self.rim = band(wood(830, .12, .016) + .4 * wood(1730, .12, .008), 400, 7000)
        self.tap = [hiss(rng, .22, 900, 6500) * swell(.22, .003, .045) * .22 + .3 * wood(196, .22, .035)
                    for _ in range(4)]
        self.sweep = [hiss(rng, .42, 1300, 5600) * np.sin(np.pi * clock(.42) / .42) ** 2 * .10 for _ in range(4)]
        self.shaker = [hiss(rng, .09, 4800, 10500) * swell(.09, .018, .018) * .16 for _ in range(6)]
        self.hat = [hiss(rng, .07, 6500, 12000) * swell(.07, .0015, .013) * .16 for _ in range(6)]
        self.clap = sum(np.pad(hiss(rng, .16, 900, 4800) * swell(.16, .002, .028 if delay else .012),
                               (int(delay * RATE), int((.025 - delay) * RATE))) for delay in (0, .011, .023)) * .14


class Band:
    """Places notes by bar and eighth, with the small unevenness of people playing together."""

    def __init__(self, rng, tempo, bars, swing=0, bar=8):
        self.rng, self.swing, self.bars, self.bar = rng, swing, bars, bar
        self.eighth = 30 / tempo
        seconds = (bars * bar + 16) * self.eighth  # room for the last chord
        whole = 2 ** 15  # samples: the filters are quick with round numbers
        self.loop = Loop(np.ceil(seconds * RATE / whole) * whole / RATE)
        self.drums = Drums(rng)

    def seconds(self, eighths):
        late = self.swing if eighths % 2 == 1 else 0
        return BREATH + (eighths + late) * self.eighth

    def strike(self, at, sound, gain, pan=0, send=.1):
        if isinstance(sound, list):
            sound = sound[self.rng.integers(len(sound))]
        self.loop.play(self.seconds(at) + self.rng.normal(0, .003), sound, gain * self.rng.uniform(.86, 1.1), pan, send)

    def note(self, player, at, length, pitch, force, gain, pan=0, send=.2, late=0):
        sound = player(pitch, length * self.eighth, force * self.rng.uniform(.88, 1.1))
        self.loop.play(self.seconds(at) + late + self.rng.normal(0, .004), sound, gain, pan, send)

    def chord(self, player, at, length, voicing, force, gain, pan=0, send=.25, roll=.008):
        for i, pitch in enumerate(voicing):
            self.note(player, at, length, pitch, force, gain, pan + .12 * (i - 1.5), send, i * roll)

    def melody(self, player, text, force, gain, pan=0, send=.45, bar=0):
        for at, length, pitch in read_melody(text):
            self.note(player, bar * self.bar + at, length * .95, pitch, force, gain, pan, send)

    def solo(self, player, chords, bars, force, gain, pan=0, send=.45):
        """Lines over the notes of the chords. A rhythm comes twice, then the player breathes."""
        at = {bar: voicing for bar, _, _, voicing in chords}
        pitch, rhythm = 74, []
        for i, bar in enumerate(bars):
            if i % 2 == 0:
                rhythm = RHYTHMS[self.rng.integers(len(RHYTHMS))]
            if i % 4 == 3:
                rhythm = RHYTHMS[0]
            for start, length in rhythm:
                if start >= self.bar:
                    continue
                voicing = at.get(bar + .5, at[bar]) if start >= self.bar / 2 else at[bar]
                wish = pitch + self.rng.normal(0, 3.2) + (74 - pitch) * .3
                choices = [step + octave for step in voicing for octave in (12, 24) if step + octave != pitch]
                pitch = min(choices, key=lambda choice: abs(choice - wish))
                self.note(player, bar * self.bar + start, length * .9, pitch, force, gain, pan, send)

    def end(self, name):
        """Everybody on the last chord, which rings out."""
        at = self.bars * self.bar
        root, voicing = read_chord(name)
        self.note(bass, at, self.bar * 1.2, root, .7, .34, send=.1)
        self.chord(electric_piano, at, self.bar * 1.3, voicing, .45, .16, 0, .45, .05)
        self.note(vibraphone, at + 1, self.bar, voicing[-1] + 12, .4, .14, -.1, .6)


def lounge(rng):
    """Bossa nova, AABA; the second time round the guitar has its say."""
    first = "Dm9 G13 Cmaj9 A7b9 Dm9 G13 "
    chorus = (first + "Em7 A7b9 " + first + "Cmaj9 Gm9/C9 "
              + "Fmaj9 Fm6 Em7 Ebdim7 Dm9 Fm6 G13sus G7b9 " + first + "C69 Em7/A7b9 ")
    theme = """-/1 a4/2 c5/1 e5/3 f5/1  e5/6 -/2  -/1 g4/2 b4/1 d5/3 e5/1  c#5/5 bb4/1 a4/2
               -/1 a4/2 c5/1 f5/3 e5/1  d5/3 b4/3 a4/2 """
    bridge = """a5/6 g5/2  ab5/3 g5/1 f5/4  g5/6 e5/2  f#5/3 eb5/1 c5/4
                f5/6 e5/2  d5/3 c5/1 ab4/4  a4/3 c5/3 d5/2  b4/6 -/2 """
    closing = theme + "g4/3 e5/5  -/8 "
    melody = (theme + "g4/3 b4/3 d5/2  c#5/6 -/2 " + theme + "d5/3 e5/5  -/4 bb4/2 c5/2 " + bridge + closing)
    group = Band(rng, 132, 64)
    drums, chords = group.drums, list(read_chords(chorus * 2))
    for bar, length, root, voicing in chords:
        at, size = bar * 8, length * 8
        fifth = root + 7 if root < 35 else root - 5
        if "Ebdim7" == chorus.split()[int(bar) % 32]:
            fifth = root + 6
        group.note(bass, at, 2.7, root, .8, .36, send=.03)
        group.note(bass, at + 3, .9, fifth if size == 8 else root, .55, .32, send=.03)
        if size == 8:
            group.note(bass, at + 4, 2.7, fifth, .75, .36, send=.03)
            group.note(bass, at + 7, .9, root, .5, .32, send=.03)
        for hit, hold in ([(0, 2.5), (3, 1.6), (6, 1.6)] if int(bar) % 2 == 0 else [(1, 1.6), (4, 1.4), (6, 1.8)]):
            if hit < size:
                group.chord(guitar, at + hit, hold, voicing, .55, .15, -.35, .2)
        group.chord(electric_piano, at, size * .97, voicing[1:], .32, .10, .35, .4, .014)
    for bar in range(64):
        quiet = bar < 4 or 32 <= bar < 36
        for i in range(8):
            group.strike(bar * 8 + i, drums.shaker, .55 if i % 2 else .32, .4)
        for i in (0, 4) if not quiet else ():
            group.strike(bar * 8 + i, drums.kick, .26 if i else .20)
        for i in (2, 6):
            group.strike(bar * 8 + i - .6, drums.sweep, .55, -.2)
        for i in ((0, 3, 6) if bar % 2 == 0 else (2, 5)) if not quiet else ():
            group.strike(bar * 8 + i, drums.rim, .085, .2, .3)
    group.melody(vibraphone, melody, .6, .20, .08)
    group.solo(guitar, chords, range(32, 48), .6, .26, -.1)
    group.melody(vibraphone, bridge + closing, .55, .19, .08, bar=48)
    group.end("C69")
    return group.loop.mix(rng, .42)


def evening(rng):
    """Slow and swung, as if from an old tape."""
    chorus = ("Ebmaj9 Dm7/G7b13 Cm9 F13sus Ebmaj9 Dm7/G7b13 Cm9/F13 Bbmaj9 "
              "Ebmaj9 Dm7/G7b13 Cm9 F13sus Ebmaj9 Ebm6 Dm7/G7b13 Cm9/F13sus ")
    melody = """-/2 d5/1 f5/3 g5/2  f5/3 d5/1 eb5/4  -/2 d5/2 eb5/1 g5/3  d5/5 c5/3
                -/2 bb4/1 d5/3 f5/2  a4/4 b4/4  c5/1 d5/1 eb5/2 d5/4  c5/3 f4/5
                -/8  -/4 b4/1 eb5/3  d5/5 -/3  -/5 c5/1 d5/2
                f5/3 g5/1 bb5/4  gb5/3 f5/1 c5/4  d5/4 eb5/1 b4/3  c5/5 -/3"""
    group = Band(rng, 76, 40, .18)
    drums, chords = group.drums, list(read_chords(chorus * 2 + chorus[:chorus.index("Bbmaj9") + 7]))
    for bar, length, root, voicing in chords:
        at, size = bar * 8, length * 8
        group.chord(electric_piano, at, size * .96, voicing, .62, .15, 0, .35, .018)
        if size == 8:
            group.chord(electric_piano, at + 5, 1.2, voicing[1:], .36, .12, .1, .35)
        group.note(bass, at, min(size - 1, 4.4), root, .8, .42, send=.02)
        group.note(bass, at + size - 1, .8, root + (12 if root < 33 else 7), .5, .36, send=.02)
    for bar in range(2, 40):
        for i in (0, 5) if bar % 2 == 0 else (0, 3, 5):
            group.strike(bar * 8 + i, drums.kick, .42 if i == 0 else .32)
        for i in (2, 6) if not 16 <= bar < 20 else ():
            group.strike(bar * 8 + i + .04, drums.tap, .62, .1, .3)
        for i in range(8):
            group.strike(bar * 8 + i, drums.hat, .42 if i % 2 == 0 else .25, -.25)
        group.strike(bar * 8 + 3.5, drums.sweep, .5, .3)
    group.melody(vibraphone, melody, .5, .15, -.1, .6)
    group.solo(guitar, chords, range(17, 31), .5, .22, .15, .6)
    group.melody(vibraphone, melody[:melody.index("-/8")], .45, .14, -.1, .6, bar=32)
    group.end("Bbmaj9")
    mix = band(group.loop.mix(rng, .5), 30, 6800)
    # Slow pitch drift of a worn tape. Whole cycles per loop keep the ends together.
    index = np.arange(group.loop.size)
    drift = index + 26 * np.sin(2 * np.pi * 58 * index / group.loop.size)
    return np.array([np.interp(drift, index, side, period=group.loop.size) for side in mix])


def upbeat(rng):
    """Bright and danceable for busy hours."""
    verse = "Gmaj9 F#m7 Em9 A13sus Gmaj9 F#m7 Em9 A13 "
    other = "Bm9 E13 Gmaj9 A13sus Bm9 E13 Em9 A13sus "
    riff = """b4/1 d5/1 -/1 f#5/2 e5/1 d5/2  c#5/1 -/1 a4/1 c#5/3 e5/2  g4/1 b4/1 -/1 d5/2 b4/1 f#5/2  e5/3 d5/3 -/2
              b4/1 d5/1 -/1 f#5/2 e5/1 d5/2  c#5/1 -/1 e5/1 a5/3 f#5/2  g5/1 f#5/1 -/1 e5/2 d5/1 b4/2  c#5/3 e5/5 """
    answer = """d5/6 c#5/2  b4/3 g#4/3 b4/2  f#5/6 e5/2  d5/3 b4/5
                f#5/6 a5/2  g#5/3 e5/3 c#5/2  b4/2 d5/2 f#5/2 g5/2  a5/6 -/2 """
    group = Band(rng, 110, 56, .06)
    drums, chords = group.drums, list(read_chords(verse * 2 + other + verse * 2 + other + verse))
    for bar, _, root, voicing in chords:
        at = bar * 8
        for hit, hold in [(0, 1.3), (3, .7), (6, .6)] if bar % 2 == 0 else [(1, .6), (3, 1.8), (7, .7)]:
            group.chord(electric_piano, at + hit, hold, voicing, .62, .13, .15, .2, .003)
        high = root + 12
        for hit, hold, pitch in [(0, 1.4, root), (2, .5, high), (3, .8, root), (5, .5, root + 7), (6, .8, high),
                                 (7, .6, root + 10 if bar % 2 else root + 7)]:
            group.note(bass, at + hit, hold, pitch, .72, .32 if pitch == root else .22, send=.02)
        if bar < 4 or 24 <= bar < 28:  # only the chords, and somebody who taps along
            group.strike(at + 2, drums.tap, .35, .1, .3)
            group.strike(at + 6, drums.tap, .35, .1, .3)
            continue
        busy = 16 <= bar < 24 or 40 <= bar < 48
        for i in range(0, 8, 2):
            group.strike(at + i, drums.kick, .36)
            group.strike(at + i + 1, drums.hat, .55, -.25)
            group.strike(at + i, drums.shaker, .4, .35)
            group.strike(at + i + 1, drums.shaker, .55, .35)
        for i in (2, 6):
            group.strike(at + i, drums.tap if busy else drums.clap, .5, .1, .35)
    group.melody(marimba, riff, .55, .24, -.15, .35, bar=8)
    group.melody(vibraphone, answer, .55, .18, -.1, bar=16)
    group.solo(electric_piano, chords, range(28, 40), .5, .16, .1)
    group.melody(vibraphone, answer, .55, .18, -.1, bar=40)
    group.melody(marimba, riff, .55, .24, -.15, .35, bar=48)
    group.end("Gmaj9")
    return group.loop.mix(rng, .35)


def linen(rng):
    """A guitar picked in the sun. No drums: only a foot."""
    part = "C69 Em7 Fmaj9 G13sus Am9 Em7 Fmaj9 G13sus "
    turn = "Fmaj9 G13sus Em7 Am9 Dm9 G13sus C69 C69 "
    theme = """-/2 e5/2 g5/2 e5/2  d5/6 -/2  -/2 c5/2 e5/2 c5/2  d5/6 -/2
               -/2 e5/2 g5/2 a5/2  g5/6 -/2  a5/3 g5/1 e5/4  d5/6 -/2 """
    tail = "c5/4 a4/4  b4/6 -/2  g4/2 b4/2 d5/4  c5/6 -/2  f5/4 e5/4  d5/4 c5/4  e5/8  -/8 "
    group = Band(rng, 92, 48)
    chords = list(read_chords((part + part + turn) * 2))
    for bar, _, root, voicing in chords:
        at = bar * 8
        for i, string in enumerate((None, 1, 2, 3, 0, 2, 1, 3)):
            group.note(guitar, at + i, 3, root + 12 if string is None else voicing[string], .55 if i % 4 else .7, .24,
                       -.2 + .05 * i, .3)
        group.note(bass, at, 5, root, .6, .24, send=.05)
        group.strike(at, group.drums.kick, .22)
        if bar >= 8:
            group.strike(at + 4, group.drums.sweep, .45, .2)
    group.melody(marimba, theme, .5, .26, .15, .5, bar=8)
    group.melody(vibraphone, tail, .45, .16, .1, .5, bar=16)
    group.solo(marimba, chords, range(26, 39), .45, .22, .15, .5)
    group.melody(vibraphone, tail, .45, .16, .1, .5, bar=40)
    group.end("C69")
    return group.loop.mix(rng, .5)


def waltz(rng):
    """Three in a bar and light on its feet."""
    part = "Fmaj9 Dm9 Gm9 C13 Am7 D7b9 Gm9 C13sus "
    turn = "Bbmaj9 Bbm6 Am7 D7b9 Gm9 C13 F69 C13sus "
    theme = """c5/3 a4/3  e5/4 d5/2  bb4/3 d5/3  a4/6  g5/3 e5/3  f#5/4 eb5/2  d5/3 bb4/3  g4/6
               c5/3 a4/3  e5/4 f5/2  g5/3 f5/3  e5/6  e5/3 c5/3  eb5/4 c5/2  bb4/3 a4/3  d5/6 """
    group = Band(rng, 138, 80, .12, 6)
    chords = list(read_chords((part * 2 + part + turn) * 2 + part * 2))
    for bar, _, root, voicing in chords:
        at = bar * 6
        group.note(bass, at, 4.5, root if bar % 2 == 0 else root + 7 if root < 35 else root - 5, .75, .34, send=.03)
        for hit in (2, 4) if bar % 2 == 0 else (3,):
            group.chord(electric_piano, at + hit, 1.4, voicing, .45, .13, .2, .3, .006)
        group.chord(guitar, at, 2, voicing[:3], .35, .10, -.35, .3, .02)
        if bar >= 8:
            group.strike(at, group.drums.kick, .20)
            for hit in (2, 4):
                group.strike(at + hit, group.drums.sweep, .5, -.2)
            group.strike(at + (3 if bar % 2 else 5), group.drums.rim, .05, .25, .3)
    group.melody(vibraphone, theme, .55, .18, .05, bar=8)
    group.solo(electric_piano, chords, range(32, 46), .5, .17, .1)
    group.solo(guitar, chords, range(48, 62), .55, .24, -.15)
    group.melody(vibraphone, theme, .5, .17, .05, bar=64)
    group.end("F69")
    return group.loop.mix(rng, .42)


def window(rng):
    """For rainy afternoons: hardly more than chords that take their time."""
    chorus = "Dbmaj9 Bbm9 Gbmaj9 Ab13sus Fm7 Bbm9 Gbmaj9 Gbm6 "
    group = Band(rng, 66, 32)
    chords = list(read_chords(chorus * 4))
    for bar, _, root, voicing in chords:
        at = bar * 8
        group.chord(electric_piano, at, 7.6, voicing, .5, .17, 0, .5, .05)
        for i, string in enumerate((0, 2, 3, 1)):
            group.note(vibraphone, at + 1 + 2 * i, 2.5, voicing[string] + 12, .32, .10, .3 - .2 * i, .8)
        group.note(bass, at, 6, root, .65, .34, send=.05)
        if bar >= 8:
            for hit in (0, 5):
                group.strike(at + hit, group.drums.kick, .26)
            group.strike(at + 4, group.drums.tap, .34, .1, .4)
            for hit in range(0, 8, 2):
                group.strike(at + hit + 1, group.drums.hat, .22, -.3)
    group.solo(guitar, chords, range(9, 16), .45, .20, -.15, .7)
    group.solo(electric_piano, chords, range(18, 30), .4, .15, .2, .7)
    group.end("Dbmaj9")
    return band(group.loop.mix(rng, .7), 30, 7500)
