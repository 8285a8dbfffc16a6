#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Health, energy, hunger and thirst as they are in the shop: there, and saved, but never getting less.
void AddQuietNeeds(Engine::SceneObject& object);
/// The same outdoors: the player gets tired, hungry and thirsty, falls hurt, and he can die. Needs an athletic body.
void AddNeeds(Engine::SceneObject& object);
/// He can lie down and wake up rested.
void AddSleep(Engine::SceneObject& object);

}  // namespace Velmora
