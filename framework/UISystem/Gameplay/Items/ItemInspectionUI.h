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

/// Tells at the mouse what lies below it, without a click.
class ItemInspectionUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<ItemInspectorUI> m_Texts;
    Engine::Ref<Engine::Label> m_Hint;  // in their place where nothing lies

    void OnPointerMoved(const PointerRaycastEventParams& pointerParams);

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnInventoryInspectionEnded();
    /// Also when the slots have moved away from a mouse that rests.
    bool IsAtMouse() const;
    void UpdatePosition() const;

    Engine::Ref<ItemSlotUI> m_SlotUI;  // where the mouse came to last
    Engine::Ref<IInventoryInspectManager> m_InventoryInspection;
};

}  // namespace Trekmont::UISystem
