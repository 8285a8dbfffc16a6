#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
class MeshRenderer;
}  // namespace Engine

namespace Hollwick {

/// Puts a driver, a different one each time, into a car of the town's traffic.
class ChooseHumanCar : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> humanTransform;  // shows the driver
    std::vector<std::shared_ptr<const Engine::Mesh>> humans;

    void OnEnable() override;
};

}  // namespace Hollwick
