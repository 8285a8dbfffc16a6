/*
 * Plays advertisements, analytics, remote configuration and web pages through their public calls
 * and checks what a game would notice of them. SetUp hangs listeners on the advertising events,
 * each of which adds a word to one list, and Told hands that list over and empties it, so a check
 * compares the order of events since the last one. Services that answer later are given frames or
 * a wait before their result is read. The assets folder and the PATH variable outlive a test's own
 * objects, so the tests that change them put them back at their end.
 */
#include <sys/stat.h>

#include <cstdlib>
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/scene/Time.h"
#include "engine/services/Analytics.h"
#include "engine/services/RemoteConfiguration.h"
#include "engine/services/SponsorAdvertiser.h"
#include "engine/services/Web.h"
#include "engine/storage/Files.h"
#include "engine/testing/PlayTest.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"

namespace Engine {
namespace {

class ServicesTest : public PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        // Makes a listener for one word. The inner lambda keeps just the pointer, which is enough
        // because the words are string literals and outlive the test.
        const auto note = [this](const char* what) { return [this, what] { story.emplace_back(what); }; };
        Advertising::OnInterstitialOpened.Add(nullptr, note("opened"));
        Advertising::OnInterstitialShowFailed.Add(nullptr, note("failed"));
        Advertising::OnInterstitialClosed.Add(nullptr, note("closed"));
        Advertising::OnRewardedOpened.Add(nullptr, note("opened"));
        Advertising::OnRewardedShowFailed.Add(nullptr, note("failed"));
        Advertising::OnRewarded.Add(nullptr, note("rewarded"));
        Advertising::OnRewardedClosed.Add(nullptr, note("closed"));
    }
    using Story = std::vector<std::string>;
    // Emptying the list while returning it means that an expected story holds the new events
    // alone, not those already checked.
    Story Told() { return std::exchange(story, {}); }
    Story story;
};

TEST_F(ServicesTest, RewardedAdPaysOnlyWhenWatchedToTheEndEvenWhilePaused) {
    // With game time stopped, the advertisement's countdown still has to run, or a game that
    // pauses during an advertisement could not finish it.
    Time::SetScale(0);
    Advertising::Get().ShowRewarded();
    EXPECT_FALSE(Advertising::Get().IsRewardedReady());
    // Closing after 4.5 seconds brings no reward and closing after 5.1 does, so the time that must
    // be watched lies between the two.
    Play(4.5f);
    Press("close advertisement");
    EXPECT_EQ(Told(), (Story{"opened", "closed"}));

    Advertising::Get().ShowRewarded();
    Play(5.1f);
    Press("close advertisement");
    EXPECT_EQ(Told(), (Story{"opened", "rewarded", "closed"}));
    // The next advertisement is ready one frame after the close, not necessarily at once.
    Frames(1);
    EXPECT_TRUE(Advertising::Get().IsRewardedReady());
    EXPECT_FALSE(IsShown("close advertisement"));
}

/// Code that pauses the game at "opened" and resumes it at "closed" must always get "closed".
TEST_F(ServicesTest, EveryAdEndsWithAClosedEvent) {
    auto scripted = std::make_unique<ScriptedAdvertiser>();
    // The reference is taken before the pointer is moved away. It stays valid since moving a
    // unique_ptr leaves the object where it is.
    auto& advertiser = *scripted;
    Advertising::Use(std::move(scripted));
    advertiser.ShowRewarded();
    EXPECT_EQ(Told(), (Story{"opened", "rewarded", "closed"}));
    advertiser.grantReward = false;
    advertiser.ShowRewarded();
    EXPECT_EQ(Told(), (Story{"opened", "closed"}));
    // From here on an advertisement stays open until CloseOpen is called, which leaves the
    // interstitial in the way of the next request.
    advertiser.closeAtOnce = false;
    advertiser.ShowInterstitial();
    EXPECT_EQ(Told(), (Story{"opened"}));
    // A second advertisement can't open over the first. It reports its own "failed" and "closed",
    // while the "closed" of the first is still to come.
    advertiser.ShowRewarded();
    EXPECT_EQ(Told(), (Story{"failed", "closed"}));
    advertiser.CloseOpen();
    // The second call finds nothing open and must not report another "closed", or a game would
    // resume twice.
    advertiser.CloseOpen();
    EXPECT_EQ(Told(), (Story{"closed"}));
    advertiser.failToShow = true;
    advertiser.ShowInterstitial();
    EXPECT_EQ(Told(), (Story{"failed", "closed"}));
}

TEST_F(ServicesTest, AnalyticsFileStartsAgainWhenItIsTooLarge) {
    const auto file = Files::UserData() / "analytics.jsonl";
    // 2 << 20 is 2,097,152 bytes without a line break. Had it been kept, the first line read below
    // would be this filler and would fail to parse as JSON.
    Files::Replace(file, std::string(2 << 20, 'x'));
    Analytics::Send("DayEnd");
    // The quotation marks have to be escaped in the file, or the line would not parse.
    Analytics::Send("a \"quoted\" one");
    std::ifstream lines(file);
    std::string line;
    for (const auto& event : Analytics::Sent()) {
        ASSERT_TRUE(std::getline(lines, line));
        EXPECT_EQ(nlohmann::json::parse(line)["event"], event);
    }
    // The file holds one line for each sent event and nothing after them.
    EXPECT_FALSE(std::getline(lines, line));
}

TEST_F(ServicesTest, ConfigurationArrivesInALaterFrame) {
    const auto assets = Files::Assets();
    // The user folder takes the place of the assets so that the test can supply its own
    // remote.json.
    Files::SetAssets(Files::UserData());
    Files::Replace(Files::UserData() / "data" / "remote.json", std::string("{\"rent\": 1.5, \"name\": \"x\"}"));
    int answers = 0;
    RemoteConfiguration::Fetch([&](RemoteConfiguration::Origin origin) {
        ++answers;
        EXPECT_EQ(origin, RemoteConfiguration::Origin::Remote);
    });
    // The answer must not arrive inside Fetch itself, so that a caller can finish its own set-up
    // first.
    EXPECT_EQ(answers, 0);
    Frames(2);
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(RemoteConfiguration::GetFloat("rent", 3), 1.5f);
    // The stored name is a string, so the fallback of 3 is returned rather than a converted value.
    EXPECT_EQ(RemoteConfiguration::GetFloat("name", 3), 3);
    Files::SetAssets(assets);
}

TEST_F(ServicesTest, BrowserOpensOnlyWebAddressesAndWithoutAShell) {
    // Stands in for the desktop's opener and writes down what it is given.
    const auto folder = Files::UserData();
    const auto opened = folder / "opened";
    // The script prints a bar after each argument, so an address that was split in two would show
    // an additional bar. It writes to another name and then renames, so the wait below can't find
    // a half-written file.
    Files::Replace(folder / "xdg-open", "#!/bin/sh\nprintf '%s|' \"$@\" > '" + opened.string() + ".new'\nmv '" +
                                            opened.string() + ".new' '" + opened.string() + "'\n");
    chmod((folder / "xdg-open").c_str(), 0755);
    const std::string path = std::getenv("PATH");
    // The folder goes in front so that this xdg-open is found first. The rest of the path stays,
    // as the script itself needs mv.
    setenv("PATH", (folder.string() + ":" + path).c_str(), 1);

    ExpectError("not a web address");
    for (const char* bad : {"", "file:///etc/passwd", "--help", "javascript:1", "https://a b", "https://a\n"}) {
        EXPECT_FALSE(Web::Open(bad)) << bad;
    }
    // A shell would act on the ampersand, the dollar sign, the semicolon and the quotation mark.
    // They must arrive unchanged as one argument.
    const std::string address = "https://example.org/?a=1&b=$(id);'";
    EXPECT_TRUE(Web::Open(address));
    EXPECT_TRUE(WaitFor([&] { return Files::ReadText(opened).has_value(); }));
    EXPECT_EQ(Files::ReadText(opened), address + "|");

    std::vector<std::string> closed;
    Web::OnNotOpened.Add(nullptr, [&closed](const std::string& page) { closed.push_back(page); });
    Files::Replace(folder / "xdg-open", "#!/bin/sh\nexit 3\n");
    chmod((folder / "xdg-open").c_str(), 0755);
    // The opener starts, so Open returns true. That it ends with 3 is known later and is told
    // through OnNotOpened with the address.
    EXPECT_TRUE(Web::Open(address));
    EXPECT_TRUE(WaitFor([&] { return !closed.empty(); }));
    EXPECT_EQ(closed, std::vector{address});
    setenv("PATH", path.c_str(), 1);
}

TEST_F(ServicesTest, SponsorShowsNoBannersOrInterstitialsByDefault) {
    Advertising::Get().ShowBanner();
    EXPECT_FALSE(IsShown("strip"));
    EXPECT_FALSE(Advertising::Get().IsInterstitialReady());
    // Even a kind of advertisement that isn't offered answers with "failed" and "closed", so
    // waiting code goes on.
    Advertising::Get().ShowInterstitial();
    EXPECT_EQ(Told(), (Story{"failed", "closed"}));
}

TEST_F(ServicesTest, AdvertisementIsDrawnInEnglishAndArabic) {
    Advertising::Use(std::make_unique<SponsorAdvertiser>(SponsorAdvertiser::Shows::Everything));
    Advertising::Get().ShowRewarded();
    Play(2, 0.1f);
    TakePicture("sponsor");
    Press("close advertisement");
    Frames(1);
    Localisation::Select("ar");
    Advertising::Get().ShowRewarded();
    // The banner is asked for while the rewarded advertisement is still open. Its picture is taken
    // after that one is closed.
    Advertising::Get().ShowBanner();
    Play(5.5f, 0.1f);
    TakePicture("sponsor-arabic");
    Press("close advertisement");
    Frames(2);
    TakePicture("sponsor-banner");
}

}  // namespace
}  // namespace Engine
