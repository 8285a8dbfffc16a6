#pragma once

#include <optional>
#include <string>

#include "engine/scene/Standstill.h"
#include "engine/text/Wording.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class AudioSource;
class Button;
class Label;
}  // namespace Engine

namespace Velmora::Game {
class CashierController;
}  // namespace Velmora::Game

namespace Velmora::Game::Tutorial {
class ITutorialController;
class TutorialController;
class TutorialData;
}  // namespace Velmora::Game::Tutorial

namespace Velmora::Game::Tutorial::UI {

/// Welcomes a new player, shows what to do next, and says goodbye after the last step.
class TutorialUI : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Engine::SceneObject> welcomeMessageParent;
    Engine::Ref<Engine::SceneObject> tutorialEndMessageParent;
    Engine::Ref<Engine::Button> welcomeMessageStartButton;
    Engine::Ref<Engine::Button> tutorialEndMessageContinueButton;
    Engine::Ref<Engine::Label> stepText;
    Engine::Ref<Engine::Label> tutorialText;
    Engine::Ref<Engine::SceneObject> tick;
    Engine::Ref<Engine::SceneObject> questParent;
    Engine::Ref<Engine::SceneObject> stepBar;      // a mark for each step
    Engine::Ref<Engine::AudioSource> audioSource;  // plays when a step is done; if not set, the one on this object

    void OnAttachment() override;
    void OnDisable() override;
    void OnFrame() override;

private:
    Engine::Sequence OpenWelcomeMessage();
    void WelcomeMessageStartButtonClick();
    Engine::Sequence SayGoodbye();
    void OpenTutorialEndMessage();
    void TutorialEndMessageContinueButtonClick();
    void OnGameLoad(TutorialData* step, TutorialController& controller);
    void StartNextQuest();
    void OnTutorialCompleted(TutorialController& controller, TutorialData* done);
    void UpdateTutorialUI();
    void ShowProgress();
    /// The current task, which may differ from the step: no customer may be there yet, or the shop may be closed again.
    Engine::Wording TaskOf(const TutorialData& step) const;
    /// Only one change of the panel is planned at a time: a new one replaces the last.
    void Plan(float seconds, void (TutorialUI::*change)());
    void HideQuest();

    Engine::Ref<ITutorialController> tutorialController;
    Trekmont::Focus::Hold focus;                   // while a message is there
    std::optional<Engine::Standstill> standstill;  // during the goodbye
    Engine::Ref<CashierController> leftRegister;   // to sit down at again after the goodbye
    std::string shownStep;
    int plan = 0;
    bool attached = false;
    bool isShopOpen = false;
};

}  // namespace Velmora::Game::Tutorial::UI
