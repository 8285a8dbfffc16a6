#pragma once

#include "engine/scene/Component.h"
#include "framework/World/GameTime.h"
#include "framework/World/IWorldClock.h"
#include "framework/World/TimeOfDay.h"
#include "framework/World/TimeSettings.h"

namespace Trekmont::WorldManagement {

/// What every clock of a world answers. This one stands still.
class WorldManagerBase : public Engine::Component, public IWorldClock {
public:
    virtual const TimeSettings& M_Time() const { return m_Time; }
    virtual void SetM_Time(const TimeSettings& value) { m_Time = value; }
    virtual bool TimeProgressionEnabled() const { return m_Time.ProgressTime; }
    void SetTimeProgressionEnabled(bool value) override { m_Time.ProgressTime = value; }
    /// Since the game began.
    int TotalDays() const { return totalDays; }
    void SetTotalDays(int value) { totalDays = value; }

    /// The share of 24 hours that has passed.
    virtual float GetNormalizedTime() const { return 0; }
    virtual TimeOfDay GetTimeOfDay() const { return TimeOfDay::Day; }
    virtual GameTime GetGameTime() const { return {}; }
    virtual float GetTemperature() const { return 0; }
    virtual float GetDayDurationInMinutes() const { return 0; }
    virtual float GetTimeIncrementPerSecond() const { return 0; }
    /// Lets a share of the day pass in so many seconds.
    virtual void PassTime(float /*timeToPass*/, float /*duration*/) {}

protected:
    TimeSettings m_Time;
    int totalDays = 0;
};

}  // namespace Trekmont::WorldManagement
