#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Rycle/TrashType.h"

namespace Hollwick {

/// Something to be sorted. The player carries it in his hand, and drops it with a tap.
class Trash : public Trekmont::Interactable {
public:
    /// In the player's hand; may be none.
    inline static Engine::Ref<Trash> Held;

    TrashType trashType{};

    void OnInteract(Trekmont::ICharacter& character) override;
    void Drop();
    /// It is where it belongs.
    void PutAway();

    void OnFrame() override;
    void OnDestroy() override;

private:
    void SetCarried(bool value);

    Engine::Ref<Trekmont::ICharacter> trashCharacter;
    float pressedAt = -1;
    Engine::Vec2 pressedPlace{0};
};

}  // namespace Hollwick
