/*
 * Takes play away from the player on death and gives it back on respawn, following the two events
 * of the health manager. Death locks the screen, ends what he was doing, starts the death effects
 * and switches off the character controller. Respawn lifts the lock, ends the effects, refills the
 * vitals and leaves the controller to a sequence. The health manager and the controller are taken
 * for granted, while the other modules are optional and skipped when absent.
 */
#include "framework/Vitals/PlayerDeathHandler.h"

#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/Vitals/IDeathModule.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/ICharacter.h"
#include "framework/_Core/ICustomActionManager.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

void PlayerDeathHandler::OnInitialized() {
    auto& health = Module<IHealthManager>();
    health.onDeath.Add(this, &PlayerDeathHandler::OnDeath);
    health.onRespawn.Add(this, &PlayerDeathHandler::OnRespawn);
}

// Also runs when a character saved dead is loaded, because HealthManager::LoadMembers calls Die.
void PlayerDeathHandler::OnDeath() {
    if (auto* pause = GetModule<IPauseHandler>()) {
        // The lock is held under this object as its key, and OnRespawn must give the same key to
        // lift it.
        pause->RegisterLocker(
            this, {.UnlockCursor = true, .BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true});
    }
    LetGo();
    if (auto* effects = GetModule<IDeathModule>()) effects->DoDeathEffects(*Character());
    // Last: it takes the speed of the fall with it.
    Character()->Object().Get<Engine::CharacterController>()->SetEnabled(false);
}

/// Of all that he was busy with. The hands are emptied first, so that nothing from the belt takes the place of a load.
void PlayerDeathHandler::LetGo() {
    constexpr float Quickly = 1.5f;
    if (auto* pause = GetModule<IPauseHandler>()) pause->LeaveAll();
    if (auto* bags = GetModule<IInventoryInspectManager>()) bags->TryStopInspecting(true);
    if (auto* work = GetModule<ICustomActionManager>()) work->TryCancelAction();
    // Has to come before the hands are emptied: for Equipped, DropItems asks which wieldable is
    // active.
    DropItems();
    // The hands are emptied directly only when there is no belt to do it.
    if (auto* belt = GetModule<IWieldableSelectionHandler>()) belt->EmptyHands(Quickly);
    else if (auto* hands = GetModule<IWieldablesController>()) hands->TryEquipWieldable(nullptr, Quickly);
    if (auto* building = GetModule<IBuildingController>()) building->EndBuilding();
    // Passes the full count, so that the whole load falls and not just a part of it.
    if (auto* arms = GetModule<IObjectCarryController>()) arms->DropCarriedObjects(arms->CarriedObjectsCount());
    if (auto* sleep = GetModule<ISleepHandler>()) sleep->StopSleeping();
}

void PlayerDeathHandler::DropItems() const {
    auto* drop = GetModule<IItemDropHandler>();
    if (!drop || m_ItemDropType == ItemDropType::None) return;
    if (m_ItemDropType == ItemDropType::Equipped) {
        const auto* hands = GetModule<IWieldablesController>();
        const auto* held = hands ? hands->ActiveWieldable() : nullptr;
        auto* item = held ? held->AttachedItem() : nullptr;
        // The wieldable gives only a plain pointer, so the shared owner is fetched from the item
        // itself. This needs an item that a shared_ptr already owns, or it throws.
        if (item) drop->DropItem(item->shared_from_this(), 0);
        return;
    }
    auto* inventory = Character()->Inventory();
    if (!inventory) return;
    for (const auto& container : inventory->Containers()) {
        // Goes through each slot of each container, without a check here for empty ones.
        for (const auto& slot : container->Slots()) drop->DropItem(*slot, 0);
    }
}

void PlayerDeathHandler::OnRespawn() {
    if (auto* pause = GetModule<IPauseHandler>()) pause->UnregisterLocker(this);
    if (auto* effects = GetModule<IDeathModule>()) effects->DoRespawnEffects(*Character());
    RefillVitals();
    StartSequence(StandUp());
}

void PlayerDeathHandler::RefillVitals() {
    // Takes null for a need the character doesn't have. The maximum is read at this moment, so a
    // raised one of 150 is filled to 150.
    const auto refill = [](IVitalManager* need) {
        if (need) need->SetValue(need->MaxValue());
    };
    refill(GetModule<IThirstManager>());
    refill(GetModule<IEnergyManager>());
    refill(GetModule<IHungerManager>());
    // Radiation does harm as it builds up, so it goes to 0 where the needs above go to their
    // maximum.
    if (auto* illness = GetModule<IRadiationManager>()) illness->SetRadiation(0);
}

Engine::Sequence PlayerDeathHandler::StandUp() {
    // The rest waits for the end of the frame, so the other respawn listeners run while the
    // controller is still off.
    co_await Engine::EndOfFrame();
    Character()->Object().Get<Engine::CharacterController>()->SetEnabled(true);
    // Follows the switching on, so that motion is reset on a controller that works again.
    if (auto* motion = GetModule<IMotionController>()) motion->ResetController();
}

}  // namespace Trekmont
