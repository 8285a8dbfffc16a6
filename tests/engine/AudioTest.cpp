/*
 * Tests sound sources, voices and mix levels. The fixture starts Audio without a device, so that
 * sounds keep time with the loop; tests that need a device choose OpenAL Soft's null driver
 * through the environment and then start Audio again. The four functions with OpenAL's names take
 * the place of the library's in this program. They call the real ones, but can feign an unplugged
 * or busy device, and note the last gain and treble for tests to read.
 */
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <thread>
#include <utility>

#include "engine/audio/Audio.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/MixLevels.h"
#include "engine/render/Camera.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Standstill.h"
#include "engine/scene/Time.h"
#include "tests/engine/EngineTest.h"

namespace {

// isPulledOut works for one query and then clears itself; isBusy lasts until a test resets it.
bool isPulledOut = false, isBusy = false;
float lastGain = 0, lastTreble = 0;  // last given to a sound

}  // namespace

/// Wraps OpenAL's own function.
extern "C" void alcGetIntegerv(ALCdevice* device, ALCenum what, ALCsizei size, ALCint* values) {
    // RTLD_NEXT finds the library's function behind this one. Calling it by name would end up here
    // again, without end.
    static const auto ask = reinterpret_cast<decltype(&alcGetIntegerv)>(dlsym(RTLD_NEXT, "alcGetIntegerv"));
    ask(device, what, size, values);
    // Only a query for ALC_CONNECTED uses up the flag, so a test can see from it whether the
    // engine has asked. Later queries get the true answer, as a reopened device needs.
    if (what == ALC_CONNECTED && std::exchange(isPulledOut, false)) *values = ALC_FALSE;
}
extern "C" ALCdevice* alcOpenDevice(const ALCchar* name) {
    static const auto open = reinterpret_cast<decltype(&alcOpenDevice)>(dlsym(RTLD_NEXT, "alcOpenDevice"));
    // Null is how OpenAL itself reports a device that can't be opened.
    return isBusy ? nullptr : open(name);
}
extern "C" void alSourcef(ALuint source, ALenum what, float value) {
    static const auto set = reinterpret_cast<decltype(&alSourcef)>(dlsym(RTLD_NEXT, "alSourcef"));
    set(source, what, value);
    // Keeps no record of which source it was: with several sounding, this is the gain set last.
    if (what == AL_GAIN) lastGain = value;
}
extern "C" void alFilterf(ALuint filter, ALenum what, float value) {
    static const auto set = reinterpret_cast<decltype(&alFilterf)>(dlsym(RTLD_NEXT, "alFilterf"));
    set(filter, what, value);
    if (what == AL_LOWPASS_GAINHF) lastTreble = value;
}

namespace Engine {
namespace {

// Mono at 8000 samples a second, so 0.5 s are 4000 samples of the same value. Each call makes a
// separate clip, which matters where equal sounds are merged.
std::shared_ptr<const AudioClip> MakeClip(float seconds) {
    return AudioClip::Make("hum", 1, 8000, AudioClip::Samples(static_cast<std::size_t>(seconds * 8000), 1000));
}

class AudioTest : public EngineTest {
protected:
    AudioTest() { Audio::Start(true); }
    ~AudioTest() override { Audio::Stop(); }
    // Lets a real millisecond pass but hardly any game time, so that what moves a sound on is the
    // device's clock and not the loop's.
    static void Wait() {
        Loop::Step(0.0001f);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    AudioSource& AddSource(float clipSeconds) {
        auto& source = Scenes::Add("radio").Add<AudioSource>();
        source.clip = MakeClip(clipSeconds);
        return source;
    }
};

TEST_F(AudioTest, SourceKeepsTimeWithoutAnAudioDevice) {
    auto& source = AddSource(1);
    source.Play();
    EXPECT_TRUE(source.IsPlaying());
    Time::SetScale(0);  // menus have music
    Loop::Run(0.5f);
    EXPECT_NEAR(source.Time(), 0.5f, 1e-3f);
    source.Pause();
    Loop::Run(0.5f);
    EXPECT_FALSE(source.IsPlaying());
    source.Play();
    source.pitch = 2;
    // Goes on from the 0.5 s where it was paused: 0.2 s at double pitch add 0.4. The next 0.1 s
    // would reach 1.1, past the clip's end at 1.
    Loop::Run(0.2f);
    EXPECT_NEAR(source.Time(), 0.9f, 1e-3f);
    Loop::Run(0.1f);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_FLOAT_EQ(source.Time(), 1) << "code that waits for the end of a track compares it with the length";

    source.loop = true;
    source.pitch = 1;
    source.Play();
    // Two whole rounds of the 1 s clip and 0.3 s of the third.
    Loop::Run(2.3f);
    EXPECT_TRUE(source.IsPlaying());
    EXPECT_NEAR(source.Time(), 0.3f, 1e-2f);
    source.Stop();
    EXPECT_FLOAT_EQ(source.Time(), 0);
}

TEST_F(AudioTest, PlayResumesAfterPauseOrSeekAndOtherwiseRestarts) {
    auto& source = AddSource(2);
    source.SetTime(1);
    source.Play();
    EXPECT_FLOAT_EQ(source.Time(), 1);
    // Nothing has paused or moved the source since the last Play, so this one restarts it.
    source.Play();
    EXPECT_FLOAT_EQ(source.Time(), 0);
    source.SetTime(0.5f);
    source.Pause();
    source.Play();
    EXPECT_TRUE(source.IsPlaying());
    EXPECT_FLOAT_EQ(source.Time(), 0.5f);
    source.Pause();
    // The paused position belongs to the old clip and must not carry over to the new one.
    source.clip = MakeClip(2);
    source.Play();
    EXPECT_FLOAT_EQ(source.Time(), 0) << "another record starts at its beginning";
    Loop::Run(2.1f);
    // The old end, 2 s, would be a valid position in this longer clip, so a check against its
    // length alone wouldn't restart it.
    source.clip = MakeClip(5);
    source.Play();
    EXPECT_FLOAT_EQ(source.Time(), 0) << "and so does a longer one after it has run out";
}

TEST_F(AudioTest, DeactivatedSourceStopsAllItsVoices) {
    auto& source = AddSource(5);
    source.playOnWake = true;
    source.Owner().SetActive(false);
    source.Play();
    EXPECT_FALSE(source.IsPlaying());
    source.Owner().SetActive(true);
    source.PlayOneShot(MakeClip(5));
    Loop::Step(0.02f);
    // One voice is the clip that playOnWake started on activation, the other the one-shot.
    EXPECT_EQ(Audio::VoiceCount(), 2);
    source.Owner().SetActive(false);
    Loop::Step(0.02f);
    EXPECT_EQ(Audio::VoiceCount(), 0);
}

TEST_F(AudioTest, OnlyAudibleSourcesTakeAVoice) {
    auto& camera = Scenes::Add("camera");
    camera.Add<Camera>();
    auto& source = AddSource(100);
    // Fully spatial, so the distance to the camera decides: 30 is out of hearing, and 10, after
    // the camera moves, is within it.
    source.spatialBlend = 1;
    source.Owner().SetPosition({0, 0, 30});
    source.Play();
    // Voices are given and taken as the loop runs, so a step comes before the count.
    const auto voices = [] {
        Loop::Step(0.02f);
        return Audio::VoiceCount();
    };
    EXPECT_EQ(voices(), 0);
    camera.SetPosition({0, 0, 20});
    EXPECT_EQ(voices(), 1);
    Audio::SetGroupLevel("Effects", -80);
    EXPECT_EQ(voices(), 0);
    Audio::SetGroupLevel("Effects", 0);
    source.mute = true;
    EXPECT_EQ(voices(), 0);
    source.mute = false;
    const Standstill menu(Standstill::Sounds::Stop);
    // During a standstill with sounds stopped, the source gives up its voice but keeps its
    // position and still counts as playing.
    const float time = source.Time();
    EXPECT_EQ(voices(), 0);
    EXPECT_FLOAT_EQ(source.Time(), time);
    EXPECT_TRUE(source.IsPlaying());
}

TEST_F(AudioTest, SoundsDoNotPileUpAfterAPauseOrInTheSameFrame) {
    auto& source = AddSource(5);
    source.loop = true;
    {
        const Standstill menu(Standstill::Sounds::Stop);
        source.Play();
        // One-shots asked for during the standstill are dropped rather than saved up, or they
        // would burst out together afterwards.
        for (int i = 0; i < 5; ++i) source.PlayOneShot(MakeClip(5));
        Loop::Step(0.02f);
    }
    Loop::Step(0.02f);
    EXPECT_EQ(Audio::VoiceCount(), 1) << "only the loop has waited";

    const auto thud = MakeClip(5);
    for (int i = 0; i < 14; ++i) Audio::PlayOnceAt(thud, Vec3(0));
    Loop::Step(0.02f);
    EXPECT_EQ(Audio::VoiceCount(), 2) << "fourteen at once are one";
    // In a later frame the same clip gets a voice of its own again, beside the one still sounding.
    Audio::PlayOnceAt(thud, Vec3(0));
    Loop::Step(0.02f);
    EXPECT_EQ(Audio::VoiceCount(), 3);
    // The takes are different clips of one sound, and requests for them in one frame still merge
    // into one voice.
    for (const auto& take : AudioClip::LoadTakes("fold")) Audio::PlayOnceAt(take, Vec3(0));
    Loop::Step(0.02f);
    EXPECT_EQ(Audio::VoiceCount(), 4) << "also when each is another recording";
}

TEST_F(AudioTest, SpeakersInUnisonShareAVoice) {
    auto& first = AddSource(100);
    auto& second = AddSource(100);
    second.clip = first.clip;
    for (auto* speaker : {&first, &second}) {
        speaker->inUnison = speaker->loop = true;
        speaker->Play();
    }
    // A small lag, as if it had started a moment later, must not cost a second voice.
    second.SetTime(0.03f);
    Loop::Run(1);
    EXPECT_EQ(Audio::VoiceCount(), 1);
    first.Stop();
    Loop::Run(1);
    EXPECT_EQ(Audio::VoiceCount(), 1);
    // Two runs of 1 s give 2, not 2.03: the second speaker takes over the shared position and
    // drops its own lag.
    EXPECT_NEAR(second.Time(), 2, 1e-3f) << "it goes on where the other was";
}

TEST_F(AudioTest, EveryVolumeSettingChangesHowLoudManySpeakersAre) {
    // OpenAL Soft reads this when it loads its drivers, so it has to be set before Audio starts.
    setenv("ALSOFT_DRIVERS", "null", 1);
    Audio::Start(false);
    std::vector<AudioSource*> speakers;
    const auto music = MakeClip(60);
    for (int i = 0; i < 4; ++i) {
        auto& speaker = *speakers.emplace_back(&AddSource(0));
        speaker.clip = music;
        speaker.inUnison = true;
        speaker.Play();
    }
    while (speakers.front()->Time() == 0) Wait();
    const auto loudness = [] {
        // A changed volume reaches OpenAL only in the next frame.
        Loop::Step(0.01f);
        return lastGain;
    };
    const float full = loudness();
    EXPECT_LT(full, 1) << "together they don't drown out everything else";
    for (auto* speaker : speakers) speaker->volume = 0.9f;
    EXPECT_NEAR(loudness(), full * 0.9f, 1e-4f);
    Audio::SetVolume(0.9f);
    // The source's 0.9 and the overall 0.9 multiply to 0.81. Below, -6 dB is a factor of about
    // 0.501, which makes 0.406.
    EXPECT_NEAR(loudness(), full * 0.81f, 1e-4f);
    Audio::SetGroupLevel("Effects", -6);
    EXPECT_NEAR(loudness(), full * 0.406f, 1e-3f);
}

TEST_F(AudioTest, VoicesAreCappedAndAllEndOnTime) {
    // A new clip each time, since one clip played a hundred times in a frame would take a single
    // voice.
    for (int i = 0; i < 100; ++i) Audio::PlayOnceAt(MakeClip(0.5f), Vec3(0));
    Loop::Run(0.4f);
    EXPECT_EQ(Audio::VoiceCount(), 32);
    // The cap is 32 voices. After 0.6 s in total the 0.5 s clips are over and must have returned
    // them.
    Loop::Run(0.2f);
    EXPECT_EQ(Audio::VoiceCount(), 0);
}

TEST_F(AudioTest, SnapshotsFadeInOnTopOfThePlayersVolumeLevels) {
    MixLevels levels;
    const int effects = MixLevels::IndexOf("Effects");
    levels.Level(effects) = -6;
    levels.Level(0) = -6;
    // Level 0 applies on top of the group's own: -6 and -6 dB make -12 dB, a gain of 0.251.
    EXPECT_NEAR(levels.Gain(effects), 0.251f, 1e-3f);
    levels.TransitionTo("Muffled", 1);
    levels.Step(0.5f);
    // Halfway through the transition, treble is midway between 1 and the snapshot's 0.1.
    EXPECT_NEAR(levels.Treble(effects), 0.55f, 1e-3f);
    levels.Step(0.6f);
    // A gain of 0.1 is -20 dB, so the snapshot takes 8 dB off the player's -12 instead of
    // replacing them.
    EXPECT_NEAR(levels.Gain(effects), 0.1f, 1e-3f);
    EXPECT_NEAR(levels.Treble(MixLevels::IndexOf("Interface")), 1, 1e-6f);
    // A transition of 0 s takes effect at once, without a Step.
    levels.TransitionTo("Default", 0);
    EXPECT_NEAR(levels.Gain(effects), 0.251f, 1e-3f);
}

TEST_F(AudioTest, GameSoundsLoadWithTheRightLength) {
    for (const char* name : {"button", "store_ambience"}) {
        const auto clip = AudioClip::Load(name);
        ASSERT_GT(clip->Length(), 0) << name;
        // The samples of all channels are in one list, so a second of stereo holds twice the rate.
        const auto seconds = static_cast<float>(clip->Read().size()) / static_cast<float>(clip->rate * clip->channels);
        EXPECT_NEAR(seconds, clip->Length(), 1e-3f) << name;
        EXPECT_LT(clip->volume, 1) << name;
        // Loading a name again returns the same clip, not a copy.
        EXPECT_EQ(AudioClip::Load(name), clip);
    }
    EXPECT_TRUE(logged.empty());
}

TEST_F(AudioTest, MissingSoundsGroupsAndSnapshotsAreLoggedAndSilent) {
    const auto clip = AudioClip::Load("no such sound");
    auto& source = AddSource(1);
    source.clip = clip;
    source.group = "Trumpets";
    source.loop = true;
    source.Play();
    Loop::Run(0.1f);
    EXPECT_FALSE(source.IsPlaying());
    // A null clip, here and in the source below, is silent without a message, so it isn't among
    // the three counted.
    Audio::PlayOnceAt(nullptr, Vec3(0));
    source.clip = nullptr;
    source.Play();
    Audio::TransitionTo("Underwater", 1);
    EXPECT_EQ(logged.size(), 3u);  // file, group, snapshot
}

TEST_F(AudioTest, SourceFollowsTheAudioDevicesClock) {
    setenv("ALSOFT_DRIVERS", "null", 1);  // a sound card that plays to nobody, at its own pace
    constexpr float Patience = 60;        // a busy machine comes back late
    const auto begin = std::chrono::steady_clock::now();
    Audio::Start(false);
    auto& source = AddSource(0.2f);
    source.spatialBlend = 0.5f;
    source.Play();
    Audio::TransitionTo("Muffled", 0);
    const auto passed = [&] { return std::chrono::duration<float>(std::chrono::steady_clock::now() - begin).count(); };
    while (source.IsPlaying() && passed() < Patience) Wait();
    // The loop alone would need 2000 of its 0.0001 s steps for this clip, so the end has to come
    // from the device, and not much before 0.2 real seconds.
    EXPECT_GE(passed(), 0.15f);
    EXPECT_LT(passed(), Patience);
    EXPECT_FLOAT_EQ(source.Time(), 0.2f);

    // Music is read while it plays: past its end when it loops, and to its end when it doesn't.
    source.clip = AudioClip::Load("music_linen");
    source.loop = true;
    // Starting 0.3 s before the end makes the wrap visible: the time can fall below this only by
    // going round.
    const float nearEnd = source.clip->Length() - 0.3f;
    source.SetTime(nearEnd);
    source.Play();
    while (source.Time() >= nearEnd && passed() < Patience) Wait();
    EXPECT_LT(source.Time(), nearEnd);
    source.SetTime(nearEnd);
    // Switched off while the music is playing, and it must still take effect at the coming end.
    source.loop = false;
    while (source.IsPlaying() && passed() < Patience) Wait();
    EXPECT_LT(passed(), Patience);
    EXPECT_FLOAT_EQ(source.Time(), source.clip->Length());
    EXPECT_TRUE(logged.empty());
}

TEST_F(AudioTest, MusicHasNoGapsDuringSlowFrames) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    Audio::Start(false);
    auto& source = AddSource(0);
    source.clip = AudioClip::Load("music_linen");
    source.pitch = 4;  // so that each frame takes three seconds of it
    source.Play();
    Wait();
    for (int frame = 0; frame < 2; ++frame) {
        std::this_thread::sleep_for(std::chrono::milliseconds(750));
        Wait();
    }
    // Two sleeps of 0.75 s at pitch 4 are 6 s of music. Sound that ran dry during a sleep would
    // fall short of that.
    EXPECT_GT(source.Time(), 5.2f) << "there were gaps";
}

TEST_F(AudioTest, SoundFadesOutAndInAroundAPause) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    Audio::Start(false);
    auto& source = AddSource(60);
    source.volume = 0.8f;
    source.Play();
    while (source.Time() == 0) Wait();
    const auto gains = [] {
        std::vector<float> all;
        for (int frame = 0; frame < 4; ++frame) {
            Loop::Step(0.08f);
            // Rounded to hundredths, so that the lists below can be compared exactly.
            all.push_back(std::round(lastGain * 100) / 100);
        }
        return all;
    };
    {
        const Standstill menu(Standstill::Sounds::Stop);
        // The fade takes 0.2 s, so a frame of 0.08 s changes the gain by 0.4 of 0.8, which is
        // 0.32. The last step each way is cut off at 0 or 0.8.
        EXPECT_EQ(gains(), (std::vector{0.8f, 0.8f, 0.48f, 0.16f}));
        EXPECT_EQ(gains().back(), 0);
    }
    EXPECT_EQ(gains(), (std::vector{0.0f, 0.32f, 0.64f, 0.8f}));
}

TEST_F(AudioTest, MufflingStaysGradualInALongFrame) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    Audio::Start(false);
    auto& source = AddSource(60);
    source.Play();
    while (source.Time() == 0) Wait();
    EXPECT_EQ(lastTreble, 1);
    Audio::TransitionTo("Muffled", 0.1f);
    // This one frame is three times as long as the transition, yet treble may not jump to its
    // target. The twenty short frames after it bring it there.
    Loop::Step(0.3f);
    EXPECT_GT(lastTreble, 0.9f);
    for (int frame = 0; frame < 20; ++frame) Loop::Step(0.01f);
    EXPECT_NEAR(lastTreble, 0.1f, 1e-6f);
}

TEST_F(AudioTest, SoundContinuesWhenTheHeadphonesAreUnplugged) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    Audio::Start(false);
    auto& source = AddSource(0.2f);
    source.Play();
    while (source.Time() < 0.05f) Wait();
    isPulledOut = true;
    Wait();
    // Cleared only if the engine asked about the connection within that single frame.
    EXPECT_FALSE(isPulledOut);
    EXPECT_LT(source.Time(), 0.2f) << "it doesn't race to its end unheard";
    int frames = 0;  // so short that the sound only ends soon on a new device
    // A thousand frames are just 0.1 s of game time but at least one real second, enough for a
    // working device to finish the clip.
    for (; source.IsPlaying() && frames < 1000; ++frames) Wait();
    EXPECT_LT(frames, 1000);
}

TEST_F(AudioTest, SoundStartsOnceTheBusyAudioDeviceIsFree) {
    setenv("ALSOFT_DRIVERS", "null", 1);
    isBusy = true;
    Audio::Start(false);
    auto& source = AddSource(1);
    source.loop = true;
    source.Play();
    Loop::Run(3);
    // Discards earlier values, so that a gain above 0 must have been set after the device became
    // free.
    lastGain = 0;
    isBusy = false;
    // Long enough in game time for the engine to try the device again.
    Loop::Run(30);
    EXPECT_GT(lastGain, 0);
    EXPECT_EQ(logged.size(), 1u) << "the silence is told once";
}

TEST_F(AudioTest, MissingSoundCardIsReportedOnlyOnce) {
    setenv("ALSOFT_DRIVERS", "alsa", 1);
    setenv("ALSA_CONFIG_PATH", "/dev/null", 1);  // hides any sound card
    Audio::Start(false);
    // Begins after Start, so only output from later attempts to find a device counts, over 70 s of
    // game time.
    testing::internal::CaptureStderr();  // ALSA and OpenAL write there themselves
    Loop::Run(70);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
}

}  // namespace
}  // namespace Engine
