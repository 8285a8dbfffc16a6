/*
 * Finds the weapon on its own object; a swing with its own OnWake has to call this one before
 * using m_Wieldable.
 */
#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

void MeleeSwingBehaviour::OnWake() { m_Wieldable = Owner().Get<Wieldable>(); }

void MeleeSwingBehaviour::ConsumeItemDurability(float amount) const { m_Wieldable->TakeDurability(amount); }

}  // namespace Trekmont::WieldableSystem
