#pragma once

#include <vector>

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

class SkillUI;

/// The skill tree: all skills, a description of the chosen one, and the button that pays for it.
class SkillsUI : public TownPage {
public:
    std::vector<std::vector<Engine::Ref<SkillUI>>> cells;  // by chain, in their order
    Engine::Ref<Engine::Label> globalXP;
    Engine::Ref<Engine::Image> skillImage;
    Engine::Ref<Engine::Label> skillNameText, skillDescriptionText, skillDescriptionText2;
    Engine::Ref<Engine::SceneObject> normalSkillPanel, farmSkillPanel;
    Engine::Ref<Engine::Button> openNormalPanelButton, openFarmPanelButton;
    Engine::Ref<Engine::Button> unlockedButton;  // unlocks the chosen skill; with a lock while there are too few points

    void OpenSkillsUI();
    void OpenFarmSkillUI();
    void UnlockButtonClicked();

    void OnWake() override;
    void OnEnable() override;

protected:
    void OnOpened() override;
    void OnClosed() override;
    bool StopsTime() const override { return true; }

private:
    void Turn(bool toFarm);
    void Choose(std::size_t chain, std::size_t id);
    void UpdateGlobalXP();
    void RefreshList();

    std::size_t selectedType = 0, selectedId = 0;
};

}  // namespace Hollwick
