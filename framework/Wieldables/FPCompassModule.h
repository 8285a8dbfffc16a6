#pragma once

#include "engine/core/Math.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
namespace InventorySystem {
class ItemProperty;
}

namespace WieldableSystem {

class IWieldable;

/// Keeps a needle to the north while its holder turns. A broken one stands still.
class FPCompassModule : public CharacterBehaviour {
public:
    Engine::Ref<Engine::SceneObject> m_CompassRose;
    Engine::Vec3 m_CompassRoseRotationAxis{0, 1, 0};
    float m_RotationSpeed = 3;

    void OnLateFrame() override;

protected:
    void OnInitialized() override;

private:
    void OnEquip();
    void OnDurabilityChanged(InventorySystem::ItemProperty& durability);
    float AngleToNorth() const;

    Engine::Ref<IWieldable> m_Wieldable;
    bool m_IsBroken = false;
    float m_Angle = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
