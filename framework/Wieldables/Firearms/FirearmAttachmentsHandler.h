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

/// Fits the parts that its item lists to a firearm, even when they change while it is held. It sits on the firearm's
/// object.
class FirearmAttachmentsHandler : public Engine::Component {
public:
    // For a change by hand.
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
