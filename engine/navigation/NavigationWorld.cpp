/*
 * Owns the mesh and steps all that depends on it. In a step the obstacles first add or remove
 * their holes, then the mesh works off some of the cuts, and then the agents move, so that they
 * walk on the newest mesh. The version grows with each change, which makes stored paths check
 * themselves.
 */
#include "engine/navigation/NavigationWorld.h"

#include <algorithm>
#include <limits>

#include "engine/navigation/NavAgent.h"
#include "engine/navigation/PlacedObstacle.h"

namespace Engine {

NavigationWorld& NavigationWorld::Get() {
    // Never deleted, so that it is still there for whatever unregisters while the program ends.
    static auto* world = new NavigationWorld;
    return *world;
}

void NavigationWorld::Bake(const NavSettings& settings) {
    Clear();
    mesh = std::make_unique<NavMesh>(settings);
    UpdateNow();
}

void NavigationWorld::UpdateNow() {
    if (!mesh) return;
    for (auto* obstacle : obstacles) obstacle->UpdateNow(*mesh);
    if (mesh->Update(std::numeric_limits<int>::max())) ++version;
}

void NavigationWorld::Clear() {
    // An obstacle that still believed in its hole would not cut one into the next mesh.
    for (auto* obstacle : obstacles) obstacle->Forget();
    mesh.reset();
    ++version;
}

void NavigationWorld::Remove(PlacedObstacle& obstacle) {
    if (mesh) obstacle.Close(*mesh);
    std::erase(obstacles, &obstacle);
}

void NavigationWorld::Step(float seconds) {
    constexpr int TilesPerFrame = 1;  // about half a millisecond
    if (!mesh || seconds <= 0) return;
    for (auto* obstacle : obstacles) obstacle->Update(*mesh, seconds);
    if (mesh->Update(TilesPerFrame)) ++version;
    MoveAgents(seconds);
}

void NavigationWorld::MoveAgents(float seconds) {
    // In order of x, so that those nearby are found by looking a little to either side.
    std::stable_sort(agents.begin(), agents.end(),
                     [](auto* a, auto* b) { return a->nextPosition.x < b->nextPosition.x; });
    for (std::size_t i = 0; i < agents.size(); ++i) agents[i]->Step(seconds, agents, i);
}

}  // namespace Engine
