/*
 * Checks the game clock, the wall clock, the light of sun and moon, and the text form of times.
 * The clock tests run a lone WorldManager and count its static events. Unless a test changes it, a
 * day lasts 300 seconds of play, so an hour takes 12.5 seconds. Times of day are also given as
 * fractions, where 0.5 is noon.
 */
#include <cmath>

#include "engine/render/Light.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "engine/text/Localisation.h"
#include "framework/World/DayNightSky.h"
#include "framework/World/LightingSettings.h"
#include "framework/World/WallClock.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {
namespace {

class WorldClockTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        // The clock must exist before time progression is switched on. The events are static, so
        // they are subscribed to without it.
        clock = &Engine::Scenes::Add("clock").Add<WorldManager>();
        clock->SetTimeProgressionEnabled(true);
        WorldManager::OnDayEnd.Add(nullptr, [this] { ++ended; });
        WorldManager::OfficeLightActiveEvent.Add(nullptr, [this] { ++lightsOn; });
    }
    WorldManager* clock = nullptr;
    int ended = 0, lightsOn = 0;
};

TEST_F(WorldClockTest, DayStartsAtOpeningAndEndsOnceAtClosingTime) {
    Play(5, 0.1f);
    EXPECT_EQ(clock->M_Time().Hour, 9) << "it waits for the doors to open";
    clock->StarDay();
    // From 9 to 21 are twelve hours of 12.5 seconds, 150 in all. The day is still running after
    // 149 seconds and has ended after 151.
    Play(149, 0.1f);
    EXPECT_EQ(ended, 0);
    Play(2, 0.1f);
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(clock->M_Time().Hour, 21);
    EXPECT_EQ(lightsOn, 1);
    // The clock stands at 21 until the next day is started, so the end is not reported again.
    Play(50, 0.1f);
    EXPECT_EQ(ended, 1);

    int lightsOff = 0;
    WorldManager::OfficeLightCloseEvent.Add(nullptr, [&] { ++lightsOff; });
    clock->StartNextDay();
    EXPECT_EQ(lightsOff, 1);
    EXPECT_EQ(clock->TotalDays(), 1);
    EXPECT_EQ(clock->M_Time().Hour, 9);
    EXPECT_EQ(clock->CurrentDayStatus(), DayStatus::WaitingForDayStart);
}

TEST_F(WorldClockTest, LightsGoOnEveryEveningAndOffEveryMorningIfTheClockRunsAtNight) {
    int lightsOff = 0;
    WorldManager::OfficeLightCloseEvent.Add(nullptr, [&] { ++lightsOff; });
    clock->SetM_Time({.ProgressTime = true, .runsAtNight = true});
    clock->StarDay();
    // Three full days from 9 in the morning, so the clock passes three evenings and three mornings
    // without StartNextDay.
    Play(3 * 300, 0.1f);
    EXPECT_EQ(lightsOn, 3);
    EXPECT_EQ(lightsOff, 3);
}

TEST_F(WorldClockTest, DayCountsAsWholeWhenTheNightIsSkipped) {
    float days = 0;
    // Adds up the parts of a day that the clock reports. Skipped time has to be reported as well,
    // or the sum would fall short of 1.
    WorldManager::TimePassed.Add(nullptr, [&](float passed) { days += passed; });
    clock->StarDay();
    // 60 of 300 seconds are 0.2 of a day. The jump to 21 and the one to the next morning have to
    // supply the rest.
    Play(60, 0.1f);
    clock->SetHour(21);
    Play(20, 0.1f);
    clock->StartNextDay();
    EXPECT_NEAR(days, 1, 0.001f);
    // Loading sets the time without reporting any as passed, so the sum stays at 1.
    clock->LoadMembers(clock->SaveMembers());
    EXPECT_NEAR(days, 1, 0.001f);
}

TEST_F(WorldClockTest, TimePassesEquallyFastAtEveryFrameRate) {
    // The duration is in minutes: 24 of them are 1440 seconds, so 360 seconds take the clock from
    // noon to 0.75, a quarter of a day later.
    clock->SetDayDuration(24);
    clock->StarDay();
    for (const float rate : {15.0f, 60.0f, 240.0f}) {
        clock->SetHour(12);
        Play(360, 1 / rate);
        EXPECT_NEAR(clock->GetNormalizedTime(), 0.75f, 0.0003f) << rate;
    }
}

TEST_F(WorldClockTest, SleepEndsOnTheExactMinuteAtEveryFrameRate) {
    clock->StarDay();
    for (const float rate : {15, 60, 240}) {
        clock->PassTime(9);
        // Passes seven hours within seven seconds, from 9:00 to 16:00. Steps of 1/15 or 1/240 of a
        // second must not make it stop a minute early or late.
        clock->PassTime(7 / 24.0f, 7);
        Play(7, 1 / rate);
        EXPECT_EQ(clock->GetGameTime().GetTimeToString(true, true, false), "16:00") << rate;
        Play(0.1f);
    }
}

TEST_F(WorldClockTest, StandsStillDuringAnAdvertisement) {
    clock->StarDay();
    clock->SetTimeProgressionEnabled(false);
    // At the normal pace 20 seconds would be 1 hour and 36 minutes, so a running clock would not
    // show 0 minutes.
    Play(20, 0.1f);
    EXPECT_EQ(clock->GetGameTime().Minutes, 0);
}

TEST_F(WorldClockTest, ShowsEveryHourItIsSetTo) {
    clock->SetDayDuration(0);  // 0 would stop time for good
    auto& onTheWall = Engine::Scenes::Add("wall clock").Add<WallClock>();
    onTheWall.hourHand = Engine::Scenes::Add("hour hand");
    onTheWall.minuteHand = Engine::Scenes::Add("minute hand");
    for (int hour = 0; hour < 24; ++hour) {
        clock->PassTime(hour);
        Frames(1);
        // The hour hand turns 30 degrees an hour, so 15:00 is at 90. The remainder maps the
        // difference to between -180 and 180, so that 359.99 counts as close to 0.
        EXPECT_NEAR(std::remainder(onTheWall.hourHand->Euler().z - static_cast<float>(hour % 12) * 30, 360), 0, 0.01f);
        EXPECT_EQ(clock->M_Time().Hour, hour);
        EXPECT_EQ(clock->M_Time().Minute, 0);
    }
    clock->StarDay();
    clock->PassTime(9);
    // 12.5 seconds are one hour only if the duration of 0 was ignored and the 300 seconds still
    // hold.
    Play(12.5f, 0.1f);  // a day is still five minutes
    EXPECT_EQ(clock->M_Time().Hour, 10);
}

TEST_F(WorldClockTest, OldSavesWithoutTheEveningStillLoad) {
    auto members = clock->SaveMembers();
    // The second member is the number of days. The last one is the evening, which is removed to
    // imitate a shorter save.
    members[1] = 12;
    members.pop_back();
    clock->LoadMembers(members);
    EXPECT_EQ(clock->TotalDays(), 12);
}

TEST(LightingSettingsTest, TheSunStandsHighestAtNoon) {
    const LightingSettings sky;
    // Each call sets the shared lighting and reads it back at once, so the value belongs to the
    // time just given.
    const auto heightAt = [&](float time) {
        sky.UpdateSun(time);
        return Engine::Lighting::Current().toSun.y;
    };
    EXPECT_NEAR(heightAt(0.5f), 1, 0.001f);
    EXPECT_LT(heightAt(0.25f), 0);
    EXPECT_NEAR(heightAt(0.35f), heightAt(0.65f), 0.001f);
    // The moon is highest at midnight and uses the same direction as the sun.
    sky.UpdateMoon(0);
    EXPECT_NEAR(Engine::Lighting::Current().toSun.y, 1, 0.001f);
}

TEST(LightingSettingsTest, StormyDaysUseTheirOwnSunColour) {
    LightingSettings sky;
    const auto sun = [&](float storm) {
        sky.UpdateSun(0.5f, storm);
        return Engine::Lighting::Current().sun.r;
    };
    EXPECT_EQ(sun(1), sun(0)) << "none were chosen";
    // One key gives the same grey at all times of day. Half a storm must then lie between the
    // clear and the stormy colour.
    sky.SunLight.StormyColor.keys = {{0, {0.5f, 0.5f, 0.5f}}};
    EXPECT_LT(sun(1), sun(0.5f));
    EXPECT_LT(sun(0.5f), sun(0));
    int cloudy = 0;
    // Counts the days with a full storm at noon: two out of six.
    for (int day = 0; day < 6; ++day) cloudy += DayNightSky::StormOn(day, 0.5f) == 1;
    EXPECT_EQ(cloudy, 2);
    EXPECT_EQ(DayNightSky::StormOn(2, 0) + DayNightSky::StormOn(2, 0.99f), 0) << "one day leads into the next";
}

TEST(GameTimeTest, TimeTextContainsOnlyTheChosenParts) {
    const GameTime time(5, 3, 9);
    EXPECT_EQ(time.GetTimeToString(true, true, true), "05:03:09");
    // Parts that are left out take their separators with them, so hours and seconds stand together
    // as "0509".
    EXPECT_EQ(time.GetTimeToString(true, false, true), "0509");
    // Hours of 0 are omitted, and each part is followed by a space, including the last.
    EXPECT_EQ(GameTime(0, 3, 9).GetTimeToStringWithSuffixes(true, true, true), "3m 9s ");
    Engine::Localisation::Select("ar");
    EXPECT_EQ(GameTime(2, 3, 0).GetTimeToStringWithSuffixes(true, true, true), "2 س 3 د ");
    Engine::Localisation::Select("en");
    // The first number is real seconds and the second the real time that one game second takes:
    // 100 / 0.01 is 10000 seconds, or 02:46:40.
    EXPECT_EQ(GameTime(100.0f, 0.01f).GetTimeToString(true, true, true), "02:46:40");
    constexpr float HourADay = 60.0f / 1440;
    // 300 / (60 / 1440) is 7200 seconds, exactly two hours. The division can come out slightly
    // below that in floating point, so it must not simply be cut off.
    EXPECT_EQ(GameTime(300.0f, HourADay).GetTimeToString(true, true, true), "02:00:00") << "not 01:59:60";
}

}  // namespace
}  // namespace Trekmont::WorldManagement
