/*
 * Watches the inventory for spring shoes in the Feet container and switches double jump and fall
 * damage when that changes. During play the change is also told to the player; after a game is
 * loaded it is applied in silence.
 */
#include "content/camp/SpringShoes.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/Movement/ToggleDoubleJumpBehaviour.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/FallDamageHandler.h"
#include "framework/_Core/ICharacter.h"

namespace Velmora {

using Trekmont::InventorySystem::Inventory;
using Trekmont::UISystem::MessageDisplayerUI;

void SpringShoes::OnEnable() {
    WhileEnabled(Owner().Get<Inventory>()->onInventoryChanged, [this](auto&&...) {
        if (Update()) Tell();
    });
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] { Update(); });
}

bool SpringShoes::Update() {
    const auto feet = Owner().Get<Inventory>()->GetContainerWithName("Feet");
    // Without a Feet container the shoes count as not worn.
    const bool wereWorn = std::exchange(areWorn, feet && feet->GetItemCount("Spring shoes") > 0);
    // ToggleDoubleJump isn't told which state is wanted, so a call without a change would take the
    // jump away while the shoes are still on.
    if (areWorn == wereWorn) return false;
    Owner().Get<Trekmont::ToggleDoubleJumpBehaviour>()->ToggleDoubleJump(*Owner().Get<Trekmont::ICharacter>());
    Owner().Get<Trekmont::FallDamageHandler>()->m_EnableDamage = !areWorn;
    return true;
}

void SpringShoes::Tell() const {
    const Engine::Wording on("General1", "Springs on"), off("General1", "Springs off");
    // The opposite message goes first, or a quick change could leave both on display.
    MessageDisplayerUI::Dismiss(areWorn ? off : on);
    MessageDisplayerUI::PushMessageByStringMessage(areWorn ? on : off, false);
}

}  // namespace Velmora
