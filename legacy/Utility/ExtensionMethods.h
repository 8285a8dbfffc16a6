#pragma once

namespace Engine {
class NavPath;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// What can be seen, and what can be reached.
class ExtensionMethods {
public:
    /// Whether somebody at `transform` can walk all the way to `target`. Keep `path` for the next time: asking again is
    /// cheap then. It also holds the way to the nearest point when there is no whole one.
    static bool NavmeshPathCompleted(const Engine::SceneObject& transform, const Engine::SceneObject& target,
                                     Engine::NavPath& path);

    static bool ZumoIsVisibleToCamera(const Engine::SceneObject& transform);
};

}  // namespace Velmora
