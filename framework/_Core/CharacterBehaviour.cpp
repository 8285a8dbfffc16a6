/*
 * Ties a behaviour to its character, storing the reference before the set-up hook runs so that the
 * hook can already use modules.
 */
#include "framework/_Core/CharacterBehaviour.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

void CharacterBehaviour::InititalizeBehaviour(ICharacter& character) {
    m_Character = character;
    initialized = true;
    OnInitialized();
}

ICharacter* CharacterBehaviour::Character() const {
    if (!m_Character) m_Character = Owner().GetInParents<ICharacter>();
    return m_Character.Get();
}

}  // namespace Trekmont
