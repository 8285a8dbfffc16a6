#pragma once

#include "content/computer/ComputerParts.h"

namespace Engine {
class Scene;
}

namespace Velmora {

void AddCleaningCompany(Engine::Scene& scene);
/// The page where its people are unlocked and sent to the player's houses.
ComputerParts::Window& AddCleanersPage(Engine::SceneObject& windows);

}  // namespace Velmora
