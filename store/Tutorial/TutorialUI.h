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
    Engine::Ref<Engine::AudioSource> audioSource;  // a step is done; on the same object, unless set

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
    /// What to do now: also before a customer is there, and while the shop is closed again.
    Engine::Wording TaskOf(const TutorialData& step) const;
    /// Of the panel's next change there is only one: a new step takes the place of what was planned.
    void Plan(float seconds, void (TutorialUI::*change)());
    void HideQuest();

    Engine::Ref<ITutorialController> tutorialController;
    Trekmont::Focus::Hold focus;                   // while a message is there
    std::optional<Engine::Standstill> standstill;  // during the goodbye
    Engine::Ref<CashierController> leftRegister;   // for the goodbye
    std::string shownStep;
    int plan = 0;
    bool attached = false;
    bool isShopOpen = false;
};

}  // namespace Velmora::Game::Tutorial::UI
