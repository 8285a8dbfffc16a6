#include "content/camp/HeldItems.h"

#include <string>
#include <utility>

#include "content/camp/Items.h"
#include "content/camp/PlayerInventory.h"
#include "content/camp/SlotParts.h"
#include "content/camp/held/Held.h"
#include "content/screens/ActionKeyMaker.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Sleeping/CharacterSleepHandler.h"
#include "framework/UISystem/Gameplay/Items/BeltUI.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/Wieldables/PlayerWieldablesInput.h"
#include "framework/Wieldables/WieldableDropHandler.h"
#include "framework/Wieldables/WieldableInventorySelectionHandler.h"
#include "framework/Wieldables/WieldablesController.h"
#include "mobile/AimingKey.h"
#include "mobile/WieldableKeys.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {

using Engine::KeyCode;
using Engine::SceneObject;
using Engine::Ui;
using namespace Trekmont::WieldableSystem;

void AddHeldItems(SceneObject& player) {
    player.Add<WieldablesController>().m_Hands = player.FindDeep("eyes")->AddChild("hands");
    auto& selection = player.Add<WieldableInventorySelectionHandler>();
    selection.m_HolsterContainer = "Belt";
    for (const auto& [item, held] : {
             std::pair{"Axe", &Held::Axe},
             {"Hammer", &Held::Hammer},
             {"Knife", &Held::Knife},
             {"Torch", &Held::Torch},
             {"Compass", &Held::Compass},
             {"Spear", &Held::Spear},
             {"Bow", &Held::Bow},
             {"Air rifle", &Held::AirRifle},
             {"Cork gun", &Held::CorkGun},
         }) {
        selection.m_InventoryBasedWieldables.push_back({Items::IdOf(item), *held});
    }
    // In the morning he takes up what he put away.
    player.Get<Trekmont::CharacterSleepHandler>()->m_OnSleepEnd.Add(&selection,
                                                                    &WieldableInventorySelectionHandler::Refresh);
    player.Add<WieldableDropHandler>();
    player.Add<Trekmont::InputSystem::PlayerWieldablesInput>();
}

namespace {

void AddBelt(SceneObject& page) {
    auto& row = Ui::Row(page, "belt", 8);
    row.Get<Engine::Rect>()->At({0.5f, 1}, {0, -20}).Sized(0, 64);
    row.Get<Engine::Stack>()->fits = true;
    row.Add<Trekmont::UISystem::ReservedScreenArea>();
    auto& belt = row.Add<Trekmont::UISystem::BeltUI>();
    belt.m_ContainerName = "Belt";
    auto& numbers = row.Add<PartsForDevice>().forKeys;
    for (int i = 0; i < BeltSize; ++i) {
        const std::string number = std::to_string(i + 1);
        auto& slot = Ui::AddButton(row, "belt " + number, Engine::ControlStyle::Slot, "", "item-axe");
        slot.key = static_cast<KeyCode>(static_cast<int>(KeyCode::Alpha1) + i);
        auto& object = slot.Owner();
        object.Get<Engine::Rect>()->Sized(64, 64);
        object.Find("icon")->Get<Engine::Rect>()->Sized(44, 44);
        auto& hint = Ui::AddLabel(object, "key", number, 14, "textOnDarkMuted");
        hint.Owner().Add<Engine::StackItem>().ignored = true;
        hint.Owner().Get<Engine::Rect>()->At({0, 1}, {7, -3}).Sized(20, 15);
        numbers.emplace_back(hint.Owner());
        belt.m_Slots.emplace_back(slot);
        belt.m_DurabilityBars.push_back(AddWearBar(object));
        belt.m_DurabilityBars.back().m_Background->Add<Engine::StackItem>().ignored = true;
    }
}

}  // namespace

void AddHeldKeys(SceneObject& page) {
    AddBelt(page);
    auto& corner = *page.FindDeep("actions");
    ActionKeyMaker make(corner);
    auto& keys = corner.Add<WieldableKeys>();
    constexpr int AfterAllElse = 20;
    keys.use = make.Add({"Use", "hand", AfterAllElse}, KeyCode::Mouse0);
    keys.use->Owner().Add<AimingKey>();
    keys.aim = make.Add({"Aim", "search", ActionKeys::NeverLeads, {1, 1}}, KeyCode::Mouse1);
    keys.reload = make.Add({"Reload", "rotate", ActionKeys::NeverLeads, {2, 1}}, Inputs::InputKeyType::Reload);
    keys.drop = make.Add({"Drop", "down", ActionKeys::NeverLeads, {3, 1}}, Inputs::InputKeyType::Drop);
}

}  // namespace Velmora
