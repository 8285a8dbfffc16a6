#pragma once

#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine

namespace Trekmont {
class IStructureDetector;
class IWieldableSurvivalBookHandler;
}  // namespace Trekmont
namespace Trekmont::BuildingSystem {
class BuildRequirement;
class BuildablePreview;
}  // namespace Trekmont::BuildingSystem

namespace Trekmont::UISystem {

/// Floats beside what the player is building, and tells what is still missing.
class BuildMaterialsUI : public PlayerUIBehaviour {
public:
    struct BuildMaterialUI {
        Engine::Ref<Engine::SceneObject> m_Root;
        Engine::Ref<Engine::Image> m_Icon;
        Engine::Ref<Engine::Label> m_Amount;
    };
    Engine::Ref<Engine::Label> pieceName;
    std::vector<BuildMaterialUI> m_MaterialDisplayers;  // more materials than these aren't shown
    BuildMaterialUI m_BuildMoney;
    Engine::Ref<Engine::Button> cancelButton;
    Engine::Ref<Engine::Label> cancelText;  // names the button here, for players with a keyboard
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    float m_AlphaLerpSpeed = 5;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnStructureInViewChanged(BuildingSystem::BuildablePreview* preview);
    void SetBuildRequirementsInfo(const BuildingSystem::BuildablePreview& preview);
    void SetBuildRequirementsPosition(const BuildingSystem::BuildablePreview& preview);
    static void Display(const BuildMaterialUI& line, const BuildingSystem::BuildRequirement& requirement);

    Engine::Ref<IStructureDetector> m_StructureManager;
    Engine::Ref<IWieldableSurvivalBookHandler> m_SurvivalBook;
    Engine::Ref<BuildingSystem::BuildablePreview> m_Site;
    float m_TargetAlpha = 0;
};

}  // namespace Trekmont::UISystem
