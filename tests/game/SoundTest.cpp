/*
 * Checks sounds mostly by counting the voices that are heard at a given moment, and fades by
 * reading a source's volume. The clips are made up in memory with chosen lengths, so that after a
 * wait the count tells which of them were started: short ones have ended, long ones go on. The
 * fixture sets up an audio manager with a few sources, and the surface tests add a pool and a
 * surface manager of their own. The last test is about geometry alone and finds the ground layer
 * under a point.
 */
#include "engine/audio/Audio.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Physics.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Audio/AudioEffect.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Audio/AudioPlayer.h"
#include "framework/Audio/CollisionAudioHandler.h"
#include "framework/Audio/DelayedSound.h"
#include "framework/Pooling/PoolingManager.h"
#include "framework/Surfaces/SurfaceEffect.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Surfaces/TerrainInfo.h"
#include "framework/_Core/Character.h"

namespace Trekmont {
namespace {

using Engine::AudioSource;

// Makes one channel at 8000 samples a second, all of the same value: 0.5 seconds gives 4000
// samples. The content doesn't matter here, just the length.
std::shared_ptr<const Engine::AudioClip> Hum(float seconds) {
    return Engine::AudioClip::Make("hum", 1, 8000, Engine::AudioClip::Samples(static_cast<int>(seconds * 8000), 900));
}

class SoundTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        auto& object = Engine::Scenes::Add("sound");
        manager = object.Add<AudioManager>();
        manager->m_2DAudioSource = object.Add<AudioSource>();
        // Two effect sources, so that a third effect at the same time already has to take one
        // over.
        for (int i = 0; i < 2; ++i) manager->effectAudioSources.push_back(object.Add<AudioSource>());
    }
    AudioPlayer& AddCharacter() {
        // A single looping source per character, which the loop test below finds as the last
        // source among the children.
        static const Engine::Template person("talker", [](Engine::SceneObject& object) {
            object.Add<Character>();
            object.Add<AudioPlayer>().m_LoopingAudioSourcesCount = 1;
        });
        return *person.Make().Get<AudioPlayer>();
    }
    // Runs a frame before counting, so that sounds started just before are included. Each call
    // therefore moves time on a little.
    int Voices() {
        Frames(1);
        return Engine::Audio::VoiceCount();
    }
    Engine::Ref<AudioManager> manager;
};

TEST_F(SoundTest, SoundEffectsReuseTheOldestSourceWhenAllAreBusy) {
    // Two entries of one type with different volumes show which of them is taken: 0.5 on the
    // source means the first.
    manager->soundEffectsHolder.soundEffects = {{SoundEffectType::Package, Hum(1), 0.5f},
                                                {SoundEffectType::Package, Hum(2), 1}};
    // There is no entry for this type, so the call must pass quietly and the count below stays at
    // 2.
    manager->PlayEffect2D(SoundEffectType::Water);
    for (int i = 0; i < 3; ++i) {
        manager->PlayEffect2D(SoundEffectType::Package);
        Frames(1);
    }
    EXPECT_EQ(Voices(), 2);
    EXPECT_FLOAT_EQ(manager->effectAudioSources[0]->volume, 0.5f) << "the first entry of a type wins";
    // Without any source there is nothing to take over; the test passes here if the call returns.
    manager->effectAudioSources.clear();
    manager->PlayEffect2D(SoundEffectType::Package);
}

TEST_F(SoundTest, ANewFadeTakesOverAndSilenceStopsTheSource) {
    auto& source = *manager->effectAudioSources[0];
    source.clip = Hum(60);
    source.Play();
    // The last number is a speed, in volume per second: from 1 at speed 1, half a second leads to
    // 0.5.
    manager->LerpVolumeOverTime(source, 0, 1);
    Play(0.5f);
    EXPECT_NEAR(source.volume, 0.5f, 0.05f);
    // Starts from about 0.5, so at speed 1 it arrives after half a second, well within the 0.7
    // given. An old fade still running would pull it down again.
    manager->LerpVolumeOverTime(source, 1, 1);
    Play(0.7f);
    EXPECT_NEAR(source.volume, 1, 0.02f);
    // At speed 100 the way from 1 to 0 takes a hundredth of a second. On reaching silence the
    // source is stopped, not left running unheard.
    manager->LerpVolumeOverTime(source, 0, 100);
    Play(0.1f);
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(SoundTest, ASoundFadesInAndOut) {
    auto& object = Engine::Scenes::Add("fire");
    auto& source = object.Add<AudioSource>();
    auto& effect = object.Add<AudioEffect>();
    effect.m_Volume = 0.8f;
    // The fade takes half a second whatever the volume: after 0.25 seconds it is at half of 0.8,
    // which is 0.4, and after 0.55 it is complete. Stop(true) takes as long.
    effect.Play();
    Play(0.25f);
    EXPECT_NEAR(source.volume, 0.4f, 0.05f);
    Play(0.3f);
    EXPECT_FLOAT_EQ(source.volume, 0.8f);
    effect.Stop(true);
    Play(0.55f);
    EXPECT_EQ(source.volume, 0);
    // Brought back to full volume first, since otherwise the 0 after Stop(false) would prove
    // nothing.
    effect.Play();
    Play(0.55f);
    effect.Stop(false);
    EXPECT_EQ(source.volume, 0) << "at once";
}

TEST_F(SoundTest, AnUnknownMixerGroupLeavesTheSourceAsItWas) {
    auto& source = *manager->m_2DAudioSource;
    // Announced before the call that reports it, so that this error is expected.
    ExpectError("The audio mixer group ''Choir''");
    manager->SetAudioSourceOutput(source, "Choir");
    EXPECT_EQ(source.group, "Effects");
}

TEST_F(SoundTest, CharactersDelayAndLoopTheirSounds) {
    auto& player = AddCharacter();
    auto sound = std::make_shared<DelayedSound>();
    sound->m_Clip = Hum(0.2f);
    // A null sound must be ignored: one voice is counted after the two calls.
    player.PlaySound(nullptr);
    player.PlaySound(sound);
    EXPECT_EQ(Voices(), 1);
    Play(0.4f);
    sound->m_Delay = 0.3f;
    // Copied after the delay was set, so both wait 0.3 seconds. They are silent at first and are
    // both heard just after that time.
    const auto other = std::make_shared<DelayedSound>(*sound);
    other->m_Clip = Hum(0.2f);
    player.PlaySounds({sound, other});
    EXPECT_EQ(Voices(), 0);
    Play(0.32f);
    EXPECT_EQ(Voices(), 2);
    // This one waits 0.3 seconds in the queue and is thrown out by ClearAllQueuedSounds, which
    // must leave the loop alone.
    player.PlaySound(sound);
    // A duration of 0 means no end: the 0.2 second clip is still heard after five seconds.
    player.LoopSound(sound, 0);
    player.ClearAllQueuedSounds();
    Frames(2);
    EXPECT_LT(player.Owner().GetAllInChildren<AudioSource>().back()->volume, 0.2f) << "it fades in";
    Play(5);
    EXPECT_EQ(Voices(), 1) << "a loop without an end goes on";
    // Loops fade out instead of breaking off, so the voice is still there after a quarter of a
    // second and gone 0.6 seconds later.
    player.StopAllLoopingSounds();
    Play(0.25f);
    EXPECT_EQ(Voices(), 1);
    Play(0.6f);
    EXPECT_EQ(Voices(), 0);
}

TEST_F(SoundTest, CollisionSoundsPlayOnlyForHardHitsAndNotTooOften) {
    auto& handler = Engine::Scenes::Add("box").Add<CollisionAudioHandler>();
    // At 60 seconds a clip outlasts the test, so the voices add up and the count equals the number
    // of sounds played.
    handler.m_Audio.m_Clips = {Hum(60)};
    handler.m_MaxPlayCount = 2;
    const auto hit = [&](float speed) {
        handler.OnCollisionEnter({nullptr, {}, {}, {0, -speed, 0}});
        return Voices();
    };
    Play(0.1f);
    // The limit for a hard hit lies between 2 and 3. A soft one must not use up one of the two
    // plays or start the pause, as the next hit is heard at once.
    EXPECT_EQ(hit(2), 0);
    EXPECT_EQ(hit(3), 1);
    EXPECT_EQ(hit(3), 1) << "too soon";
    Play(0.6f);
    EXPECT_EQ(hit(3), 2);
    Play(0.6f);
    EXPECT_EQ(hit(3), 2) << "twice was the limit";
}

TEST_F(SoundTest, SurfacesAreKnownByTagThenByMaterial) {
    using namespace Surfaces;
    const auto cloth = std::make_shared<Engine::Material>("cloth");
    static const Engine::Template World("surfaces under test", [](Engine::SceneObject& object) {
        object.Add<PoolingManager>();
        auto& surfaces = object.Add<SurfaceManager>();
        for (const char* name : {"Wood", "Cloth"}) {
            surfaces.m_Surfaces.emplace_back().name = name;
            surfaces.m_Surfaces.back().SoftFootstepEffect.AudioEffect.m_Clips = {Hum(1)};
        }
        surfaces.m_DefaultSurface = "Wood";
    });
    auto& surfaces = *World.Make().Get<SurfaceManager>();
    // Set after the template is made, because its builder is static and cannot capture this test's
    // own material.
    surfaces.m_Surfaces[1].RegisteredMaterials = {cloth};

    auto& thing = Engine::Scenes::Add("thing");
    Engine::RayHit hit;
    hit.object = &thing;
    hit.normal = Engine::Up;
    // Turns a missing surface into an empty text, so that "not known" can be compared like a name.
    const auto name = [&] {
        const auto* surface = SurfaceManager::GetSurfaceInfo(hit);
        return surface ? surface->name : "";
    };
    // Neither a tag nor a material yet, and the default surface is not used for such an object. It
    // comes into play with an empty tag, which goes before the material.
    EXPECT_EQ(name(), "");
    thing.Add<Engine::MeshRenderer>().SetSharedMaterial(cloth);
    EXPECT_EQ(name(), "Cloth");
    auto& identity = thing.Add<SurfaceIdentity>();
    EXPECT_EQ(name(), "Wood") << "an empty tag is the usual surface";
    identity.m_Surface = "Lava";
    EXPECT_EQ(name(), "Cloth") << "an unknown tag tells nothing";

    // This kind of effect was given no clips, so it stays silent.
    SurfaceManager::SpawnEffect(hit, SurfaceEffects::Hit, 1);
    EXPECT_EQ(Voices(), 0);
    // With true at the end the effect is attached to the thing that was hit, where the last line
    // finds it.
    SurfaceManager::SpawnEffect(hit, SurfaceEffects::SoftFootstep, 1, true);
    EXPECT_EQ(Voices(), 1);
    EXPECT_NE(thing.GetInChildren<SurfaceEffect>(), nullptr);
}

TEST_F(SoundTest, FootstepSoundIsNeverPlayedTwiceInARow) {
    using namespace Surfaces;
    static const Engine::Template World("floor under test", [](Engine::SceneObject& object) {
        object.Add<PoolingManager>();
        auto& surfaces = object.Add<SurfaceManager>();
        surfaces.m_Surfaces.emplace_back().name = "Wood";
        surfaces.m_Surfaces.back().SoftFootstepEffect.AudioEffect.m_Clips = {Hum(0.1f), Hum(9)};
    });
    World.Make();
    // Ten steps lie 0.2 seconds apart. The 0.1 second clip ends before the next step, while the 9
    // second ones pile up: strict turns leave exactly 5, whichever comes first.
    for (int i = 0; i < 10; ++i) {
        SurfaceManager::SpawnEffect(0, SurfaceEffects::SoftFootstep, 1, {}, Engine::NoRotation);
        Play(0.2f);
    }
    EXPECT_EQ(Voices(), 5) << "the long one every other time";
}

TEST_F(SoundTest, SurfacesWithoutANameHaveTheirOwnSounds) {
    using namespace Surfaces;
    static const Engine::Template World("nameless surfaces under test", [](Engine::SceneObject& object) {
        object.Add<PoolingManager>();
        auto& surfaces = object.Add<SurfaceManager>();
        for (const float length : {0.1f, 9.0f})
            surfaces.m_Surfaces.emplace_back().SoftFootstepEffect.AudioEffect.m_Clips = {Hum(length)};
    });
    World.Make();
    // Both names are empty, so sounds looked up by name would be mixed up. Two short ones would
    // leave 0 voices after the wait and two long ones 2; one of each leaves 1.
    for (const int id : {0, 1})
        SurfaceManager::SpawnEffect(id, SurfaceEffects::SoftFootstep, 1, {}, Engine::NoRotation);
    Play(0.2f);
    EXPECT_EQ(Voices(), 1) << "the long one";
}

TEST_F(SoundTest, TerrainLayerIsFoundForEachPosition) {
    using Surfaces::TerrainInfo;
    const auto path = std::make_shared<Engine::Mesh>();
    for (const Engine::Vec3 corner : {Engine::Vec3(0), {2, 0, 0}, {2, 0, 2}, {0, 0, 2}})
        path->vertices.push_back({corner});
    // Two triangles make a square of 2 by 2 in the object's own space. With the object at x = 10
    // it covers x from 10 to 12 and z from 0 to 2.
    path->indices = {0, 1, 2, 0, 2, 3};
    auto& object = Engine::Scenes::Add("ground");
    object.SetPosition({10, 0, 0});
    auto& ground = object.Add<TerrainInfo>();
    // Grass has no mesh and so applies wherever no other layer does. Stone lies on the square.
    ground.m_Layers = {{"Grass", nullptr}, {"Stone", path}};
    EXPECT_EQ(ground.GetTerrainLayerIndex({11, 0, 1}), 1);
    EXPECT_EQ(ground.GetTerrainLayerIndex({9, 0, 1}), 0);
    // This point is 0.05 outside the square. Grass must outweigh stone, yet stone still gets a
    // share, and the shares add up to 1.
    const auto edge = ground.GetTerrainTextureMix({12.05f, 0, 1});
    EXPECT_GT(edge[0], edge[1]);
    EXPECT_GT(edge[1], 0) << "a foot is wider than a point";
    EXPECT_FLOAT_EQ(edge[0] + edge[1], 1);
    EXPECT_EQ(ground.GetSplatmapPrototypeId(1), "Stone");
    // An index past the last layer gives an empty name.
    EXPECT_EQ(ground.GetSplatmapPrototypeId(2), "");
}

}  // namespace
}  // namespace Trekmont
