#pragma once

#include "engine/core/Event.h"
#include "engine/input/KeyCode.h"
#include "engine/text/Wording.h"
#include "framework/Interaction/InteractionType.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

class ICharacter;

/// One of the up to three things that can be done with a usable object, for code that treats them all alike.
struct InteractButton {
    bool offered;
    InteractInputTypeEnum inputType;
    float repeatDelay;  // seconds between two, while the button is held
    Engine::KeyCode key;
    const Engine::Wording& text;
    const Engine::Wording& description;
};

/// Something that the player can look at and use.
class IInteractable {
public:
    virtual ~IInteractable() = default;

    virtual bool LevelPassed() const = 0;
    virtual bool NeedLevelForInteract() const = 0;
    virtual int UnlockLevel() const = 0;
    virtual InteractionType InteractType() const = 0;
    virtual bool InteractionEnabled() const = 0;
    virtual void SetInteractionEnabled(bool value) = 0;
    /// Off for a moment after it was used. The player goes on seeing what it offers.
    virtual bool IsOnCooldown() const { return false; }
    /// 0 to 2.
    virtual InteractButton Button(int index) const = 0;
    /// Above 0.01 s, the first button must be held this long.
    virtual float HoldDuration() const = 0;
    bool HasFirstButton() const { return Button(0).offered; }
    bool HasSecondButton() const { return Button(1).offered; }
    bool HasThirdButton() const { return Button(2).offered; }
    InteractInputTypeEnum InteractInputType() const { return Button(0).inputType; }
    InteractInputTypeEnum InteractInputTypeSecondButton() const { return Button(1).inputType; }
    InteractInputTypeEnum InteractInputTypeThirdButton() const { return Button(2).inputType; }
    float InteractDelayFirstButton() const { return Button(0).repeatDelay; }
    float InteractDelaySecondButton() const { return Button(1).repeatDelay; }
    float InteractDelayThirdButton() const { return Button(2).repeatDelay; }
    Engine::KeyCode SecondButtonInteractKey() const { return Button(1).key; }
    Engine::KeyCode ThirdButtonInteractKey() const { return Button(2).key; }
    const Engine::Wording& InteractionTextSecondButton() const { return Button(1).text; }
    const Engine::Wording& InteractionTextThirdButton() const { return Button(2).text; }
    const Engine::Wording& DescriptionTextSecondButton() const { return Button(1).description; }
    const Engine::Wording& DescriptionTextThirdButton() const { return Button(2).description; }

    /// By the first button, the second, the third.
    Engine::Event<> onInteracted, onInteractedSecondButton, onInteractedThirdButton;
    Engine::Event<> onDescriptionTextChanged, onDescriptionTextChangedSecondButton, onDescriptionTextChangedThirdButton;
    Engine::Event<bool> onInteractionEnabledChanged;

    virtual void OnHoverStart(ICharacter& character) = 0;
    virtual void OnHoverEnd(ICharacter& character) = 0;
    virtual void OnInteract(ICharacter& character) = 0;
    virtual void OnInteractSecondButton(ICharacter& character) = 0;
    virtual void OnInteractThirdButton(ICharacter& character) = 0;
    virtual Engine::SceneObject& Object() const = 0;
};

}  // namespace Trekmont
