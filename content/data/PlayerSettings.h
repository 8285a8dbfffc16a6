#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The player's settings as they are at first.
void AddPlayerSettings(Engine::SceneObject& object);

/// Volumes that have a mixer group of their own, by their place in the profile.
enum class MixerSlot { Effects, Music, Interface };

}  // namespace Velmora
