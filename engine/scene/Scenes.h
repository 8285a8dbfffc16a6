#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// A tree of objects that are built and destroyed together.
class Scene {
public:
    explicit Scene(std::string name);
    ~Scene();

    /// An empty root object, to build on; it wakes with the scene.
    SceneObject& Add(std::string objectName);

    const std::string& Name() const { return name; }
    const std::vector<std::unique_ptr<SceneObject>>& Roots() const { return roots; }

private:
    friend class SceneObject;
    friend class Lifecycle;
    friend class Scenes;

    std::string name;
    std::vector<std::unique_ptr<SceneObject>> roots;
    bool building = false;
};

/// The list of the game's scenes, and the one that is playing.
class Scenes {
public:
    using Build = std::function<void(Scene&)>;

    /// Scenes are known by name and by the order in which they were registered.
    static void Register(std::string name, Build build);
    static int Count();
    static std::string NameOf(int index);
    /// -1 when there is none; letter case doesn't matter.
    static int IndexOf(std::string_view name);

    /// Replaces the playing scene at the end of this frame: the old one is destroyed whole, then the new one is built,
    /// wakes, is enabled, and starts. False for an unknown index or name, which is logged and ignored.
    static bool Load(int index);
    static bool Load(std::string_view name);
    static bool IsLoading();
    /// Of the current load, 0..1; 1 when there is none.
    static float Progress();

    static int ActiveIndex();
    static const std::string& ActiveName();
    static inline StaticEvent<int> OnLoaded;

    /// An empty object in the playing scene.
    static SceneObject& Add(std::string name);
    /// Searches active objects, also those that haven't woken yet, in tree order.
    template <class T>
    static T* FindFirst() {
        for (auto* scene : All()) {
            for (const auto& root : scene->Roots()) {
                if (auto* found = root->GetInChildren<T>()) return found;
            }
        }
        return nullptr;
    }
    template <class T>
    static std::vector<T*> FindAll() {
        std::vector<T*> found;
        for (auto* scene : All()) {
            for (const auto& root : scene->Roots()) {
                for (auto* component : root->GetAllInChildren<T>()) found.push_back(component);
            }
        }
        return found;
    }
    /// The first object of that name, active or not: root by root, and below each as FindDeep searches.
    static SceneObject* FindObject(std::string_view name);

    /// Objects kept across scenes first, then the playing scene.
    static std::vector<Scene*> All();
    /// Ends everything, kept objects too: their destroy steps run.
    static void Shutdown();

    static Scene& Active();
    static Scene& Kept();
    /// Called by the Loop at the end of a frame.
    static void ChangeIfAsked();
};

}  // namespace Engine
