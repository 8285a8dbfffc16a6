#pragma once

#include <vector>

#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "legacy/Game/UI/TownPage.h"

namespace Hollwick {

class VisualTutorialUI_Template;

/// Explains something in two pictures and a few words, once per game. Call it wherever the player first meets the
/// thing; the tutorial appears as soon as nothing else fills the view:
///
///     VisualTutorialUI::Instance->OpenUI(VisualTutorialType::Garage);
class VisualTutorialUI : public TownPage {
public:
    inline static Engine::Ref<VisualTutorialUI> Instance;

    Engine::Ref<VisualTutorialUI_Template> sheet;

    /// Does nothing for a tutorial that the player has seen.
    void OpenUI(VisualTutorialType type);
    /// A tutorial is on the screen, or about to appear.
    bool IsBusy() const { return !waiting.empty(); }
    /// Escape completes the current stage and begins the next; after the last it closes the tutorial.
    void GoBack() override;
    /// Shows all stages at once.
    void ShowAll();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

protected:
    /// Marks it as seen.
    void OnClosed() override;
    bool StopsTime() const override { return true; }

private:
    void Fill();
    void FadeIn();
    /// Fades in the stages, once the sheet itself is visible.
    void OnInterfaceUpdate(float seconds);
    bool IsAllShown() const;
    void ShowButton() const;

    std::vector<VisualTutorialType> waiting;  // the first is the one that is shown
    bool isRevealing = false;                 // whether the sheet has faded in
    int currentStageIndex = -1;               // -1: before the first
    float nextTutorialStageTimer = 0, lerpTimer = 0;
};

}  // namespace Hollwick
