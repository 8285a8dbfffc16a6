#pragma once

#include <optional>
#include <string>

#include "engine/render/Light.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/World/DayStatus.h"
#include "framework/World/GlobalReflectionsSettings.h"
#include "framework/World/WorldEvents.h"
#include "framework/World/WorldManagerBase.h"

namespace Trekmont::WorldManagement {

/// The clock of the shop. It waits at the opening hour until the player opens the doors, and stops at closing time
/// until the next day is started.
class WorldManager : public WorldManagerBase, public WorldEvents, public ISaveableComponent {
public:
    inline static Engine::Ref<WorldManager> Instance;

    /// From here on it gets dark; the shop's lights go on halfway through `duration` seconds.
    int nightStartHour = 18;
    float duration = 30;
    GlobalReflectionsSettings m_Reflections;

    DayStatus CurrentDayStatus() const { return dayStatus; }
    /// The doors open.
    void StarDay() { dayStatus = DayStatus::DayStarted; }
    void StartNextDay();

    /// Of the week, from 0.
    static int GetDaysID() { return Instance->totalDays % 7; }
    /// In the player's language; empty without a clock.
    static std::string GetDaysName();
    static std::string GetDayName() { return GetDaysName(); }
    float GetOclock() const { return static_cast<float>(m_Time.Hour); }

    float GetNormalizedTime() const override { return m_NormalizedTime; }
    TimeOfDay GetTimeOfDay() const override { return m_TimeOfDay; }
    GameTime GetGameTime() const override { return {m_Time.Hour, m_Time.Minute, m_Time.Second}; }
    float GetDayDurationInMinutes() const override { return m_Time.DayDurationInMinutes; }
    float GetTimeIncrementPerSecond() const override { return m_TimeIncrementPerSecond; }
    void PassTime(float timeToPass, float duration) override;
    void PassTime(int newHour);
    /// From here on it goes at its usual pace.
    void StopPassingTime();

    /// Real minutes for 24 hours.
    void SetDayDuration(float minutes);
    void UpdateDayDuration();
    /// For developers; opens the doors, too.
    void SetHour(int hour);

    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override { StartSequence(UpdateReflections()); }
    void OnFrame() override;

private:
    void WriteClock();
    /// As a share of the day.
    float PassedIn(float seconds) const;
    void StepClock(float passed);
    void StepEvening(float seconds);
    void ResetDayLighting();
    void EndEvening();
    TimeOfDay TimeOfDayByHours() const;
    Engine::Sequence UpdateReflections();
    Engine::Sequence PassTimeSequence(float timeToPass, float seconds);
    void EndFastForward();

    double Days() const { return totalDays + static_cast<double>(m_NormalizedTime); }

    /// Hours that pass in a few seconds, and not a frame's worth more or less.
    struct FastForward {
        double begin;
        float seconds;
        double from;
        float days;
        bool progressed;  // whether time went on at all before
    };
    std::optional<FastForward> fastForward;
    Engine::SequenceHandle fastForwarding;
    DayStatus dayStatus = DayStatus::WaitingForDayStart;
    TimeOfDay m_TimeOfDay = TimeOfDay::Day;
    float m_NormalizedTime = 0;
    float residue = 0;  // what it can't hold of a short frame; carried over, or fast screens would have longer days
    float m_TimeIncrementPerSecond = 0;
    Engine::Lighting daylight;  // as the scene was lit when it began
    float timeElapsed = 0;      // since it began to get dark
    bool officeLightEventActive = false;
    bool gameLoaded = false;
};

}  // namespace Trekmont::WorldManagement
