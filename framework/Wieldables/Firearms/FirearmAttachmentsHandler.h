#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::InventorySystem {
class Item;
class ItemProperty;
}  // namespace Trekmont::InventorySystem

namespace Trekmont::WieldableSystem {

class Firearm;

/// Puts those parts on a firearm that its item tells, also when that changes while it is held. It sits on the firearm's
/// object.
class FirearmAttachmentsHandler : public Engine::Component {
public:
    void OnWake() override;

protected:
    virtual void AttachToItem(const InventorySystem::Item& item) = 0;
    virtual void OnPropertyChanged(InventorySystem::ItemProperty& property) = 0;

    Engine::Ref<Firearm> m_Firearm;

private:
    void OnEquipped();
};

}  // namespace Trekmont::WieldableSystem
