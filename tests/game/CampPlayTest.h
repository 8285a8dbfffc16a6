/*
 * Puts a player into the loaded camp and gives tests short ways to ask what he carries, holds,
 * reads and sees lying about. The camp is loaded and runs for a second before a test begins. The
 * helpers look up the player and the scene's objects on each call, so they also work after another
 * load.
 */
#pragma once

#include <algorithm>
#include <memory>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/Player.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {

/// A player in the camp.
class CampPlayTest : public GamePlayTest {
protected:
    using Items = Trekmont::InventorySystem::ItemContainerFlags;

    CampPlayTest() : GamePlayTest(true) {}
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Camp");
        Play(1);
    }
    static Trekmont::Player& Me() { return *Trekmont::Player::LocalPlayer(); }
    // The name must be in the database, as the entry is used without a check.
    static auto MakeItem(const std::string& name, int count = 1) {
        return std::make_shared<Trekmont::InventorySystem::Item>(*Trekmont::ItemDatabase::GetItemByName(name), count);
    }
    /// How many of an item the player has with him.
    static int Count(const std::string& item, Items where = Items::Everything) {
        return Me().Inventory()->GetItemCount(item, where);
    }
    /// The item in the player's hands; empty for none.
    static std::string Held() {
        const auto* held = Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
        // A tool that isn't visible, for instance while still put away, counts as empty hands.
        return held && held->IsVisible() && held->AttachedItem() ? held->AttachedItem()->Name() : "";
    }
    /// Whether this is among the short messages that can be read now.
    static bool IsTold(const Engine::Wording& message) {
        // Messages are displayed in italics, so the tags belong to the text that is compared.
        const std::string wanted = "<i>" + message.Read() + "</i>";
        return std::ranges::any_of(Engine::Scenes::FindFirst<Trekmont::UISystem::MessageDisplayerUI>()
                                       ->Owner()
                                       .GetAllInChildren<Engine::Label>(),
                                   [&](const auto* label) { return label->Text() == wanted; });
    }
    static std::ptrdiff_t CountLying(const std::string& item) {
        // Counts pickups, not pieces: a stack of 5 lying together is 1.
        return std::ranges::count_if(Engine::Scenes::FindAll<Trekmont::ItemPickup>(), [&](const auto* pickup) {
            return pickup->Item() && pickup->Item()->Name() == item;
        });
    }
};

}  // namespace Velmora
