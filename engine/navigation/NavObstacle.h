#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {

class PlacedObstacle;

/// A box that people walk around. It follows its object; while that moves, the hole stays away.
class NavObstacle : public Component {
public:
    NavObstacle();
    ~NavObstacle() override;

    Vec3 size{1};
    Vec3 centre{0};

    void OnEnable() override;
    void OnDisable() override;

private:
    std::unique_ptr<PlacedObstacle> placed;  // while enabled
};

}  // namespace Engine
