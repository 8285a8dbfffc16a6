/*
 * Sets up the furniture shop's assistant, the place where bought furniture appears, and the table
 * where it is sold back. All of them are children of one store object and are placed from the
 * shops' front and yaw in the town plan, so they follow if the row of shops moves.
 */
#include "content/town/FurnitureStore.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/people/PersonLook.h"
#include "content/town/SolidNumber.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"
#include "legacy/Game/FurnitureStore/FurnitureStore_SellPoint.h"
#include "legacy/Game/People/FurnitureStoreGirl.h"
#include "store/Game/StuckTeleport/FallenThings.h"

namespace Velmora {

void AddFurnitureStore(Engine::Scene& scene) {
    const float front = TownPlan::Shops.front;
    auto& store = scene.Add("furniture store");
    auto& girl = store.AddChild("assistant");
    AddStandingPerson(girl, LookOf("Furniture"));
    girl.SetPose({-1.2f, 0, front - 0.9f}, Engine::FromEuler({0, TownPlan::Shops.yaw, 0}));
    girl.Add<Hollwick::FurnitureStoreGirl>();
    // The trigger isn't added here: one of the calls above must already have put it on the
    // assistant, so this line has to stay behind them.
    girl.Get<Hollwick::DialogueSystemTrigger>()->conversation = "FurnitureStore";

    auto& handedOut = store.AddChild("hand-out");
    handedOut.SetPose({-3.45f, 0, TownPlan::MainStreet + 4.63f}, Engine::FromEuler({0, TownPlan::Shops.yaw, 0}));
    auto& handing = store.Add<Hollwick::FurnitureStore_ItemSpawnManager>();
    handing.purchasedItemSpawnPoint = handedOut;
    // Fallen things come back to the same spot where bought ones are handed out, so it has to stay
    // free and reachable for both.
    store.Add<Game::FallenThings>().wayBack = handedOut;
    handing.around = {1.5f, 0.05f};  // a bed just fits between the kerb and the shop's plants

    auto& table = AddModel(store, "sell_table/furniture_table", {1.6f, 0, front - 0.75f}, TownPlan::Shops.yaw,
                           Cloth("coral", "cream"));
    MakeSolidAsSeen(table);  // the player can look through between counter and roof
    BlockCarCamera(table);
    MakeUsable(table);
    // The word is a child of the table and its place is relative to it: 0.5 up and 0.37 off the
    // middle.
    AddSolidWord(table, {"FurnitureStore", "We buy furniture"}, {0, 0.5f, 0.37f}, 0.15f, "cream", 1.4f);
    table.Add<Hollwick::FurnitureStore_SellPoint>();
}

}  // namespace Velmora
