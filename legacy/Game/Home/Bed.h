#pragma once

#include "engine/core/Math.h"
#include "framework/Input/Focus.h"
#include "store/Game/Furniture/FurnitureInteract.h"

namespace Hollwick {

/// A player can sleep here once the town's businesses have closed, until they open again. A bed that he bought can also
/// be moved.
class Bed : public Velmora::Game::FurnitureInteract {
public:
    Engine::Vec3 pillow{0};                     // in the bed's own space
    Engine::Ref<Engine::SceneObject> lookedAt;  // by somebody lying in the bed

    void OnStart() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    /// By day it only tells when it can be used.
    void Offer(bool isNight);
    /// Gives the player his own view back.
    void GetUp();

    bool isLying = false;
    Trekmont::Focus::Hold view;  // keeps everything else off the screen meanwhile
};

}  // namespace Hollwick
