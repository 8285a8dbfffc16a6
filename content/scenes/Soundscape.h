#pragma once

#include "engine/core/Math.h"

namespace Engine {
class AudioSource;
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// A loop that belongs to a place.
Engine::AudioSource& AddAmbience(Engine::SceneObject& place, const char* clip);
/// The sounds outdoors: that clip by day, and those of the night.
Engine::SceneObject& AddOutdoorAmbience(Engine::Scene& scene, const char* day);
/// The town all around, and muffled by the walls of a room.
void AddTownSounds(Engine::Scene& scene);
/// The street outside by day and night, and the people inside; both are heard from the door.
void AddSoundscape(Engine::Scene& scene, Engine::Vec3 door);

}  // namespace Velmora
