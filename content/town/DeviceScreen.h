#pragma once

#include <memory>
#include <string_view>
#include "engine/core/Math.h"

namespace Engine {
class Material;
class Scene;
class SceneObject;
}  // namespace Engine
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
/// The player's money, on a dark ground.
void AddMoney(Engine::SceneObject& row);
/// A camera of the device's own, where it is looked at from; both places are the device's local ones.
void AddDeviceView(Hollwick::Device& device, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView = 60);
/// The same for a second look at it; it stays off.
Engine::SceneObject& AddView(Engine::SceneObject& parent, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView = 60);

/// Fills the page like a computer's screen, with a dark bar behind what lies along the top. Returns what is below it.
Engine::SceneObject& AddBrightPage(const DeviceScreen& screen);

/// In the street, looking along `yaw`; solid, and ready to be used.
Engine::SceneObject& AddStreetThing(Engine::Scene& scene, const char* name, Engine::Vec3 place, float yaw,
                                    std::string_view model, std::shared_ptr<Engine::Material> look);

}  // namespace Velmora
