#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class RycleManager;

/// A bin for one kind of rubbish. It is highlighted while the player has something to throw away.
class RycleInteract : public Trekmont::Interactable {
public:
    Engine::Ref<RycleManager> rycleManager;

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
