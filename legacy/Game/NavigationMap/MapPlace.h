#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Hollwick {

/// Puts its object on the map, with a name and an icon.
class MapPlace : public Engine::Component {
public:
    Engine::Wording name;
    std::string icon;
    Engine::Colour colour;
    bool isOffice = false;  // shows when customers are waiting
};

}  // namespace Hollwick
