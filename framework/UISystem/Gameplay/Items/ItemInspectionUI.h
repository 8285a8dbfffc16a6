#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
}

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

    void OnPointerMoved(const PointerRaycastEventParams& pointerParams);

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnInventoryInspectionEnded();
    void UpdatePosition() const;

    Engine::Ref<ItemSlotUI> m_SlotUI;  // below the mouse
    Engine::Ref<IInventoryInspectManager> m_InventoryInspection;
};

}  // namespace Trekmont::UISystem
