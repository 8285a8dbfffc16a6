#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Template;
}
namespace Trekmont::InventorySystem {
class ItemContainer;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Shows a container, slot by slot: one of the player's own by its name, or whatever a station hands over.
class ItemContainerUI : public PlayerUIBehaviour {
public:
    std::string m_ContainerName;
    Engine::Ref<const Engine::Template> m_SlotTemplate;

    void AttachToContainer(std::shared_ptr<InventorySystem::ItemContainer> newContainer);
    void DetachFromContainer() { AttachToContainer(nullptr); }
    const std::shared_ptr<InventorySystem::ItemContainer>& Container() const { return container; }
    /// There may be more than the container has slots; those are hidden.
    const std::vector<Engine::Ref<ItemSlotUI>>& SlotInterfaces() const { return slots; }

    void OnAttachment() override;

private:
    void FindOwn();

    std::shared_ptr<InventorySystem::ItemContainer> container;
    std::vector<Engine::Ref<ItemSlotUI>> slots;
};

}  // namespace Trekmont::UISystem
