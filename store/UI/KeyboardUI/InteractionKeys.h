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
    Engine::Ref<Engine::Label> needLevelForInteractText;  // on a separate panel
    Engine::Ref<Velmora::ActionKeys> places;              // places of all action keys

    // Repeating actions go on while their button is held.
    void InteractFirstButtonDownClick() { Press(0); }
    void InteractSecondButtonDownClick() { Press(1); }
    void InteractThirdButtonDownClick() { Press(2); }
    void InteractFirstButtonUp() { LetGo(0); }
    void InteractSecondButtonUp() { LetGo(1); }
    void InteractThirdButtonUp() { LetGo(2); }
    // Run once, whatever the kind of action.
    static void InteractSecondButtonClick() { OnInteractSecondButtonClick(); }
    static void InteractThirdButtonClick() { OnInteractThirdButtonClick(); }

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;

private:
    void Press(std::size_t i);
    void LetGo(std::size_t i);
    /// Keeps the target aimed at until a press takes effect.
    static void KeepAim();

    void GenericInteractStart(IInteractable& interactable) { GenericInteractionFirstButton(interactable); }
    void GenericInteractionFirstButton(IInteractable& interactable);
    void GenericInteractionSecondButton(IInteractable& interactable) { ShowInteraction(1, interactable); }
    void GenericInteractionThirdButton(IInteractable& interactable) { ShowInteraction(2, interactable); }
    void GenericInteractEnd();
    void ShowInteraction(int button, IInteractable& interactable);
    void HideUnlessHeld();
    void FollowOffers();
    /// Which of the three it is: the one under the thumb, or else the first that is possible.
    int NextInteraction() const;
    /// A held button keeps its key, or its release would be missed.
    void FollowKeys();
    /// Whether that button is held and its action repeats. The kind of interaction applies to all three buttons.
    bool Repeats(std::size_t i) const;
    void ShowLevelLock(const IInteractable* interactable);

    /// The current action of one of the three buttons.
    struct Interaction {
        Key& button;
        Engine::Ref<IInteractable> interactable{};
        Engine::Wording wish{};  // what the player wants: picking things up doesn't mean filling the shelf behind them
        float heldFor = 0;
        bool used = true;  // whether this press has acted
        Engine::KeyCode key = Engine::KeyCode::None;
    };
    std::array<Interaction, 3> interactions{{{interactButtonFirst}, {interactButtonSecond}, {interactButtonThird}}};
    Engine::Ref<IInteractable> hovered;
    int named = -1;  // index of the button named at the crosshair
};

}  // namespace Trekmont::UISystem
