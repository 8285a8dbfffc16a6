#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Trekmont {
class IInventoryInspectManager;
}

namespace Trekmont::UISystem {

class ItemInspectorUI;
class ItemSlotUI;
struct PointerRaycastEventParams;

/// Describes the item under the mouse, without a click.
class ItemInspectionUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<ItemInspectorUI> m_Texts;
    Engine::Ref<Engine::Label> m_Hint;  // shown instead, over an empty slot

    void OnPointerMoved(const PointerRaycastEventParams& pointerParams);

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnInventoryInspectionEnded();
    /// False also when the slots have moved away from a mouse that rests.
    bool IsAtMouse() const;
    void UpdatePosition() const;

    Engine::Ref<ItemSlotUI> m_SlotUI;  // that the mouse entered last
    Engine::Ref<IInventoryInspectManager> m_InventoryInspection;
};

}  // namespace Trekmont::UISystem
