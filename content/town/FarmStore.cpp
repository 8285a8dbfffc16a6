/*
 * Sets up the farm stall: a usable street object that opens the store's screen, with a farmer in
 * it and a spot in front where bought things appear.
 */
#include "content/town/FarmStore.h"

#include "content/people/PersonLook.h"
#include "content/town/DeviceScreen.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Scenes.h"
#include "framework/Interaction/Interactable.h"
#include "legacy/Game/FurnitureStore/FarmStoreUI.h"
#include "legacy/Game/FurnitureStore/FarmStore_ItemSpawnManager.h"

namespace Velmora {

void AddFarmStore(Engine::Scene& scene) {
    const auto& lot = TownPlan::FarmMarket;
    auto& stall = AddStreetThing(scene, "farm stall", lot.At(lot.Middle(), 3.6f), lot.yaw, "farm/stall", nullptr);
    auto& use = stall.Add<Trekmont::Interactable>();
    use.SetInteractionText({"FurnitureStore", "Farm store"});
    // The screen is looked up when somebody uses the stall, so it needn't exist yet while the
    // scene is built, but must by then.
    use.m_OnInteractCallback.Add(&use, [](Trekmont::ICharacter&) { Hollwick::FarmStoreUI::Instance->Open(); });
    auto& farmer = stall.AddChild("farmer");
    AddPerson(farmer, LookOf("Farmer"));
    farmer.SetLocalPosition({0.3f, 0, -0.4f});
    farmer.Get<Engine::Animator>()->states = StaffMovements();

    auto& handedOut = stall.AddChild("hand-out");
    // Local to the stall, so the spot turns with the lot's yaw.
    handedOut.SetLocalPosition({0, 0, 2.9f});
    auto& handing = stall.Add<Hollwick::FarmStore_ItemSpawnManager>();
    handing.purchasedItemSpawnPoint = handedOut;
}

}  // namespace Velmora
