#pragma once

#include <array>

#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/Input/KeyboardEvents.h"

namespace Engine {
class Label;
}
namespace Trekmont {
class IInteractable;
}
namespace Velmora {
class ActionKeys;
}

namespace Trekmont::UISystem {

class KeyboardUI_Template;

/// The three on-screen buttons for what the player looks at.
class InteractionKeys : public Engine::Component, public KeyboardEvents {
public:
    using Key = Engine::Ref<KeyboardUI_Template>;

    Key interactButtonFirst, interactButtonSecond, interactButtonThird;
    Engine::Ref<Engine::Label> needLevelForInteractText;  // on a panel of its own
    Engine::Ref<Velmora::ActionKeys> places;              // of all action keys

    // An action that repeats does so as long as its button is down.
    void InteractFirstButtonDownClick() { Press(0); }
    void InteractSecondButtonDownClick() { Press(1); }
    void InteractThirdButtonDownClick() { Press(2); }
    void InteractFirstButtonUp() { LetGo(0); }
    void InteractSecondButtonUp() { LetGo(1); }
    void InteractThirdButtonUp() { LetGo(2); }
    // Once, whatever kind of action it is.
    static void InteractSecondButtonClick() { OnInteractSecondButtonClick(); }
    static void InteractThirdButtonClick() { OnInteractThirdButtonClick(); }

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;

private:
    void Press(std::size_t i);
    void LetGo(std::size_t i);
    /// Until a press acts, the player goes on seeing what it is for.
    static void KeepAim();

    void GenericInteractStart(IInteractable& interactable) { GenericInteractionFirstButton(interactable); }
    void GenericInteractionFirstButton(IInteractable& interactable);
    void GenericInteractionSecondButton(IInteractable& interactable) { ShowInteraction(1, interactable); }
    void GenericInteractionThirdButton(IInteractable& interactable) { ShowInteraction(2, interactable); }
    void GenericInteractEnd();
    void ShowInteraction(int button, IInteractable& interactable);
    void HideUnlessHeld();
    void FollowOffers();
    /// Of the three: what the thumb lies on, else the first that can be done.
    int NextInteraction() const;
    /// A held button keeps its key, or nobody would hear that it is let go.
    void FollowKeys();
    /// Whether that button is held, and its action goes on as long as it is. The kind of the thing's first button holds
    /// for all three.
    bool Repeats(std::size_t i) const;
    void ShowLevelLock(const IInteractable* interactable);

    /// What one of the three buttons is for now.
    struct Interaction {
        Key& button;
        Engine::Ref<IInteractable> interactable{};
        Engine::Wording wish{};  // of who presses it: to pick things up isn't to put them on the shelf behind
        float heldFor = 0;
        bool used = true;  // by this press
        Engine::KeyCode key = Engine::KeyCode::None;
    };
    std::array<Interaction, 3> interactions{{{interactButtonFirst}, {interactButtonSecond}, {interactButtonThird}}};
    Engine::Ref<IInteractable> hovered;
    int named = -1;  // of the three, at the crosshair
};

}  // namespace Trekmont::UISystem
