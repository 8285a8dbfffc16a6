#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

void MeleeSwingBehaviour::OnWake() { m_Wieldable = Owner().Get<Wieldable>(); }

void MeleeSwingBehaviour::ConsumeItemDurability(float amount) const {
    auto* durability = m_Wieldable->ItemDurability();
    if (durability) durability->SetFloat(std::max(durability->Float() - amount, 0.0f));
}

}  // namespace Trekmont::WieldableSystem
