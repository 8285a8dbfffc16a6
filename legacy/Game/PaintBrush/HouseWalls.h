#pragma once

#include <vector>

#include "engine/core/Colour.h"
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
    std::vector<Engine::Colour> colours;  // the first is that of the house as it was built

    /// In the next colour; false in a house that isn't his.
    bool Paint();

    void OnEnable() override;

private:
    void Show();
};

}  // namespace Hollwick
