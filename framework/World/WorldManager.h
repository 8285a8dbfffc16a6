#pragma once

#include <string>

#include "engine/render/Light.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/World/DayStatus.h"
#include "framework/World/GameTime.h"
#include "framework/World/IWorldClock.h"
#include "framework/World/TimeOfDay.h"
#include "framework/World/TimeSettings.h"
#include "framework/World/WorldEvents.h"

namespace Trekmont::WorldManagement {

/// The clock of the shop. It waits at the opening hour until the player opens the doors, and stops at closing time
/// until the next day is started.
class WorldManager : public Engine::Component, public IWorldClock, public WorldEvents, public ISaveableComponent {
public:
    inline static Engine::Ref<WorldManager> Instance;

    /// From here on it gets dark; the shop's lights go on halfway through `duration` seconds.
    int nightStartHour = 18;
    float duration = 30;

    DayStatus CurrentDayStatus() const { return dayStatus; }
    /// The doors open.
    void StarDay() { dayStatus = DayStatus::DayStarted; }
    void StartNextDay();

    const TimeSettings& M_Time() const { return m_Time; }
    void SetM_Time(const TimeSettings& value) { m_Time = value; }
    bool TimeProgressionEnabled() const { return m_Time.ProgressTime; }
    void SetTimeProgressionEnabled(bool value) override { m_Time.ProgressTime = value; }

    /// Since the game began.
    int TotalDays() const { return totalDays; }
    void SetTotalDays(int value) { totalDays = value; }
    /// Of the week, from 0.
    static int GetDaysID() { return Instance->totalDays % 7; }
    /// In the player's language; empty without a clock.
    static std::string GetDaysName();
    float GetOclock() const { return static_cast<float>(m_Time.Hour); }

    /// The share of 24 hours that has passed.
    float GetNormalizedTime() const { return m_NormalizedTime; }
    GameTime GetGameTime() const { return {m_Time.Hour, m_Time.Minute, m_Time.Second}; }
    float GetDayDurationInMinutes() const { return m_Time.DayDurationInMinutes; }
    float GetTimeIncrementPerSecond() const { return m_TimeIncrementPerSecond; }
    /// Lets a share of the day pass in so many seconds.
    void PassTime(float timeToPass, float duration);
    void PassTime(int newHour);

    /// Real minutes for 24 hours.
    void SetDayDuration(float minutes);
    void UpdateDayDuration();
    /// For developers; opens the doors, too.
    void SetHour(int hour);

    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override;
    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void WriteClock();
    void StepClock(float seconds);
    void StepEvening(float seconds);
    void ResetDayLighting();
    TimeOfDay TimeOfDayByHours() const;
    Engine::Sequence PassTimeSequence(float timeToPass, float seconds);

    TimeSettings m_Time;
    int totalDays = 0;
    DayStatus dayStatus = DayStatus::WaitingForDayStart;
    TimeOfDay m_TimeOfDay = TimeOfDay::Day;
    float m_NormalizedTime = 0;
    float m_TimeIncrementPerSecond = 0;
    Engine::Lighting daylight;  // as the scene was lit when it began
    float timeElapsed = 0;      // since it began to get dark
    bool officeLightEventActive = false;
    bool gameLoaded = false;
};

}  // namespace Trekmont::WorldManagement
