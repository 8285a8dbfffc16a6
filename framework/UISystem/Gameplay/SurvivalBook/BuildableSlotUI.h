#pragma once

#include <vector>

#include "engine/core/Colour.h"
#include "framework/UISystem/Gameplay/Items/SlotUI.h"

namespace Engine {
class Template;
}

namespace Trekmont::UISystem {

class RequirementUI;

/// A piece in the book, and what it takes. It reacts to the press; for a finger, which may only want to scroll, to the
/// release.
class BuildableSlotUI : public SlotUI {
public:
    Engine::Event<const Engine::Template&> onClick;

    Engine::Ref<Engine::Label> m_BuildableName;
    Engine::Ref<Engine::Image> m_BuildableIcon;
    Engine::Ref<Engine::Label> m_BuildableDescription;
    std::vector<Engine::Ref<RequirementUI>> m_Requirements;
    Engine::Colour m_RequirementsColor{1, 1, 1, 1};  // of the amounts

    void DisplayBuildable(const Engine::Template& piece);
    /// What it costs.
    virtual void UpdateRequirementsUI();

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerClick(Engine::PointerEvent& event) override;

protected:
    const Engine::Template* m_Buildable = nullptr;

private:
    void Choose();
    void ShowPrice(int price);
};

}  // namespace Trekmont::UISystem
