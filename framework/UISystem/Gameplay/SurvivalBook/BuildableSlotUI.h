#pragma once

#include <vector>

#include "engine/ui/Widgets.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Template;
}

namespace Trekmont::UISystem {

class RequirementUI;

/// A piece in the book, and what it takes. It acts at the press; for a finger, which may only want to scroll, when that
/// is lifted.
class BuildableSlotUI : public Engine::Control {
public:
    Engine::Event<const Engine::Template&> onClick;

    Engine::Ref<Engine::Label> m_BuildableName;
    Engine::Ref<Engine::Image> m_BuildableIcon;
    Engine::Ref<Engine::Label> m_BuildableDescription;
    std::vector<Engine::Ref<RequirementUI>> m_Requirements;
    SoundPlayer m_PointerEnterAudio;

    void DisplayBuildable(const Engine::Template& piece);
    /// What it costs.
    virtual void UpdateRequirementsUI();

    void OnPointerEnter(Engine::PointerEvent& event) override;
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerClick(Engine::PointerEvent& event) override;

protected:
    const Engine::Template* m_Buildable = nullptr;

private:
    void Choose();
    void ShowPrice(int price);
};

}  // namespace Trekmont::UISystem
