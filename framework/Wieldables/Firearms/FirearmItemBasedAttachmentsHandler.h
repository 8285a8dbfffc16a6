#pragma once

#include <vector>

#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentsHandler.h"

namespace Trekmont::WieldableSystem {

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

protected:
    void AttachToItem(const InventorySystem::Item& item) override;
    void OnPropertyChanged(InventorySystem::ItemProperty& property) override;

private:
    static void AttachConfigurationWithID(const AttachmentItemConfigurations& place, int id);
};

}  // namespace Trekmont::WieldableSystem
