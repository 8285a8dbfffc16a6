#pragma once

#include "engine/core/Math.h"
#include "framework/Input/Focus.h"
#include "store/Game/Furniture/FurnitureInteract.h"

namespace Hollwick {

/// Once the town's businesses have closed, the player can sleep here until they open again. One that he bought can be
/// moved as well.
class Bed : public Velmora::Game::FurnitureInteract {
public:
    Engine::Vec3 pillow{0};                     // as the bed sees it
    Engine::Ref<Engine::SceneObject> lookedAt;  // by who lies in it

    void OnStart() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    /// By day it only says when it will be of use.
    void Offer(bool isNight);
    /// He sees with his own eyes again.
    void GetUp();

    bool isLying = false;
    Trekmont::Focus::Hold view;  // meanwhile nothing lies over it
};

}  // namespace Hollwick
