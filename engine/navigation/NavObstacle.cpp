/*
 * Keeps a hole's owner registered with the NavigationWorld while the component is enabled; the
 * world holds a plain pointer, so Remove has to come before the reset.
 */
#include "engine/navigation/NavObstacle.h"

#include "engine/navigation/NavigationWorld.h"
#include "engine/navigation/PlacedObstacle.h"

namespace Engine {

NavObstacle::NavObstacle() = default;
NavObstacle::~NavObstacle() = default;

void NavObstacle::OnEnable() {
    placed = std::make_unique<PlacedObstacle>(*this);
    NavigationWorld::Get().Add(*placed);
}

void NavObstacle::OnDisable() {
    NavigationWorld::Get().Remove(*placed);
    placed.reset();
}

}  // namespace Engine
