#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {

class PlacedObstacle;

/// A box that people walk around. It follows its object; while that moves, there is no hole in the mesh.
class NavObstacle : public Component {
public:
    NavObstacle();
    ~NavObstacle() override;

    Vec3 size{1};
    Vec3 centre{0};
    /// People only walk through where the way round is much longer: others often stand there.
    bool isPassable = false;

    void OnEnable() override;
    void OnDisable() override;

private:
    std::unique_ptr<PlacedObstacle> placed;  // while enabled
};

}  // namespace Engine
