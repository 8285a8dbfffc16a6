/*
 * Listens to the ItemPickup on the same object and, once all of it is taken, marks the mask as
 * collected for saving and sends an analytics event.
 */
#include "framework/Inventory/ItemPickups/GasMaskPickup.h"

#include "engine/scene/SceneObject.h"
#include "engine/services/Analytics.h"
#include "framework/Inventory/ItemPickups/GasMaskSaveLoad.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"

namespace Trekmont {

void GasMaskPickup::OnWake() {
    if (!m_SaveLoad) m_SaveLoad = Owner().GetInParents<GasMaskSaveLoad>();
    Owner().Get<ItemPickup>()->onPickedUp.Add(this, &GasMaskPickup::OnPickedUp);
}

void GasMaskPickup::OnPickedUp() {
    // ItemPickup raises onPickedUp before it destroys its object.
    if (m_SaveLoad) m_SaveLoad->collected = true;
    Engine::Analytics::Send("GasMaskWasTaken");
}

}  // namespace Trekmont
