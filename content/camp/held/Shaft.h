#pragma once

namespace Engine {
class SceneObject;
}
namespace Trekmont::WieldableSystem {
class ShaftedProjectile;
}

namespace Velmora::HeldParts {

/// What is shot or thrown sticks where it hits, until somebody pulls it out. The object's origin is the tip, and it
/// lies along the way it flies.
Trekmont::WieldableSystem::ShaftedProjectile& AddShaft(Engine::SceneObject& object, float length, float mass);

}  // namespace Velmora::HeldParts
