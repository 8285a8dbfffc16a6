#include "engine/physics/Rigidbody.h"

namespace Engine {

// Bodies don't move by themselves yet; they only group colliders.
void Rigidbody::OnEnable() {}
void Rigidbody::OnDisable() {}

}  // namespace Engine
