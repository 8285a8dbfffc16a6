/*
 * Multiplies three slowdowns, for the weight in the hands, the number of carried objects and
 * hunger, and hands the product to the motion controller. Carrying and equipping events trigger
 * this at once, while hunger is polled from OnFrame. The product is built anew each time, so it
 * replaces the value set before.
 */
#include "framework/Movement/CharacterVelocityHandler.h"

#include <cmath>

#include "engine/core/Math.h"
#include "engine/scene/Time.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWeightHandler.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::MovementSystem {

using Engine::Time;

void CharacterVelocityHandler::OnInitialized() {
    // Both modules are optional; without one, its factor stays at 1.
    auto* carry = GetModule<IObjectCarryController>();
    if (carry) carry->onCarriedCountChanged.Add(this, &CharacterVelocityHandler::Recompute);
    auto* hands = GetModule<IWieldablesController>();
    if (hands) hands->onWieldableEquipped.Add(this, &CharacterVelocityHandler::Recompute);
}

void CharacterVelocityHandler::OnFrame() {
    if (!IsInitialized() || Time::Now() < m_NextTimeCanCheckVitals) return;
    m_NextTimeCanCheckVitals = Time::Now() + m_VitalsCheckDelay;
    Recompute();
}

void CharacterVelocityHandler::Recompute() {
    // Each strength blends from 1, no effect, to the full factor: 0.5 turns a factor of 0.8 into
    // 0.9.
    Module<IMotionController>().SetVelocityMod(std::lerp(1.0f, HeldWeight(), m_WieldableWeightVelocityMod) *
                                               std::lerp(1.0f, Load(), m_CarriablesCountVelocityMod) *
                                               std::lerp(1.0f, Vitals(), m_LowVitalsVelocityMod));
}

float CharacterVelocityHandler::HeldWeight() const {
    constexpr float Immovable = 60;
    const auto* hands = GetModule<IWieldablesController>();
    const auto* held = hands ? dynamic_cast<WieldableSystem::IWeightHandler*>(hands->ActiveWieldable()) : nullptr;
    // A weight of 15 gives 1 - 15 / 60 = 0.75; from 60 on it is 0, which at full strength makes
    // the whole product 0.
    return held ? 1 - Engine::Clamp01(held->TotalWeight() / Immovable) : 1;
}

float CharacterVelocityHandler::Load() const {
    constexpr float ByEach = 0.95f;
    const auto* carry = GetModule<IObjectCarryController>();
    // Three objects give 0.95 * 0.95 * 0.95, about 0.86.
    return carry ? std::pow(ByEach, static_cast<float>(carry->CarriedObjectsCount())) : 1;
}

float CharacterVelocityHandler::Vitals() const {
    constexpr float Starving = 0.9f;
    const auto* hunger = GetModule<IHungerManager>();
    return hunger && hunger->Hunger() <= 0 ? Starving : 1;
}

}  // namespace Trekmont::MovementSystem
