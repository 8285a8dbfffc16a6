#pragma once

#include <array>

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
    /// By their numbers, or by name as IInteractable tells them. The first one's input type holds for all three.
    std::array<InteractButton, 3> buttons;
    float m_HoldDuration = 0;
    Engine::Ref<MaterialChanger> m_MaterialChanger;
    Engine::Ref<Velmora::OutlinableZumo> outlinableZumo;  // of the same object, from the first frame on
    using InteractEvent = Engine::Event<ICharacter&>;
    /// Raised by all three buttons.
    InteractEvent m_OnInteractCallback;

    Interactable() { buttons[0].offered = true; }

    bool LevelPassed() const override;
    bool NeedLevelForInteract() const override { return needLevelForInteract; }
    int UnlockLevel() const override { return unlockLevel; }
    InteractionType InteractType() const override { return interactType; }
    bool InteractionEnabled() const override { return m_InteractionEnabled; }
    void SetInteractionEnabled(bool value) override;
    const InteractButton& Button(int index) const override { return buttons.at(index); }
    float HoldDuration() const override { return m_HoldDuration; }

    const Engine::Wording& InteractionText(int button = 0) const { return buttons.at(button).text; }
    void SetInteractionText(Engine::Wording text, int button = 0) { buttons.at(button).text = std::move(text); }
    const Engine::Wording& DescriptionText(int button = 0) const { return buttons.at(button).description; }
    void SetDescriptionText(Engine::Wording text, int button = 0);

    /// True when the player's level suffices; otherwise he is told, and the object rests for a moment.
    bool IsLevelRequired();
    /// Off for four frames. The player then sees the object anew, with its current texts and buttons.
    void DisableActiveInteractable();
    bool HoverActive() const { return m_HoverActive; }

    void OnHoverStart(ICharacter& character) override;
    void OnHoverEnd(ICharacter& character) override;
    void OnInteract(ICharacter& character) override { Interact(0, character); }
    void OnInteractSecondButton(ICharacter& character) override { Interact(1, character); }
    void OnInteractThirdButton(ICharacter& character) override { Interact(2, character); }
    Engine::SceneObject& Object() const override { return Owner(); }

    void OnStart() override;
    void OnDisable() override;

private:
    void Interact(int button, ICharacter& character);
    Engine::Sequence Rest();
    void EndRest();

    bool m_InteractionEnabled = true;
    bool m_HoverActive = false;
    bool resting = false;
};

}  // namespace Trekmont
