#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {
class Scene;
class SceneObject;
class Template;
}  // namespace Engine

namespace Velmora {

/// Everybody who may come into the shop; one for each of the people's looks.
const std::vector<Engine::Ref<const Engine::Template>>& CustomerFigures();

/// Customers come from these places, once the shop is open, and leave there. At least five are needed.
void AddCustomers(Engine::Scene& scene, const std::vector<Engine::Vec3>& places);

/// Over the head of a figure `height` metres tall; its CustomerSpeechBubble speaks.
Engine::SceneObject& AddSpeechBubble(Engine::SceneObject& figure, float height = 1.8f);

}  // namespace Velmora
