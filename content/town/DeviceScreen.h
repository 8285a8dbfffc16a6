#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}
namespace Hollwick {
class Device;
}

namespace Velmora {

/// What every device in the town shows: money at the top left, "Leave" at the top right. The rest goes on `page`, and
/// small things beside the money into `top`.
struct DeviceScreen {
    Engine::SceneObject& page;
    Engine::SceneObject& top;
};
DeviceScreen AddDeviceScreen(Hollwick::Device& device, const char* name);
/// A camera of the device's own, where it is looked at from; both places are the device's local ones.
void AddDeviceView(Hollwick::Device& device, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView = 60);
/// The same for a second look at it; it stays off.
Engine::SceneObject& AddView(Engine::SceneObject& parent, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView = 60);

}  // namespace Velmora
