#pragma once

#include <vector>

#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "legacy/Game/UI/TownPage.h"

namespace Hollwick {

class VisualTutorialUI_Template;

/// Explains something in two pictures and a few words, once in a game. Ask for it wherever the player first meets the
/// thing; it comes as soon as nothing else fills the view:
///
///     VisualTutorialUI::Instance->OpenUI(VisualTutorialType::Garage);
class VisualTutorialUI : public TownPage {
public:
    inline static Engine::Ref<VisualTutorialUI> Instance;

    Engine::Ref<VisualTutorialUI_Template> sheet;

    /// Nothing happens for what the player has seen already.
    void OpenUI(VisualTutorialType type);
    /// Something is being explained, or will be in a moment.
    bool IsBusy() const { return !waiting.empty(); }
    /// Escape shows the present stage at once and begins the next; after the last it closes.
    void GoBack() override;
    /// At once.
    void ShowAll();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

protected:
    /// It has been seen.
    void OnClosed() override;

private:
    void Fill();
    void FadeIn();
    /// The stages, once the sheet itself is there.
    void OnInterfaceUpdate(float seconds);
    bool IsAllShown() const;
    void ShowButton() const;

    std::vector<VisualTutorialType> waiting;  // the first is the one that is shown
    bool isRevealing = false;                 // the sheet has faded in
    int currentStageIndex = -1;               // before the first
    float nextTutorialStageTimer = 0, lerpTimer = 0;
};

}  // namespace Hollwick
