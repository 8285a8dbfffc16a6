#pragma once

#include <optional>
#include <vector>

#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// Explains something in two pictures and a few words, once in a game. Ask for it wherever the player first meets the
/// thing; it comes as soon as nothing else fills the view:
///
///     VisualTutorialUI::Instance->OpenUI(VisualTutorialType::Garage);
class VisualTutorialUI : public TownPage {
public:
    inline static Engine::Ref<VisualTutorialUI> Instance;

    Engine::Ref<Engine::Label> tutorialHeaderText, tutorialText;
    Engine::Ref<Engine::Image> Image1, Image2;
    std::vector<Engine::Ref<Engine::CanvasGroup>> stages;  // both pictures and the text, which appear in turn

    /// Nothing happens for what the player has seen already.
    void OpenUI(VisualTutorialType type);
    /// Something is being explained, or will be in a moment.
    bool IsBusy() const { return !waiting.empty(); }
    /// Escape shows the next of the stages at once, and closes after the last.
    void GoBack() override;

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

protected:
    /// It has been seen.
    void OnClosed() override;

private:
    /// Who is new hears what one lives by here, once he has seen something of the street.
    void GreetNewcomer();
    void Fill();
    void ShowStages();
    bool IsAllShown() const;

    std::vector<VisualTutorialType> waiting;  // the first is the one that is shown
    float nextTutorialStageTimer = 0;
    std::optional<Engine::Vec3> cameFrom;  // who is new
    bool hasGreeted = false;
};

}  // namespace Hollwick
