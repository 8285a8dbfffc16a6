#pragma once

#include "engine/core/Event.h"
#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Rycle/TrashType.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// Something to be sorted. The player carries it in his hand (`TrashHand`) until he lets go of it.
class Trash : public Trekmont::Interactable {
public:
    /// In the player's hand; may be none.
    inline static Engine::Ref<Trash> Held;
    /// It lies about again, wherever he stands.
    inline static Engine::StaticEvent<Trash&> OnDropped;

    TrashType trashType{};
    Engine::Ref<const Engine::Template> smokePrefab;
    Engine::Event<> OnTaken;   // from where it lay, once
    Engine::Event<> OnLanded;  // in a bin

    /// Instead of what he had in his hand.
    void OnInteract(Trekmont::ICharacter& character) override;
    void ShowIn(Engine::SceneObject& fist) const;
    void Drop();
    /// Into the bin that stands there.
    void PutAway(Engine::Vec3 bin);

    void OnDestroy() override;

private:
    void SetCarried(bool value);
    void LetGo();
    /// Before the player, and before what he stands at.
    Engine::Vec3 PlaceAhead() const;

    Engine::Ref<Trekmont::ICharacter> trashCharacter;
};

}  // namespace Hollwick
