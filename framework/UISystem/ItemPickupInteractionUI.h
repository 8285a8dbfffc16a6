#pragma once

#include <memory>
#include <string>

#include "engine/core/Math.h"
#include "engine/text/Wording.h"
#include "framework/UISystem/FadingPanelUI.h"

namespace Engine {
class Image;
class Label;
class Rect;
}  // namespace Engine
namespace Trekmont {
struct HoverInfo;
class IInteractionHandler;
class ItemPickup;
namespace InventorySystem {
class Item;
}
}  // namespace Trekmont

namespace Trekmont::UISystem {

/// Describes what can be picked up, on a panel beside it that follows it. The prompt says what to press, as for
/// everything else.
class ItemPickupInteractionUI : public FadingPanelUI {
public:
    Engine::Ref<Engine::Rect> m_RectTransform;  // the panel
    Engine::Ref<Engine::Label> m_NameText, m_DescriptionText, m_StackText, m_WeightText;
    Engine::Ref<Engine::Image> m_ItemIcon;
    Engine::Wording m_WeightSuffix{"General1", "KG"};
    Engine::Vec2 m_CustomItemOffset{0};  // from the item's side to the panel's middle, down and right
    /// The panel's middle stays this far from the screen's sides. Without room on the right, it goes to the left.
    float m_FreeAtTheSides = 0;

    void OnAttachment() override;
    void OnDetachment() override;
    void OnInterfaceUpdate() override;

protected:
    bool IsShown() const override;

private:
    void UpdateInfo(std::shared_ptr<const HoverInfo> hover);
    void Describe(const InventorySystem::Item& item);
    /// False when other panels leave no room for it.
    bool Follow() const;

    Engine::Ref<IInteractionHandler> m_InteractionHandler;
    Engine::Ref<ItemPickup> m_ItemPickup;
    int m_Count = 0;  // as described
};

}  // namespace Trekmont::UISystem
