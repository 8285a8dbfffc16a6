#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "legacy/Game/City/DayNightCycle.h"

namespace Engine {
class Mesh;
}

namespace Hollwick {

/// Lit windows, and the light of lamps on walls and pavement: nothing by day, one mesh for the evening and one for the
/// night. Belongs beside the MeshRenderer that shows them.
class ShinesInTheDark : public Engine::Component {
public:
    std::shared_ptr<const Engine::Mesh> evening, night;

    void OnEnable() override;

private:
    void Show(Darkness darkness);
};

}  // namespace Hollwick
