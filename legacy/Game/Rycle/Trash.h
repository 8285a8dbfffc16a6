#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Rycle/TrashType.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// Something to be sorted. The player carries it in his hand, and drops it with a tap.
class Trash : public Trekmont::Interactable {
public:
    /// In the player's hand; may be none.
    inline static Engine::Ref<Trash> Held;

    TrashType trashType{};
    Engine::Ref<const Engine::Template> smokePrefab;
    Engine::Event<> OnTaken;  // from where it lay, once

    void OnInteract(Trekmont::ICharacter& character) override;
    void Drop();
    /// Into the bin that stands there.
    void PutAway(Engine::Vec3 bin);

    void OnFrame() override;
    void OnDestroy() override;

private:
    void SetCarried(bool value);

    Engine::Ref<Trekmont::ICharacter> trashCharacter;
    float pressedAt = -1;
    Engine::Vec2 pressedPlace{0};
};

}  // namespace Hollwick
