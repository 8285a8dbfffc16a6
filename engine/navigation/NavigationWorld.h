#pragma once

#include <memory>
#include <vector>

#include "engine/navigation/NavMesh.h"

namespace Engine {

class NavAgent;
class PlacedObstacle;

/// The mesh, the obstacles that cut holes into it, and the agents that walk on it.
class NavigationWorld {
public:
    static NavigationWorld& Get();

    /// None until something was baked.
    const NavMesh* Mesh() const { return mesh.get(); }
    unsigned Version() const { return version; }
    void Bake(const NavSettings& settings);
    void Clear();
    void UpdateNow();

    void Add(PlacedObstacle& obstacle) { obstacles.push_back(&obstacle); }
    void Remove(PlacedObstacle& obstacle);
    void Add(NavAgent& agent) { agents.push_back(&agent); }
    void Remove(NavAgent& agent) { std::erase(agents, &agent); }

    void Step(float seconds);

private:
    void MoveAgents(float seconds);

    std::unique_ptr<NavMesh> mesh;
    unsigned version = 0;
    std::vector<PlacedObstacle*> obstacles;
    std::vector<NavAgent*> agents;
};

}  // namespace Engine
