#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"

namespace Trekmont::WorldManagement {

/// Lets people walk within these bounds, once everything in the scene is in its place.
class NavMeshBaker : public Engine::Component {
public:
    Engine::NavSettings bounds;

    void OnStart() override { Engine::Navigation::Bake(bounds); }
};

}  // namespace Trekmont::WorldManagement
