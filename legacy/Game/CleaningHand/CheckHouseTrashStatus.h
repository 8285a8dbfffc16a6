#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class Trash;

/// The opening of a waste bin at home. Rubbish that falls in there is gone. While the player is away, somebody empties
/// the bin.
class CheckHouseTrashStatus : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<Engine::SceneObject> heap;  // shown unless the bin is empty; its first child lies on top

    bool IsFull() const { return full; }

    /// From the player's hand.
    void Take(Trash& trash);

    void OnEnable() override;
    void OnTriggerEnter(Engine::Collider& other) override;

private:
    void Fill(const Trash& trash);
    void SetFull(bool value);

    bool full = false;
};

}  // namespace Hollwick
