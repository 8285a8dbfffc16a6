#pragma once

#include <vector>

#include "engine/text/Wording.h"

namespace Engine {
class SceneObject;
}
namespace Hollwick {
class RadialMenu;
}

namespace Velmora {

struct RadialMenuChoice {
    const char* name;  // an entry of the ring's table
    const char* icon;
    Engine::Wording note = "";
};
/// A ring of choices in the middle of a device's page.
Hollwick::RadialMenu& AddRadialMenu(Engine::SceneObject& page, const char* table,
                                    const std::vector<RadialMenuChoice>& choices);

}  // namespace Velmora
