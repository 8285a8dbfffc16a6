#pragma once

#include <string>

#include "engine/core/Math.h"
#include "framework/UISystem/GenericInteractionEvents.h"
#include "framework/UISystem/IInteractableInfoDisplayer.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
class Ring;
}  // namespace Engine
namespace Trekmont {
class ItemPickup;
namespace InventorySystem {
class Item;
}
}  // namespace Trekmont

namespace Trekmont::UISystem {

/// Tells what lies there to be picked up, on a panel beside it that goes where it goes.
class ItemPickupInteractionUI : public PlayerUIBehaviour,
                                public IInteractableInfoDisplayer,
                                public GenericInteractionEvents {
public:
    Engine::Ref<Engine::SceneObject> m_Panel;
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Ring> m_InteractProgressImg;
    Engine::Ref<Engine::Label> m_NameText, m_DescriptionText, m_StackText, m_WeightText;
    Engine::Ref<Engine::Image> m_ItemIcon;
    std::string m_WeightSuffix = "KG";
    Engine::Vec2 m_CustomItemOffset{0};  // from the item's side to the panel's middle, down and right

    bool IsFor(const IInteractable& interactable) const override;
    void ShowInfo(IInteractable&) override { m_IsVisible = true; }
    void UpdateInfo(IInteractable& interactable) override;
    void SetInteractionProgress(float interactProgress) override;
    void HideInfo() override;

    void OnInterfaceUpdate() override;

private:
    void Describe(const InventorySystem::Item& item);
    void Follow() const;

    Engine::Ref<ItemPickup> m_ItemPickup;
    bool m_IsVisible = false;
};

}  // namespace Trekmont::UISystem
