#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Hollwick {

/// Puts its object on the map.
class MapPlace : public Engine::Component {
public:
    Engine::Wording name;
    std::string icon;
    Engine::Colour colour;
    bool isOffice = false;  // tells when customers wait
};

}  // namespace Hollwick
