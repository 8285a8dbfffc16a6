#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Trekmont::BuildingSystem {

/// A piece that can be built.
class Placeable : public Engine::Component {
public:
    std::string m_PlaceableName;  // empty: its template's
    int m_PlaceableId = 0;
};

}  // namespace Trekmont::BuildingSystem
