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
    /// Makes its slots as the container needs them, or takes those that stand below it.
    enum class SlotLinkMethod : int { GenerateAndLinkSlots = 0, LinkChildSlots = 1 };
    SlotLinkMethod m_SlotLinkMethod = SlotLinkMethod::GenerateAndLinkSlots;
    std::string m_ContainerName;
    Engine::Ref<const Engine::Template> m_SlotTemplate;

    void AttachToContainer(std::shared_ptr<InventorySystem::ItemContainer> newContainer);
    void DetachFromContainer() { AttachToContainer(nullptr); }
    const std::shared_ptr<InventorySystem::ItemContainer>& Container() const { return m_ItemContainer; }
    /// There may be more than the container has slots; those that it made are hidden.
    const std::vector<Engine::Ref<ItemSlotUI>>& SlotInterfaces() const { return m_SlotInterfaces; }

    /// Marks that slot, and no other.
    void Select(std::size_t index);
    void DeselectAll();

    void OnAttachment() override;

private:
    void FindOwn();
    void GenerateSlots(std::size_t count);

    std::shared_ptr<InventorySystem::ItemContainer> m_ItemContainer;
    std::vector<Engine::Ref<ItemSlotUI>> m_SlotInterfaces;
};

}  // namespace Trekmont::UISystem
