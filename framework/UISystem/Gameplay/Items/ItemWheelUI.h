#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}

namespace Trekmont::UISystem {

class ItemInspectorUI;
class PanelUI;
class WheelSlotUI;

/// What hangs on the belt, in a circle. The player points at one and lets go, and holds it. A tap leaves the wheel open
/// until the next one.
class ItemWheelUI : public PlayerUIBehaviour {
public:
    std::string m_ContainerName;
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<Engine::Button> m_Page;                  // the whole screen
    std::vector<Engine::Ref<WheelSlotUI>> m_WheelSlots;  // the first is up, the next ones follow to the left
    Engine::Ref<ItemInspectorUI> m_Texts;
    float m_Sensitivity = 3;  // how fast the direction follows

    bool IsVisible() const;
    void StartInspection();
    void EndInspection();
    /// For the button that opened it.
    void LetGo();
    /// `input` points from the middle, right and up.
    void UpdateSelection(Engine::Vec2 input);
    int GetHighlightedSlot(Engine::Vec2 direction) const;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void ShowOwnItems();
    void HandleSlotHighlighting(int slot);

    int m_LastSelectedSlot = -1;
    int m_HighlightedSlot = -1;
    Engine::Vec2 m_DirectionOfSelection{0};
    float openedAt = 0;
    bool pointed = false;
};

}  // namespace Trekmont::UISystem
