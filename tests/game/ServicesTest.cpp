/*
 * Checks how the game treats advertising, consent and analytics, with a scripted advertiser in
 * place of a real one. The fixture hands that advertiser over before a test adds AdsInitializer,
 * which then starts it within a frame. Tests steer the outcome through the advertiser's flags and
 * look at rewards, time scale, sound and pop-ups. Reachability is global state, so it is restored
 * after each test.
 */
#include "AdsNetwork/AdsInitializer.h"
#include "engine/audio/Audio.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/services/Analytics.h"
#include "engine/services/Web.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "framework/World/IWorldClock.h"
#include "legacy/SDK/GAZumo.h"
#include "store/UI/RewardedOffer.h"

namespace Velmora {
namespace {

// Records whether time was last allowed to run, so that a test can see the ad code resume it.
class Clock : public Engine::Component, public Trekmont::WorldManagement::IWorldClock {
public:
    bool runs = false;
    void SetTimeProgressionEnabled(bool value) override { runs = value; }
};

/// Remembers its arguments at the start.
class Advertiser : public Engine::ScriptedAdvertiser {
public:
    bool consent = false;
    int loaded = 0;
    // Counts the request and then passes it on, so the scripted behaviour stays the same.
    void LoadInterstitial() override {
        ++loaded;
        ScriptedAdvertiser::LoadInterstitial();
    }
    void Start(const std::string& key, bool agreed) override {
        consent = agreed;
        ScriptedAdvertiser::Start(key, agreed);
    }
};

class AdvertisingTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        auto scripted = std::make_unique<Advertiser>();
        // The plain pointer has to be taken before the move, which leaves the unique_ptr empty.
        advertiser = scripted.get();
        Engine::Advertising::Use(std::move(scripted));
    }
    void TearDown() override {
        // Runs after a failed assertion as well, so a test that ends while offline doesn't leave
        // the next one offline.
        Engine::Web::SetReachable(true);
        PlayTest::TearDown();
    }
    Advertiser* advertiser = nullptr;
};

TEST_F(AdvertisingTest, OfflinePopupAppearsAndDisappearsWhilePaused) {
    auto& ads = Engine::Scenes::Add("ads").Add<AdsInitializer>();
    ads.notInternetPopUp = Engine::Scenes::Add("popup");
    ads.bgNotInternetPopUp = Engine::Scenes::Add("ground");
    ads.notInternetPopUp->SetActive(false);
    Frames(1);
    Engine::Web::SetReachable(false);
    // With the game's time stopped, a pop-up timed by scaled time would neither come nor go.
    Engine::Time::SetScale(0);
    AdsInitializer::ShowInterstitial();
    EXPECT_EQ(advertiser->interstitialsShown, 0);
    // It is up after 1.1 s and has gone, with its background, by 2.6 s.
    Play(1.1f);
    EXPECT_TRUE(ads.notInternetPopUp->ActiveSelf());
    Play(1.5f);
    EXPECT_FALSE(ads.notInternetPopUp->ActiveSelf());
    EXPECT_FALSE(ads.bgNotInternetPopUp->ActiveSelf());

    Engine::Web::SetReachable(true);
    // Read after the offline attempt, so the one further load can only belong to the ad that is
    // shown now.
    const int loaded = advertiser->loaded;
    AdsInitializer::ShowInterstitial();
    EXPECT_EQ(advertiser->interstitialsShown, 1);
    EXPECT_EQ(advertiser->loaded, loaded + 1) << "the next one";
}

TEST_F(AdvertisingTest, RewardIsGivenOnlyForAnAdWatchedToTheEnd) {
    Engine::Scenes::Add("ads").Add<AdsInitializer>();
    Frames(1);
    auto& screen = Engine::Scenes::Add("screen").Add<Clock>();
    int rewards = 0;
    const auto offer = [&] { UI::RewardedOffer::Start(screen, {.reward = "a coat", .give = [&] { ++rewards; }}); };
    advertiser->grantReward = false;
    offer();
    EXPECT_EQ(rewards, 0);
    advertiser->grantReward = true;
    offer();
    EXPECT_EQ(rewards, 1);
    // An ad shown without an offer: the callback of the finished offer must not be called a second
    // time.
    advertiser->ShowRewarded();
    EXPECT_EQ(rewards, 1) << "another screen's";
    // The ad now stays open until CloseOpen, which leaves time to destroy the screen beneath it.
    // The reward is then lost, but the time scale still has to return to 1.
    advertiser->closeAtOnce = false;
    offer();
    EXPECT_EQ(Engine::Time::Scale(), 0);
    screen.Owner().Destroy();
    Frames(1);
    advertiser->CloseOpen();
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(Engine::Time::Scale(), 1) << "the game goes on without the screen";
}

TEST_F(AdvertisingTest, AdvertiserHasConsentOnlyIfThePlayerGaveIt) {
    Engine::Scenes::Add("ads").Add<AdsInitializer>();
    Frames(1);
    EXPECT_FALSE(advertiser->consent);
    // The old instance has to be gone before the next is added, as consent is handed over when the
    // advertiser starts.
    AdsInitializer::Instance->Owner().Destroy();
    Frames(2);
    Engine::Preferences::SetInt(AdsInitializer::ConsentPreference, 1);
    Engine::Scenes::Add("ads").Add<AdsInitializer>();
    Frames(1);
    EXPECT_TRUE(advertiser->consent);
}

TEST_F(AdvertisingTest, GameAndSoundResumeAfterAnAd) {
    AdsInitializer::PauseForAd();  // there is no shop clock yet
    auto& clock = Engine::Scenes::Add("clock").Add<Clock>();
    AdsInitializer::PauseForAd();
    EXPECT_EQ(Engine::Time::Scale(), 0);
    EXPECT_TRUE(Engine::Audio::IsPaused());
    // One call undoes both pauses above: they don't add up.
    AdsInitializer::CountineForAd();
    EXPECT_EQ(Engine::Time::Scale(), 1);
    EXPECT_FALSE(Engine::Audio::IsPaused());
    EXPECT_TRUE(clock.runs);
}

TEST_F(AdvertisingTest, AnalyticsEventsNeedASenderAndAreSentOnce) {
    const auto sent = [] { return Engine::Analytics::Sent().size(); };
    GAZumo::SendEvent("nobody listens");
    EXPECT_EQ(sent(), 0u);
    auto& first = Engine::Scenes::Add("first").Add<GAZumo>();
    Engine::Scenes::Add("second").Add<GAZumo>();
    GAZumo::SendEvent("OpenCreditsMenu");
    EXPECT_EQ(sent(), 1u);
    // The event was sent once although two senders had been added. With the first gone, a newly
    // added one has to take over, again without doubling: 1 + 1 = 2.
    first.Owner().Destroy();
    Frames(2);
    Engine::Scenes::Add("third").Add<GAZumo>();
    GAZumo::SendEvent("OpenCreditsMenu");
    EXPECT_EQ(sent(), 2u);
}

}  // namespace
}  // namespace Velmora
