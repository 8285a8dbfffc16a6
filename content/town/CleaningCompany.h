#pragma once

#include "content/computer/ComputerParts.h"

namespace Engine {
class Scene;
}

namespace Velmora {

void AddCleaningCompany(Engine::Scene& scene);
/// Where its people are unlocked and sent to the player's houses.
ComputerParts::Window& AddCleanersPage(Engine::SceneObject& windows);

}  // namespace Velmora
