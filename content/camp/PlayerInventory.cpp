/*
 * Gives a player the containers for his things and, if he is to use them, the components that work
 * on them. AddUsableInventory calls AddInventory itself, so a player needs one of the two and not
 * both. The containers are only described here, as startup containers of the Inventory.
 */
#include "content/camp/PlayerInventory.h"

#include "content/camp/CoatSleeves.h"
#include "content/camp/Items.h"
#include "content/camp/SpringShoes.h"
#include "engine/audio/AudioClip.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/StandardSound.h"
#include "framework/Inventory/Managers/CraftingManager.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/Inventory/Managers/InventoryInspectManager.h"
#include "framework/Inventory/Managers/ItemDropHandler.h"
#include "framework/Movement/ToggleDoubleJumpBehaviour.h"
#include "framework/Vitals/TemperatureManager.h"

namespace Velmora {

using Engine::SceneObject;
using Trekmont::InventorySystem::ItemContainerFlags;

void AddInventory(SceneObject& player) {
    using enum ItemContainerFlags;
    auto& bags = player.Add<Trekmont::InventorySystem::Inventory>();
    bags.m_StartupContainers = {{"Backpack", 30, Storage, 20}, {"Belt", 20, Holster, BeltSize, {}, {}, "Tool"}};
    // Each part of the body gets an Equipment container of its own. Its name appears twice, the
    // second time where the belt has "Tool".
    for (const char* part : {"Head", "Torso", "Legs", "Feet"}) {
        bags.m_StartupContainers.push_back({part, 5, Equipment, 1, {}, {}, part});
    }
}

void AddUsableInventory(SceneObject& player) {
    AddInventory(player);
    player.Add<CoatSleeves>();
    player.Add<Trekmont::ToggleDoubleJumpBehaviour>();
    player.Add<SpringShoes>();
    // Short enough for a player who closes his pack to open the crate in front of him at once.
    player.Add<Trekmont::InventoryInspectManager>().m_ToggleThreshold = 0.05f;
    // Makes a new sound at each call, so crafting and dropping share none and can be adjusted
    // separately.
    const auto sound = [](const char* clip) {
        auto made = std::make_shared<Trekmont::StandardSound>();
        made->m_Clips = Engine::AudioClip::LoadTakes(clip);
        return made;
    };
    player.Add<Trekmont::CraftingManager>().m_CraftSound = sound("package");
    auto& drop = player.Add<Trekmont::InventorySystem::ItemDropHandler>();
    // The child "head" has to be there before this call. Things are dropped from it, 0.3 below and
    // 0.7 in front.
    drop.m_DropTransform = player.Find("head");
    drop.m_SackTemplate = Items::Sack;
    drop.m_ItemDropSettings.PositionOffset = {0, -0.3f, 0.7f};
    drop.m_ItemDropSettings.DropSpeed = 2;
    drop.m_ItemDropSettings.DropAngularFactor = 0.01f;
    drop.m_ItemDropSettings.DropAudio = sound("throw");
    player.Add<Trekmont::TemperatureManager>();
}

}  // namespace Velmora
