#pragma once

#include "engine/core/Event.h"
#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Rycle/TrashType.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// A piece of rubbish to sort. The player carries it in his hand (`TrashHand`) until he drops it.
class Trash : public Trekmont::Interactable {
public:
    /// In the player's hand; may be none.
    inline static Engine::Ref<Trash> Held;
    /// It lies about again, where the player dropped it.
    inline static Engine::StaticEvent<Trash&> OnDropped;

    TrashType trashType{};
    Engine::Ref<const Engine::Template> smokePrefab;
    Engine::Event<> OnTaken;   // it no longer lies there; each listener hears it only once
    Engine::Event<> OnLanded;  // in a bin

    /// Replaces what he had in his hand.
    void OnInteract(Trekmont::ICharacter& character) override;
    /// It has been picked up, or has fallen into a bin.
    void Leave();
    void ShowIn(Engine::SceneObject& fist) const;
    void Drop();
    /// Throws it into the bin at that place.
    void PutAway(Engine::Vec3 bin);

    void OnDestroy() override;

private:
    void SetCarried(bool value);
    void LetGo();
    /// In front of the player, but not inside what he is facing.
    Engine::Vec3 PlaceAhead() const;

    Engine::Ref<Trekmont::ICharacter> trashCharacter;
};

}  // namespace Hollwick
