#pragma once

#include <vector>

#include "store/Game/Opener/Openable.h"

namespace Velmora::Game {

/// A box with flaps that open visibly. Saved games remember them.
class BoxOpenable : public Openable {
public:
    struct Flap {
        Engine::Ref<Engine::SceneObject> hinge;
        Engine::Vec3 openEuler{0};
    };
    std::vector<Flap> flaps;
    float seconds = 0.35f;

    void Open() override;
    void Close() override;
    void ResetOpenable() override;
    void OnGameLoad() override;

private:
    void Swing(bool open);
};

}  // namespace Velmora::Game
