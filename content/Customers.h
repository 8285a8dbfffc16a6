#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Velmora {

/// Everybody who may come into the shop; one for each of the people's looks.
const std::vector<Engine::Ref<const Engine::Template>>& CustomerFigures();

/// Over the head of a figure `height` metres tall; its CustomerSpeechBubble speaks.
Engine::SceneObject& AddSpeechBubble(Engine::SceneObject& figure, float height = 1.8f);

}  // namespace Velmora
