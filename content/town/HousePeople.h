#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "legacy/Game/Player/WifeUI.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Velmora {

/// The people who live in the town, or want to. Each can own a house, look for one, or rent it.
const std::vector<Engine::Ref<const Engine::Template>>& HousePeople();
/// Over the head of somebody who waits for the player; switched off.
Engine::SceneObject& AddWaitingSign(Engine::SceneObject& person, const char* icon);

/// The people who can live with the player.
std::vector<Hollwick::WifeUI> Partners();

}  // namespace Velmora
