#include "framework/Vitals/PlayerDeathHandler.h"

#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IDeathModule.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/ICharacter.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

void PlayerDeathHandler::OnInitialized() {
    auto& health = *GetModule<IHealthManager>();
    health.onDeath.Add(this, &PlayerDeathHandler::OnDeath);
    health.onRespawn.Add(this, &PlayerDeathHandler::OnRespawn);
}

void PlayerDeathHandler::OnDeath() {
    if (auto* bags = GetModule<IInventoryInspectManager>()) bags->TryStopInspecting(true);
    if (auto* pause = GetModule<IPauseHandler>()) {
        pause->RegisterLocker(
            this, {.UnlockCursor = true, .BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true});
    }
    if (auto* hands = GetModule<IWieldablesController>()) hands->TryEquipWieldable(nullptr, 1.5f);
    Owner().Get<Engine::CharacterController>()->SetEnabled(false);
    if (auto* effects = GetModule<IDeathModule>()) effects->DoDeathEffects(*Character());
}

void PlayerDeathHandler::OnRespawn() {
    if (auto* pause = GetModule<IPauseHandler>()) pause->UnregisterLocker(this);
    if (auto* effects = GetModule<IDeathModule>()) effects->DoRespawnEffects(*Character());
    RefillVitals();
    StartSequence(StandUp());
}

void PlayerDeathHandler::RefillVitals() {
    const auto refill = [](IVitalManager* need) {
        if (need) need->SetValue(need->MaxValue());
    };
    refill(GetModule<IThirstManager>());
    refill(GetModule<IEnergyManager>());
    refill(GetModule<IHungerManager>());
    if (auto* illness = GetModule<IRadiationManager>()) illness->SetValue(0);
}

Engine::Sequence PlayerDeathHandler::StandUp() {
    co_await Engine::EndOfFrame();
    Owner().Get<Engine::CharacterController>()->SetEnabled(true);
    if (auto* motion = GetModule<IMotionController>()) motion->ResetController();
}

}  // namespace Trekmont
