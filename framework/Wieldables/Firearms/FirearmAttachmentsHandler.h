#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "framework/Events/TMQEvent.h"

namespace Trekmont {

class ISound;

namespace InventorySystem {
class Item;
class ItemProperty;
}  // namespace InventorySystem

namespace WieldableSystem {

class Firearm;

/// Puts those parts on a firearm that its item tells, also when that changes while it is held. It sits on the firearm's
/// object.
class FirearmAttachmentsHandler : public Engine::Component {
public:
    // Of a change by hand.
    std::shared_ptr<ISound> m_AttachmentSwapSound;
    TMQEventReference m_SwitchAttachmentEvent = "On Switch Attachment";

    void OnWake() override;

protected:
    virtual void AttachToItem(const InventorySystem::Item& item) = 0;
    virtual void OnPropertyChanged(InventorySystem::ItemProperty& property) = 0;
    void OnAttachmentSwapped() const;

    Engine::Ref<Firearm> m_Firearm;

private:
    void OnEquipped();
};

}  // namespace WieldableSystem
}  // namespace Trekmont
