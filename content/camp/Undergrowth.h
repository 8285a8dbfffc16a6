#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::BuildingSystem {
class Buildable;
}

namespace Velmora {

/// Plants that one walks through. None grows through what is built there.
class Undergrowth : public Engine::Component {
public:
    void OnEnable() override;

private:
    void GiveWay(const Trekmont::BuildingSystem::Buildable& piece);
};

}  // namespace Velmora
