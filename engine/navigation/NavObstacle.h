#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// A box that people walk around. It follows its object; while that moves, the hole stays away.
class NavObstacle : public Component {
public:
    Vec3 size{1};
    Vec3 centre{0};

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
