#include "framework/Building/Placeables/SleepingBag.h"

#include "engine/scene/SceneObject.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

Engine::Vec3 SleepingBag::SleepPosition() const { return Owner().PointToWorld(m_SleepPositionOffset); }

Engine::Quat SleepingBag::SleepRotation() const {
    return Engine::LookRotation(Owner().Up(), Owner().Right()) * Engine::FromEuler(m_SleepRotationOffset);
}

void SleepingBag::OnInteract(ICharacter& character) {
    auto* sleep = character.GetModule<ISleepHandler>();
    if (!sleep) return;
    Interactable::OnInteract(character);
    sleep->Sleep(*this);
}

}  // namespace Trekmont
