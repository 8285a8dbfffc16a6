#pragma once

#include <vector>

#include "framework/Inventory/ItemPickups/ItemPickup.h"

namespace Trekmont {

/// Shows what is attached to its item, such as a rifle's scope.
class ItemPickupWithAttachments : public ItemPickup {
public:
    struct AttachmentItemConfiguration {
        int m_AttachmentTypeProperty = 0;  // of the item: says what is attached there
        int m_Item = 0;
        Engine::Ref<Engine::SceneObject> m_Object;  // shown when that item is
    };
    std::vector<AttachmentItemConfiguration> m_Configurations;

    void LinkWithItem(std::shared_ptr<InventorySystem::Item> item) override;
};

}  // namespace Trekmont
