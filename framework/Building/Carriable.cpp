/*
 * Moves a building material from the world into the character's arms: the world object is
 * destroyed only once the carry controller has accepted its definition, and it stays, with a
 * message, when it is refused.
 */
#include "framework/Building/Carriable.h"

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::BuildingSystem {

void Carriable::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    auto* arms = character.GetModule<IObjectCarryController>();
    if (!arms) return;
    if (arms->TryCarryObject(m_Definition)) return Owner().Destroy();
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "HandProductsFullMessage"}, true);
}

}  // namespace Trekmont::BuildingSystem
