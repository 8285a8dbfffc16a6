#pragma once

#include "engine/scene/Component.h"
#include "framework/Interaction/IInteractable.h"

namespace Velmora {
class OutlinableZumo;
}

namespace Trekmont {

class MaterialChanger;

/// The base of everything in the shop that can be used. Override what happens at a press; call the base for the events
/// and the highlight. A collider on the same object makes it visible to the player's eye.
class Interactable : public Engine::Component, public IInteractable {
public:
    bool needLevelForInteract = false;  // say so on the screen while the player's level is too low
    int unlockLevel = 0;
    InteractionType interactType = InteractionType::Default;
    // What can be done with it, by each of three buttons.
    bool hasFirstButton = true, hasSecondButton = false, hasThirdButton = false;
    Engine::Wording m_InteractionText, m_InteractionTextSecondButton, m_InteractionTextThirdButton;
    Engine::Wording m_Description, m_DescriptionSecondButton, m_DescriptionThirdButton;
    Engine::KeyCode interactKeySecond = Engine::KeyCode::None, interactKeyThirdButton = Engine::KeyCode::None;
    /// All three buttons go by the first one's.
    InteractInputTypeEnum interactInputType = InteractInputTypeEnum::GetKeyDown,
                          interactInputTypeSecondButton = InteractInputTypeEnum::GetKeyDown,
                          interactInputTypeThirdButton = InteractInputTypeEnum::GetKeyDown;
    /// Seconds between two uses, while the button is held.
    float interactDelayFirstButton = 0.1f, interactDelaySecondButton = 0.1f, interactDelayThirdButton = 0.1f;
    float m_HoldDuration = 0;
    Engine::Ref<MaterialChanger> m_MaterialChanger;
    Engine::Ref<Velmora::OutlinableZumo> outlinableZumo;  // of the same object, from the first frame on
    using InteractEvent = Engine::Event<ICharacter&>;
    /// Raised by all three buttons.
    InteractEvent m_OnInteractCallback;

    bool LevelPassed() const override;
    bool NeedLevelForInteract() const override { return needLevelForInteract; }
    int UnlockLevel() const override { return unlockLevel; }
    InteractionType InteractType() const override { return interactType; }
    bool InteractionEnabled() const override { return m_InteractionEnabled; }
    void SetInteractionEnabled(bool value) override;
    bool IsOnCooldown() const override { return resting; }
    InteractButton Button(int index) const override;
    float HoldDuration() const override { return m_HoldDuration; }

    const Engine::Wording& InteractionText() const { return m_InteractionText; }
    void SetInteractionText(Engine::Wording text);
    const Engine::Wording& DescriptionText() const { return m_Description; }
    void SetDescriptionText(Engine::Wording text);
    void SetDescriptionTextSecondButton(Engine::Wording text);
    void SetDescriptionTextThirdButton(Engine::Wording text);

    /// True when the player's level suffices; otherwise he is told, and the object rests for a moment.
    bool IsLevelRequired();
    /// Off for a moment, though it stays in sight. The player then sees it anew, with its current texts and buttons.
    void DisableActiveInteractable();
    bool HoverActive() const { return m_HoverActive; }

    void OnHoverStart(ICharacter& character) override;
    void OnHoverEnd(ICharacter& character) override;
    void OnInteract(ICharacter& character) override { Interact(onInteracted, character); }
    void OnInteractSecondButton(ICharacter& character) override { Interact(onInteractedSecondButton, character); }
    void OnInteractThirdButton(ICharacter& character) override { Interact(onInteractedThirdButton, character); }
    Engine::SceneObject& Object() const override { return Owner(); }

    void OnStart() override;
    void OnDisable() override;

private:
    void Interact(const Engine::Event<>& interacted, ICharacter& character);
    Engine::Sequence Cooldown();
    void EndCooldown();

    bool m_InteractionEnabled = true;
    bool m_HoverActive = false;
    bool resting = false;
};

}  // namespace Trekmont
