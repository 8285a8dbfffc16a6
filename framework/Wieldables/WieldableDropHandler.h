#pragma once

#include "framework/Wieldables/IWieldableDropHandler.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IItemDropHandler;
class IObjectCarryController;
class IWieldablesController;

namespace WieldableSystem {

/// Lets go of what is in the hands: the item that is held, or one of the things in the arms.
class WieldableDropHandler : public CharacterBehaviour, public IWieldableDropHandler {
public:
    float m_WieldableDropDelay = 0.35f;  // until the hands are down

    bool CanDrop() const override;
    void DropWieldable() override;

protected:
    void OnInitialized() override;

private:
    Engine::Ref<IWieldablesController> m_Controller;
    Engine::Ref<IItemDropHandler> m_InventoryDropHandler;
    Engine::Ref<IObjectCarryController> m_ObjectCarryController;  // may be none
};

}  // namespace WieldableSystem
}  // namespace Trekmont
