#pragma once

#include <memory>
#include <vector>

#include "framework/Events/TMQEvent.h"
#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentsHandler.h"

namespace Trekmont {

class ISound;

namespace WieldableSystem {

class FirearmAttachmentBehaviour;

/// Parts that are items themselves, and come out of the pack: a sight, a magazine.
class FirearmItemBasedAttachmentsHandler : public FirearmAttachmentsHandler {
public:
    struct AttachmentItemConfiguration {
        ItemReference m_Item;  // the null item: what is there when nothing is fitted
        Engine::Ref<FirearmAttachmentBehaviour> m_Attachment;
    };
    /// One place on the firearm, and all that fits there.
    struct AttachmentItemConfigurations {
        ItemPropertyReference m_AttachmentTypeProperty;
        std::vector<AttachmentItemConfiguration> m_Configurations;
        Engine::Event<> onAttachmentChanged{};  // by hand, not by taking up another firearm
    };
    std::vector<AttachmentItemConfigurations> m_Configurations;
    std::shared_ptr<ISound> m_AttachmentSwapSound;
    TMQEventReference m_SwitchAttachmentEvent = "On Switch Attachment";

protected:
    void AttachToItem(const InventorySystem::Item& item) override;
    void OnPropertyChanged(InventorySystem::ItemProperty& property) override;

private:
    void OnAttachmentSwapped() const;
    static void AttachConfigurationWithID(const AttachmentItemConfigurations& place, int id);
};

}  // namespace WieldableSystem
}  // namespace Trekmont
