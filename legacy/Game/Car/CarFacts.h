#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// The sign over a car at the dealer's. What it costs is known once the town's prices are there.
class CarFacts : public Engine::Component {
public:
    std::size_t car = 0;  // of the dealer's list
    Engine::Ref<Engine::Label> name, price;

    void OnStart() override;
};

}  // namespace Hollwick
