/*
 * Keeps the raised state in one flag; each call sets it and tells from the old value whether it
 * changed, so derived aimers can act on real changes only.
 */
#include "framework/Wieldables/Melee/MeleeAimerBehaviour.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

void MeleeAimerBehaviour::OnWake() { m_Wieldable = Owner().Get<WieldableSystem::Wieldable>(); }

bool MeleeAimerBehaviour::TryStartAim() { return !std::exchange(m_IsAiming, true); }
bool MeleeAimerBehaviour::TryEndAim() { return std::exchange(m_IsAiming, false); }

}  // namespace Trekmont::WieldableSystem
