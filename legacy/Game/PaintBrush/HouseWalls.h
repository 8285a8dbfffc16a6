#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

/// The walls inside a house. In his own, the player gives them another colour.
class HouseWalls : public Engine::Component {
public:
    int houseNo = 0;
    Engine::Ref<Engine::MeshRenderer> walls;

    /// In the next colour; false in a house that isn't his.
    bool Paint();

    void OnEnable() override;

private:
    void Show();
};

}  // namespace Hollwick
