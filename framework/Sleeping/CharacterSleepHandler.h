#pragma once

#include <memory>

#include "engine/physics/Layers.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class ISleepModule;
class ISound;

/// Puts the character to bed, lets the hours pass, and wakes it. What it sees and hears meanwhile is up to others.
class CharacterSleepHandler : public CharacterBehaviour, public ISleepHandler, public ISaveableComponent {
public:
    float m_GoToSleepDuration = 2;  // seconds, as all below
    float m_SleepDelay = 1.5f;
    float m_SleepDuration = 0;
    float m_WakeUpDelay = 1.5f;
    float m_WakeUpDuration = 2;
    int m_MorningHour = 7;
    int m_NapHours = 2;  // by day
    bool m_CheckForEnemies = false;
    float m_CheckForEnemiesRadius = 0;
    Engine::LayerMask m_EnemiesLayerMask = Engine::AllLayers;
    std::shared_ptr<ISound> m_CantSleepSound;

    bool SleepActive() const override { return m_SleepActive; }
    Engine::Vec3 LastSleepPosition() const override { return m_LastSleepPosition; }
    Engine::Quat LastSleepRotation() const override { return m_LastSleepRotation; }
    void Sleep(ISleepingPlace& sleepingPlace) override;
    void StopSleeping() override;

    Engine::ValueList SaveMembers() override { return {m_LastSleepPosition, m_LastSleepRotation}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    bool AreEnemiesNear(const ISleepingPlace& place) const;
    /// Until the morning, or for a nap.
    int HoursToSleep() const;
    /// A night ends on the stroke of the hour, no matter when it began.
    float DaysToSleep(int hours) const;
    Engine::Sequence SleepThere();
    void WakeUp(const WorldManagement::GameTime& slept);
    void GetUp();

    Engine::Ref<ISleepModule> m_SleepModule;  // may be none
    Engine::Ref<ISleepingPlace> m_SleepingPlace;
    Engine::SequenceHandle sleep;
    bool m_SleepActive = false;
    Engine::Vec3 m_LastSleepPosition{0};
    Engine::Quat m_LastSleepRotation = Engine::NoRotation;
};

}  // namespace Trekmont
