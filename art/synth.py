"""Building blocks for synthesised sound. Filters work on the whole spectrum at once, so what they treat wraps
around: a loop stays a loop."""
import numpy as np

RATE = 44100


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def curve(seconds, *points):
    """A line through (time, value) points."""
    times, values = zip(*points)
    return np.interp(clock(seconds), times, values)


def swell(seconds, attack, decay):
    """Rises within `attack` seconds, then falls to a third every `decay` seconds and ends in silence."""
    t = clock(seconds)
    rise = .5 - .5 * np.cos(np.pi * np.clip(t / attack, 0, 1))
    return rise * np.exp(-np.maximum(t - attack, 0) / decay) * np.clip((seconds - t) / min(.02, seconds / 4), 0, 1)


def hump(seconds, peak=.5):
    """Rises and falls like a gesture of the hand; `peak` is the share of the time before the loudest moment."""
    t = clock(seconds) / seconds
    return np.sin(np.pi * t ** (np.log(.5) / np.log(peak))) ** 2


def tone(frequency, seconds=None):
    """A sine; `frequency` may be a curve."""
    steps = np.full(int(seconds * RATE), float(frequency)) if seconds else frequency
    return np.sin(2 * np.pi * (np.cumsum(steps) - steps[0]) / RATE)


def band(sound, low=20, high=20000):
    """Keeps what lies between two frequencies, with gentle slopes."""
    f = np.fft.rfftfreq(sound.shape[-1], 1 / RATE)
    gain = 1 / np.sqrt((1 + (low / np.maximum(f, 1e-3)) ** 4) * (1 + (f / high) ** 4))
    gain[0] = 0
    return np.fft.irfft(np.fft.rfft(sound) * gain, sound.shape[-1])


def hiss(rng, seconds, low=20, high=20000):
    noise = band(rng.standard_normal(int(seconds * RATE)), low, high)
    return noise / noise.std()


def moving_hiss(rng, centre, width=.45):
    """Noise whose pitch follows a curve: air, cloth and anything that slides."""
    source = rng.standard_normal(len(centre))
    total = np.zeros(len(centre))
    for f in np.geomspace(120, 11000, 16):
        total += band(source, f / 1.25, f * 1.25) * np.exp(-(np.log(centre / f) / width) ** 2)
    return total / total.std()


def ring(pitch, seconds, partials):
    """A struck body: (ratio, loudness, decay time) for each of its partials."""
    t = clock(seconds)
    total = sum(loud * np.sin(2 * np.pi * pitch * ratio * t) * np.exp(-t / decay) for ratio, loud, decay in partials)
    return total * swell(seconds, .0012, 1e3)


def wood(pitch, seconds=.25, decay=.035):
    return ring(pitch, seconds, [(1, 1, decay), (1.71, .5, decay * .7), (2.76, .35, decay * .45),
                                 (4.1, .18, decay * .3)])


def metal(pitch, seconds=.5, decay=.16):
    return ring(pitch, seconds, [(1, 1, decay), (1.505, .6, decay * .8), (2.32, .5, decay * .55),
                                 (3.18, .25, decay * .35)])


def bell(pitch, seconds=1.4, decay=.45):
    return ring(pitch, seconds, [(1, 1, decay), (2.005, .28, decay * .6), (3.01, .12, decay * .35),
                                 (5.4, .06, decay * .12)])


def rustle(rng, seconds, low=500, high=5000, grain=22):
    """Cloth rubbing on cloth: noise that falters about `grain` times a second."""
    falter = np.abs(band(rng.standard_normal(int(seconds * RATE)), 1, grain))
    return hiss(rng, seconds, low, high) * falter / falter.max()


def crackle(rng, seconds, grains, low=700, high=6500, longest=.02):
    """Paper and cardboard: many short creases of uneven loudness."""
    total = np.zeros(int(seconds * RATE))
    for _ in range(grains):
        length = rng.uniform(.003, longest)
        crease = hiss(rng, length + .01, low, high) * swell(length + .01, .0015, length / 3)
        place(total, rng.uniform(0, max(seconds - length - .015, .001)), crease * rng.uniform(.1, 1) ** 2)
    return total


def place(track, at, sound, gain=1):
    """Adds a sound into a track; what does not fit is left away."""
    start = int(at * RATE)
    part = sound[:max(len(track) - start, 0)]
    track[start:start + len(part)] += part * gain


def sequence(seconds, *events):
    """One track out of (time, sound, gain) events."""
    track = np.zeros(int(seconds * RATE))
    for at, sound, gain in events:
        place(track, at, sound, gain)
    return track


def echo(rng, shape, decay, low=250, high=5200):
    """The answer of a room, as long as the sound it will be applied to."""
    t = np.arange(shape[-1]) / RATE
    response = band(rng.standard_normal(shape), low, high) * np.exp(-t / decay) * np.clip(t / .006, 0, 1)
    return response / np.sqrt((response ** 2).sum(axis=-1, keepdims=True))


def reverb(rng, sound, decay):
    """Only the room, without the sound itself."""
    return np.fft.irfft(np.fft.rfft(sound) * np.fft.rfft(echo(rng, sound.shape, decay)), sound.shape[-1])


def in_room(rng, sound, wet=.25, decay=.12):
    """A one-off sound in a small room; it gets longer by the time the room needs to fall silent."""
    tail = int(decay * 5 * RATE)
    # The second tail of silence takes what would wrap around to the start.
    dry = np.concatenate([sound, np.zeros(2 * tail)])
    return (dry + wet * reverb(rng, dry, decay))[:len(sound) + tail]


class Loop:
    """A stereo track whose end runs on into its beginning."""

    def __init__(self, seconds):
        self.size = round(seconds * RATE)
        self.dry = np.zeros((2, self.size))
        self.sent = np.zeros((2, self.size))

    def play(self, at, sound, gain=1, pan=0, send=0):
        """`pan` goes from -1 (left) to 1 (right), `send` is the share that the room answers."""
        where = (round(at * RATE) + np.arange(len(sound))) % self.size
        sides = gain * np.array([[np.cos((pan + 1) * np.pi / 4)], [np.sin((pan + 1) * np.pi / 4)]]) * sound
        self.dry[:, where] += sides
        if send:
            self.sent[:, where] += send * sides

    def mix(self, rng, decay):
        return self.dry + reverb(rng, self.sent, decay)
