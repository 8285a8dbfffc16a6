/*
 * Runs the world clock: a share of the day in m_NormalizedTime, a count of days, and the readable
 * time in m_Time, which WriteClock derives from the share. OnFrame steps the evening and then the
 * clock, provided ProgressTime is set and the game is loaded; the clock also needs dayStatus to be
 * DayStarted. PassTime with a duration replaces the normal rate by a fast forward. Listeners learn
 * of changes through static events.
 */
#include "framework/World/WorldManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/render/ReflectionProbe.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/_Core/IPlayerProfile.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Trekmont::WorldManagement {
namespace {

constexpr const char* SavedStatus = "Trekmont.WorldManagement.DayStatus";
constexpr int SecondsADay = 24 * 3600;

float ShareOfDay(int hour) { return static_cast<float>(hour) / 24; }

}  // namespace

void WorldManager::OnWake() {
    Instance = this;
    m_NormalizedTime = ShareOfDay(m_Time.dayStartHour);
    UpdateDayDuration();
    WriteClock();
    m_TimeOfDay = m_NormalizedTime >= 0.75f || m_NormalizedTime < 0.25f ? TimeOfDay::Night : TimeOfDay::Day;
    // Taken before ResetDayLighting, which writes this sun and background back.
    daylight = Engine::Lighting::Current();
    ResetDayLighting();
    const auto* level = LevelManager::Instance();
    // During a level load the clock waits until onGameLoaded or LoadMembers sets this.
    gameLoaded = !level || !level->IsLoading();
}

void WorldManager::OnEnable() {
    WhileEnabled(LevelManager::onGameLoaded, [this] { gameLoaded = true; });
}

void WorldManager::OnFrame() {
    if (!m_Time.ProgressTime || !gameLoaded) return;
    StepEvening(Engine::Time::Delta());
    StepClock(PassedIn(Engine::Time::Delta()));
}

// Counts real seconds from nightStartHour on and raises the light event once, at half of duration;
// EndEvening arms it again. Unlike StepClock it does not stop at DayEnd.
void WorldManager::StepEvening(float seconds) {
    if (m_Time.Hour < nightStartHour) return;
    timeElapsed += seconds;
    if (officeLightEventActive || timeElapsed < duration * 0.5f) return;
    officeLightEventActive = true;
    OfficeLightActiveEvent();
}

float WorldManager::PassedIn(float seconds) const {
    if (!fastForward) return m_TimeIncrementPerSecond * seconds;
    // Aims at a point in time instead of adding steps, so rounding does not build up: from 2.5
    // over 0.5 days, half way through the target is 2.75. The cap at 1 prevents overshooting.
    const double way = std::min((Engine::Time::Precise() - fastForward->begin) / fastForward->seconds, 1.0);
    return static_cast<float>(fastForward->from + fastForward->days * way - Days());
}

void WorldManager::StepClock(float passed) {
    if (dayStatus != DayStatus::DayStarted) return;
    passed += residue;
    const float time = m_NormalizedTime + passed;
    // Carries what the float sum rounded away into the next step, or the clock would drift when
    // steps are tiny.
    residue = passed - (time - m_NormalizedTime);
    totalDays += Engine::ToInt(time);
    m_NormalizedTime = std::clamp(time - std::floor(time), 0.0f, 1.0f);
    const auto now = TimeOfDayByHours();
    const bool turned = std::exchange(m_TimeOfDay, now) != now;
    if (turned && m_Time.runsAtNight) {
        if (now == TimeOfDay::Day) EndEvening();
        (now == TimeOfDay::Night ? ShopIsClosing : ShopOpens)();
    }
    // Goes by the hour that players have already read on the clock.
    if (m_Time.Hour >= m_Time.dayEndHour && !m_Time.runsAtNight) {
        // Set before the event, so a listener that calls StartNextDay is not overruled; it also
        // keeps OnDayEnd from repeating.
        dayStatus = DayStatus::DayEnd;
        OnDayEnd();
    }
    WriteClock();
    TimePassed(passed);
}

TimeOfDay WorldManager::TimeOfDayByHours() const {
    const bool dark = m_NormalizedTime < 0.25f || m_NormalizedTime >= ShareOfDay(m_Time.dayEndHour);
    return dark ? TimeOfDay::Night : TimeOfDay::Day;
}

void WorldManager::WriteClock() {
    // A hundredth of a second makes up for what the 32-bit share lacks of a whole hour.
    const int seconds = Engine::ToInt(m_NormalizedTime * static_cast<double>(SecondsADay) + 0.01);
    m_Time.Hour = seconds / 3600;
    m_Time.Minute = seconds / 60 % 60;
    m_Time.Second = seconds % 60;
    if (const auto& profile = IPlayerProfile::Current) {
        profile->NoteTime(m_Time.Hour, m_Time.Minute, m_Time.DayDurationInMinutes);
    }
}

void WorldManager::StartNextDay() {
    // Worked out before PassTime moves the clock: from 21:00 to 9:00 it is 1 + 0.375 - 0.875 = 0.5
    // days.
    const float night = 1 + ShareOfDay(m_Time.dayStartHour) - m_NormalizedTime;
    PassTime(m_Time.dayStartHour);
    dayStatus = DayStatus::WaitingForDayStart;
    ++totalDays;
    ResetDayLighting();
    TimePassed(night);
    OnNextDayStarted();
}

void WorldManager::ResetDayLighting() {
    auto& light = Engine::Lighting::Current();
    light.sun = daylight.sun;
    light.background = daylight.background;
    EndEvening();
}

void WorldManager::EndEvening() {
    timeElapsed = 0;
    // Raised even if the light never came on, as in OnWake, so listeners must cope with that.
    OfficeLightCloseEvent();
    officeLightEventActive = false;
}

Engine::Sequence WorldManager::UpdateReflections() {
    while (const auto& probe = m_Reflections.ReflectionProbe) {
        probe->intensity = m_Reflections.Intensity;
        if (m_Time.ProgressTime) probe->RenderProbe();
        co_await Engine::Seconds(m_Reflections.UpdateInterval);
    }
}

std::string WorldManager::GetDaysName() {
    if (!Instance) return "";
    const auto name = Engine::Localisation::Text("DaysTable", "Day" + std::to_string(GetDaysID()));
    return Velmora::ReverseHelperZumo::RTL(name);
}

void WorldManager::PassTime(int newHour) {
    m_NormalizedTime = ShareOfDay(newHour);
    WriteClock();
}

void WorldManager::PassTime(float timeToPass, float seconds) {
    // Ends a running one first, or the ProgressTime kept below could be the true that
    // PassTimeSequence set.
    StopPassingTime();
    fastForward = {Engine::Time::Precise(), seconds, Days(), timeToPass, m_Time.ProgressTime};
    fastForwarding = StartSequence(PassTimeSequence(timeToPass, seconds));
}

void WorldManager::StopPassingTime() {
    if (!fastForward) return;
    // Stopped first, since the sequence would otherwise reach EndFastForward with fastForward
    // already empty.
    StopSequence(fastForwarding);
    EndFastForward();
}

Engine::Sequence WorldManager::PassTimeSequence(float timeToPass, float seconds) {
    co_await Engine::NextFrame();
    m_Time.ProgressTime = true;
    m_TimeIncrementPerSecond = timeToPass / seconds;
    co_await Engine::Seconds(seconds);
    EndFastForward();
}

void WorldManager::EndFastForward() {
    m_Time.ProgressTime = fastForward->progressed;
    fastForward.reset();
    UpdateDayDuration();
}

void WorldManager::UpdateDayDuration() { m_TimeIncrementPerSecond = 1 / (m_Time.DayDurationInMinutes * 60); }

void WorldManager::SetDayDuration(float minutes) {
    // Written this way round to turn away NaN as well as 0 and negative values.
    if (!(minutes > 0)) return;
    m_Time.DayDurationInMinutes = minutes;
    UpdateDayDuration();
}

void WorldManager::SetHour(int hour) {
    if (dayStatus == DayStatus::WaitingForDayStart) StarDay();
    const float passed = ShareOfDay(hour) - m_NormalizedTime;
    m_NormalizedTime = ShareOfDay(hour);
    // Going back within the day counts as no time passed.
    if (passed > 0) TimePassed(passed);
}

Engine::ValueList WorldManager::SaveMembers() {
    // LoadMembers reads by position, so the order is part of the saved game.
    return {m_NormalizedTime, totalDays, Engine::EnumValue{SavedStatus, static_cast<int>(dayStatus)}, timeElapsed};
}

void WorldManager::LoadMembers(const Engine::ValueList& members) {
    m_NormalizedTime = members.at(0).As<float>();
    totalDays = members.at(1).As<int>();
    dayStatus = static_cast<DayStatus>(members.at(2).As<Engine::EnumValue>().number);
    // Saves with three members still load and leave timeElapsed as it is.
    if (members.size() > 3) timeElapsed = members[3].As<float>();
    // Must precede StepClock, which could otherwise take the loaded time for a turn of day and
    // night. WriteClock must too, as the closing check reads m_Time.Hour.
    m_TimeOfDay = TimeOfDayByHours();
    WriteClock();
    StepClock(PassedIn(Engine::Time::Delta()));
    gameLoaded = true;
}

}  // namespace Trekmont::WorldManagement
