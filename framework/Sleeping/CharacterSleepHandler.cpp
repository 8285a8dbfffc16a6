/*
 * Runs a character's sleep as one sequence: lie down, let the world's time pass, wake, get up.
 * Sleep starts it unless one is running or enemies are near, and StopSleeping cuts it short. Both
 * ways out go through GetUp, which releases the pause lock, and a sleep that had begun is closed
 * by WakeUp first.
 */
#include "framework/Sleeping/CharacterSleepHandler.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Analytics.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Sleeping/ISleepModule.h"
#include "framework/Sleeping/ISleepingPlace.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/Hitbox.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

using WorldManagement::GameTime;
using WorldManagement::WorldManager;

void CharacterSleepHandler::Sleep(ISleepingPlace& sleepingPlace) {
    if (sleep.IsRunning()) return;
    if (m_CheckForEnemies && AreEnemiesNear(sleepingPlace)) {
        constexpr int EnemiesNearby = 4;
        UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(EnemiesNearby, false);
        if (auto* audio = Character()->AudioPlayer(); audio && m_CantSleepSound) audio->PlaySound(m_CantSleepSound);
        return;
    }
    m_SleepModule = GetModule<ISleepModule>();
    // Kept in members because the sequence needs the place and the module after this call has
    // returned.
    m_SleepingPlace = sleepingPlace;
    sleep = StartSequence(SleepThere());
}

bool CharacterSleepHandler::AreEnemiesNear(const ISleepingPlace& place) const {
    const auto near =
        Engine::Physics::OverlapSphere(place.Object().Position(), m_CheckForEnemiesRadius, m_EnemiesLayerMask);
    return std::ranges::any_of(near, [this](const auto* collider) {
        // The character's own colliders may lie within the sphere and must not count; others count
        // only with a Hitbox on their object.
        return !Character()->HasCollider(collider) && collider->Owner().template Get<Hitbox>();
    });
}

int CharacterSleepHandler::HoursToSleep() const {
    constexpr int LongestNight = 14;
    if (!WorldManager::Instance) return 0;
    // Adding 24 keeps the remainder from going negative: at 22 with morning at 7, (7 - 22 + 24) %
    // 24 gives 9.
    const int untilMorning = (m_MorningHour - WorldManager::Instance->GetGameTime().Hours + 24) % 24;
    // At 10 it is 21 hours until 7, more than 14, so a nap is taken. Exactly at the morning hour
    // the result is 0, which means a nap too.
    return untilMorning > 0 && untilMorning <= LongestNight ? untilMorning : m_NapHours;
}

float CharacterSleepHandler::DaysToSleep(int hours) const {
    const float now = WorldManager::Instance->GetNormalizedTime() * 24, end = now + static_cast<float>(hours);
    // Begun at 22.25 for 9 hours, the end is 31.25, which falls in hour 7. It is cut to 31, so
    // 8.75 hours pass, about 0.365 of a day.
    const bool isMorning = Engine::ToInt(end) % 24 == m_MorningHour;
    return ((isMorning ? std::floor(end) : end) - now) / 24;
}

Engine::Sequence CharacterSleepHandler::SleepThere() {
    m_OnSleepStart();
    if (auto* pause = GetModule<IPauseHandler>()) pause->RegisterLocker(this, {});
    if (auto* held = GetModule<IWieldablesController>()) held->TryEquipWieldable(nullptr, 1.5f);
    if (m_SleepModule) m_SleepModule->DoSleepEffects(*m_SleepingPlace, m_GoToSleepDuration);
    co_await Engine::Seconds(m_GoToSleepDuration + m_SleepDelay);

    // Chosen only after lying down, so the clock is read just before time is made to pass.
    const int hours = HoursToSleep();
    const GameTime timeToSleep(hours, 0, 0);
    // Hours above 0 also prove that there is a world manager, which DaysToSleep relies on.
    if (hours > 0 && m_SleepDuration > 0) {
        WorldManager::Instance->PassTime(DaysToSleep(hours), m_SleepDuration);
    }
    m_SleepActive = true;
    onSleepStart(timeToSleep);
    co_await Engine::Seconds(m_SleepDuration);
    // A sleep stopped before this point leaves the last position as it was.
    m_LastSleepPosition = Character()->Object().Position();
    WakeUp(timeToSleep);

    co_await Engine::Seconds(m_WakeUpDelay);
    if (m_SleepModule) m_SleepModule->DoWakeUpEffects(m_WakeUpDuration);
    co_await Engine::Seconds(m_WakeUpDuration);
    GetUp();
    Engine::Analytics::Send("PlayerSleep");
}

void CharacterSleepHandler::WakeUp(const GameTime& slept) {
    m_SleepActive = false;
    onSleepEnd(slept);
}

void CharacterSleepHandler::GetUp() {
    if (auto* pause = GetModule<IPauseHandler>()) pause->UnregisterLocker(this);
    m_OnSleepEnd();
}

void CharacterSleepHandler::StopSleeping() {
    if (!sleep.IsRunning()) return;
    // The sequence ends first, or it would go on to wake the character a second time.
    StopSequence(sleep);
    if (WorldManager::Instance) WorldManager::Instance->StopPassingTime();
    // Only a sleep that has begun and not yet ended needs waking; zero hours tell the listeners
    // that no rest was earned.
    if (m_SleepActive) WakeUp(GameTime(0, 0, 0));
    if (m_SleepModule) m_SleepModule->DoWakeUpEffects(0);
    GetUp();
}

void CharacterSleepHandler::LoadMembers(const Engine::ValueList& members) {
    // The order has to match SaveMembers.
    m_LastSleepPosition = members.at(0).As<Engine::Vec3>();
    m_LastSleepRotation = members.at(1).As<Engine::Quat>();
}

}  // namespace Trekmont
