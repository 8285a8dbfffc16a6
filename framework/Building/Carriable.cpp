#include "framework/Building/Carriable.h"

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::BuildingSystem {

void Carriable::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    auto* arms = character.GetModule<IObjectCarryController>();
    if (arms && arms->TryCarryObject(m_Definition)) Owner().Destroy();
}

}  // namespace Trekmont::BuildingSystem
