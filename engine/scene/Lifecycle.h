#pragma once

#include <functional>
#include <vector>

namespace Engine {

class Component;
class Scene;
class SceneObject;

/// The one place where objects and components wake, start, stop and go. Everything that switches something on or off
/// changes its flag and then asks for Refresh.
class Lifecycle {
public:
    /// Applies changed switches to these objects and everything below them: wakes all, then enables all.
    static void Refresh(const std::vector<SceneObject*>& changed);
    static void Refresh(SceneObject& changed);
    static void Refresh(Component& changed);

    /// Runs `build` while nothing on `object` can wake, then wakes it.
    static void Build(SceneObject& object, const std::function<void(SceneObject&)>& build);

    static void Destroy(SceneObject& object);
    static void Destroy(Component& component);
    /// Does what Destroy asked for.
    static void DestroyPending();
    /// Nothing wakes in that scene from then on.
    static void DestroyAll(Scene& scene);

    static void StepStart();
    static void StepFixed();
    static void StepFrame();
    static void StepLateFrame();

private:
    static void UpdateActive(SceneObject& object, std::vector<SceneObject*>& switchedOn,
                             std::vector<SceneObject*>& switchedOff);
    static void Wake(Component& component);
    static void Enable(Component& component);
    static void Disable(Component& component);
    static void Remove(SceneObject& object);
    static void TellDestroyed(SceneObject& object);
    static void Retire(SceneObject& object);
};

}  // namespace Engine
