/*
 * Checks what the player hears and sees in the shop, from music and street sounds to light and
 * view effects. ShopMoodTest loads the store, changes the music, the hour or a setting, lets time
 * pass with Play or Frames, and reads the result from live objects. ShopLookTest draws real
 * pictures instead and compares their colours before and after a change. Much is held by reference
 * to live state, so a value needed for a later comparison must be copied first.
 */
#include "content/furniture/Furniture.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/PostVolume.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "framework/Camera/CameraEffectSettings.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/World/AmbienceController.h"
#include "framework/World/PostProcessingManager.h"
#include "framework/World/WorldManager.h"
#include "mobile/FP_Lookpad.h"
#include "settings/TunewellRunner.h"
#include "store/Game/Customer/ShopCrowd.h"
#include "store/Game/Music/MusicManager.h"
#include "store/Game/Music/Speaker.h"
#include "store/ScriptableObjects/Music/MusicDataScriptableObject.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Game::Music::MusicManager;
using Trekmont::WorldManagement::WorldManager;

/// Even without a sound device, all sounds keep time.
class ShopMoodTest : public ComputerPlayTest {
protected:
    void SetUp() override {
        ComputerPlayTest::SetUp();
        Load("Store");
        PassWelcome();
    }
    static MusicManager& Music() { return *Game::VelmoraController::Instance->musicManager; }
    static const std::vector<Data::MusicData>& Tracks() { return Music().musicDataScriptableObject->musicList; }
    // Needs at least one speaker in the loaded store.
    static Engine::AudioSource& FirstSpeaker() { return *Music().SpeakerAudioSources().front(); }
};

TEST_F(ShopMoodTest, TheComputerPlaysTheMusic) {
    Use();
    Press("Music");
    Frames(2);
    EXPECT_FALSE(IsShown("desktop")) << "a small window has no bar above";
    EXPECT_FALSE(FirstSpeaker().IsPlaying()) << "the shop is silent until somebody wants music";
    Press("play music");
    Play(0.5f);
    Press("pause music");
    // Read after the pause, at roughly half a second. The full second played next would show up if
    // the track ran on, and a restart from 0 would miss the tolerance of 0.1 as well.
    const float at = FirstSpeaker().Time();
    EXPECT_GT(at, 0);
    Play(1);
    EXPECT_FALSE(FirstSpeaker().IsPlaying());
    Press("play music");
    Frames(1);
    EXPECT_NEAR(FirstSpeaker().Time(), at, 0.1f) << "goes on where it was";

    Press("hide list");
    Play(0.5f);
    // The button stands for the list here: it is shown only while the list is open.
    EXPECT_FALSE(IsShown("hide list"));
    Press("show list");
    Play(0.5f);
    EXPECT_TRUE(IsShown("hide list"));
    Press("close music panel");
    EXPECT_FALSE(IsShown("pause music"));
    EXPECT_TRUE(Music().MusicPlaying());
}

TEST_F(ShopMoodTest, AllSpeakersPlayTheSameTrackInSync) {
    Music().PlayMusic(Tracks().front());
    Play(2);
    // Added two seconds into the track, so a speaker that began at 0 instead of joining in would
    // be far outside the tolerance of 0.05.
    auto& second = Furniture::Speaker.Make({0, 0, 3});
    Frames(2);
    auto& source = *second.Get<Engine::AudioSource>();
    EXPECT_EQ(source.clip, FirstSpeaker().clip);
    EXPECT_NEAR(source.Time(), FirstSpeaker().Time(), 0.05f);
    second.Get<Game::Speaker>()->StartMove(false);
    EXPECT_FALSE(source.IsPlaying()) << "while it is carried about";
    second.Get<Game::Speaker>()->OnPlace();
    EXPECT_TRUE(source.IsPlaying());

    // To the end of the list, and from its start again.
    Music().PlayMusic(Tracks().back());
    // Jumps to 0.1 before the end, so that playing 0.3 crosses it and the manager has to pick the
    // next track by itself.
    FirstSpeaker().SetTime(FirstSpeaker().clip->Length() - 0.1f);
    Play(0.3f);
    EXPECT_EQ(Music().CurrentMusic(), &Tracks().front());
    EXPECT_EQ(source.clip, Tracks().front().musicClip);

    // The copy has an address of its own, while the check below compares with the address of the
    // list's first entry. It lives until the end of the test, so it is still valid when the next
    // track is chosen.
    const Data::MusicData request = Tracks().back();  // a copy that isn't in the list
    Music().PlayMusic(request);
    Music().PlayNextMusic();
    EXPECT_EQ(Music().CurrentMusic(), &Tracks().front());
}

// Each volume is read 2.2 seconds after a change, which leaves time for a gradual one. At noon the
// day sound has the full setting of 0.8 and the night sound none; at 20 both have a third of it,
// about 0.27.
TEST_F(ShopMoodTest, StreetSoundsFollowTheHourAndTheVolumeSetting) {
    const auto& street = *Scenes::FindFirst<Trekmont::WorldManagement::AmbienceController>();
    auto& settings = *Tunewell::TunewellRunner::Instance();
    settings.SetAmbientVolume(0.8f);
    Scenes::FindFirst<FP_Lookpad>()->SetEnabled(false);  // the afternoon's advertisement would stop the clock
    WorldManager::Instance->SetHour(12);
    Play(2.2f);
    EXPECT_NEAR(street.m_DayAudioSrc->volume, 0.8f, 0.02f);
    EXPECT_EQ(street.m_NightAudioSrc->volume, 0);
    WorldManager::Instance->SetHour(20);
    Play(2.2f);
    EXPECT_NEAR(street.m_DayAudioSrc->volume, 0.8f / 3, 0.02f);
    EXPECT_NEAR(street.m_NightAudioSrc->volume, 0.8f / 3, 0.02f);
    settings.SetAmbientVolume(0);
    Play(2.2f);
    EXPECT_EQ(street.m_NightAudioSrc->volume, 0);
}

TEST_F(ShopMoodTest, MurmurGetsLouderWithMoreCustomers) {
    const auto& crowd = *Scenes::FindFirst<Game::ShopCrowd>();
    Play(1);
    EXPECT_EQ(crowd.murmur->volume, 0);
    OpenShop();
    // PlayUntil watches the bell while time passes, so a short ring isn't missed. If nobody comes
    // in, the test ends here, as there would be no crowd to hear.
    ASSERT_TRUE(PlayUntil([&] { return crowd.bell->IsPlaying(); }, 60)) << "somebody came in";
    ASSERT_TRUE(PlayUntil([&] { return crowd.murmur->volume > 0.2f; }, 60));
}

TEST_F(ShopMoodTest, EveningLightIsWarmerThanMorningLight) {
    const auto& look = Trekmont::WorldManagement::PostProcessingManager::WorldVolume()->look;
    WorldManager::Instance->SetHour(9);
    Frames(2);
    // A copy, because look refers to the live volume and will hold the evening's values after the
    // next change of hour.
    const auto morning = look;
    WorldManager::Instance->SetHour(19);
    Frames(2);
    // Dividing red by blue leaves brightness out: a filter of 1 and 0.8 gives 1.25, and so does
    // one half as bright.
    EXPECT_GT(look.filter.r / look.filter.b, morning.filter.r / morning.filter.b + 0.05f);
    EXPECT_GT(look.vignette, morning.vignette);
}

TEST_F(ShopMoodTest, PauseBlursAndHitsDarkenTheView) {
    // The overlay volume, not the world volume that the light test reads.
    const auto& look = Trekmont::WorldManagement::PostProcessingManager::OverlayVolume()->look;
    Press("pause");
    EXPECT_GT(look.blur, 0);
    Play(0.5f);
    Press("resume");
    EXPECT_EQ(look.blur, 0);

    Trekmont::CameraEffectSettings hit;
    hit.VignetteEffect = {true, 0.8f, {{{0, 1}}}};
    Me().GetModule<Trekmont::ICameraEffectsHandler>()->DoAnimationEffect(hit);
    // After half a second the vignette should be at 0.4, half of the 0.8 given. After 1.1 in all
    // it must be exactly 0, without anyone ending the effect.
    Play(0.5f);
    EXPECT_NEAR(look.vignette, 0.4f, 0.05f);
    Play(0.6f);
    EXPECT_EQ(look.vignette, 0);
}

/// The final picture, below the interface.
class ShopLookTest : public GamePlayTest {
protected:
    ShopLookTest() : GamePlayTest(true) {}

    /// The average of a small square; 0 to 255.
    Engine::Vec3 ColourAt(int x, int y) {
        const auto picture = Draw();
        Engine::Vec3 sum{0};
        for (int i = 0; i < 64; ++i) {
            // Steps through 8 rows of 8 pixels, four bytes each: i = 10 is row 1, column 2. The
            // fourth byte is left out of the sum.
            const auto* pixel = &picture->Pixels()[((y + i / 8) * width + x + i % 8) * 4];
            sum += Engine::Vec3(pixel[0], pixel[1], pixel[2]);
        }
        return sum / 64.0f;
    }
};

TEST_F(ShopLookTest, ImageEffectsShowOnScreenUnlessSwitchedOff) {
    Load("MainMenu");
    Play(1);
    auto& look = Trekmont::WorldManagement::PostProcessingManager::WorldVolume()->look;
    auto& effects = Engine::Renderer::Quality().effects;
    effects = true;
    constexpr int Middle = 700, Edge = 1268, Height = 360;
    // Measured before look is changed, as the plain colours for all comparisons below.
    const auto plainMiddle = ColourAt(Middle, Height), plainEdge = ColourAt(Edge, Height);
    look.vignette = 0.8f;
    look.filter = {1, 1, 0.5f};
    EXPECT_NEAR(ColourAt(Middle, Height).b, plainMiddle.b / 2, 3);
    // The filter leaves red at 1, so a loss of red at the edge can only come from the vignette.
    EXPECT_LT(ColourAt(Edge, Height).r, plainEdge.r * 0.9f);
    effects = false;
    // look still holds the vignette and the filter; the switch alone must bring the plain colour
    // back.
    EXPECT_NEAR(ColourAt(Edge, Height).r, plainEdge.r, 1);
    effects = true;
    // Assigning a whole new look puts the members not named back to their defaults, so each
    // picture shows a single effect. Nothing is compared here.
    look = {.blur = 0.02f};
    TakePicture("look-blurred");
    look = {.chromaticAberration = 1};
    TakePicture("look-apart");
}

}  // namespace
}  // namespace Velmora
