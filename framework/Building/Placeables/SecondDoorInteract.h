#pragma once

#include "framework/Building/Placeables/Door.h"

namespace Trekmont {

/// Another place from which a door is used: its second leaf, say.
class SecondDoorInteract : public Interactable {
public:
    Engine::Ref<Door> m_Door;

    void OnWake() override { SetInteractionText({"General", "Door"}); }
    void OnHoverStart(ICharacter& character) override {
        SetDescriptionText(m_Door->DescriptionText());  // why it is shut
        Interactable::OnHoverStart(character);
    }
    void OnInteract(ICharacter& character) override {
        Interactable::OnInteract(character);
        m_Door->OnInteract(character);
    }
};

}  // namespace Trekmont
