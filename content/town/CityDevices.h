#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// What one uses in the street: the bank's machine, the bus line, the newspaper stand, garages.
void AddCityDevices(Engine::Scene& scene);

}  // namespace Velmora
