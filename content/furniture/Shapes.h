#pragma once

#include <memory>

namespace Engine {
class Mesh;
}

namespace Velmora {

/// A metre high and wide, about its centre. Flattened it is a disc.
std::shared_ptr<const Engine::Mesh> Cylinder();

}  // namespace Velmora
