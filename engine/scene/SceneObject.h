#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Object.h"
#include "engine/core/Ref.h"
#include "engine/scene/ComponentType.h"

namespace Engine {

class Scene;
class SceneObject;

/// Is told when an object's world pose may have changed: once, until that pose is read again.
class IPoseWatcher {
public:
    virtual ~IPoseWatcher() = default;
    virtual void OnPoseChanged(SceneObject& object) = 0;
};

/// Whether a look-up also visits objects that are switched off.
enum class Inactive { Skip, Include };
/// Whether an object keeps its place in the world or its pose relative to its parent when the parent changes.
enum class KeepPose { World, Local };

/// A thing in the scene: a name, a pose, children, and the components that make it what it is.
class SceneObject : public Object {
public:
    explicit SceneObject(std::string name);
    ~SceneObject() override;
    std::string Describe() const override;

    std::string name;
    /// One of the 32 numbers in Layers.h.
    int Layer() const { return layer; }
    void SetLayer(int value);
    void SetLayerRecursively(int value);

    // --- components -------------------------------------------------------------------------------------------
    /// Adds a component. On an active object it wakes before this returns; inside a template or a scene builder it
    /// wakes when the building is done, so fields set there are in place by then.
    template <class T>
    T& Add() {
        auto component = std::make_unique<T>();
        auto& added = *component;
        Adopt(std::move(component), ComponentType::Of<T>());
        return added;
    }
    Component& Add(const ComponentType& type);
    /// T may be a class, a base class or an interface; the first found wins, own components in the order they were
    /// added. None when there isn't one.
    template <class T>
    T* Get() const {
        for (const auto& component : components) {
            if (auto* found = Cast<T>(component.get())) return found;
        }
        return nullptr;
    }
    /// The component, added if need be.
    template <class T>
    T& Require() {
        auto* found = Get<T>();
        return found ? *found : Add<T>();
    }
    /// On this object or the nearest ancestor.
    template <class T>
    T* GetInParents() const {
        for (const auto* object = this; object; object = object->parent) {
            if (auto* found = object->Get<T>()) return found;
        }
        return nullptr;
    }
    /// On this object or below it, depth first.
    template <class T>
    T* GetInChildren(Inactive inactive = Inactive::Skip) const {
        if (inactive == Inactive::Skip && !activeSelf) return nullptr;
        if (auto* found = Get<T>()) return found;
        for (const auto& child : children) {
            if (auto* found = child->template GetInChildren<T>(inactive)) return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetAll() const {
        std::vector<T*> found;
        Collect(found);
        return found;
    }
    template <class T>
    std::vector<T*> GetAllInChildren(Inactive inactive = Inactive::Skip) const {
        std::vector<T*> found;
        if (inactive == Inactive::Include || activeSelf) CollectInChildren(found, inactive);
        return found;
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

    // --- switches and life ------------------------------------------------------------------------------------
    /// The object's own switch.
    bool ActiveSelf() const { return activeSelf; }
    /// Its own switch and all its ancestors'.
    bool IsActive() const { return activeInTree; }
    /// Takes effect, with all the enabling and disabling it means, before it returns.
    void SetActive(bool value);
    /// Takes effect at the end of the frame; until then the object can be used. Twice is harmless.
    void Destroy();
    bool IsBeingDestroyed() const { return destroying; }
    /// The object (a root) stays when the scene changes.
    void KeepAcrossScenes();

    // --- tree -------------------------------------------------------------------------------------------------
    SceneObject* Parent() const { return parent; }
    SceneObject& Root();
    void SetParent(SceneObject* newParent, KeepPose keep = KeepPose::World);
    std::size_t ChildCount() const { return children.size(); }
    SceneObject& Child(std::size_t index) const { return *children.at(index); }
    /// A new object that doesn't wake yet: in the playing scene, or below a parent. For Template.
    static SceneObject& AddDormant(std::string name, SceneObject* parent);
    /// An empty child to build on.
    SceneObject& AddChild(std::string childName);
    std::size_t SiblingIndex() const;
    void SetSiblingIndex(std::size_t index);
    /// "door/handle": the first child of each name; none when a name isn't there. An empty path is the object itself.
    SceneObject* Find(std::string_view path) const;
    /// The first child of that name; otherwise the first that a child finds below itself.
    SceneObject* FindDeep(std::string_view wanted) const;
    bool IsBelow(const SceneObject& ancestor) const;

    // --- pose -------------------------------------------------------------------------------------------------
    Vec3 LocalPosition() const { return localPosition; }
    Quat LocalRotation() const { return localRotation; }
    Vec3 LocalEuler() const { return ToEuler(localRotation); }
    Vec3 LocalScale() const { return localScale; }
    void SetLocalPosition(Vec3 value);
    void SetLocalRotation(Quat value);
    void SetLocalEuler(Vec3 degrees) { SetLocalRotation(FromEuler(degrees)); }
    void SetLocalScale(Vec3 value);
    void SetLocalScale(float value) { SetLocalScale(Vec3(value)); }

    Vec3 Position() const { return Vec3(ToWorld()[3]); }
    Quat Rotation() const;
    Vec3 Euler() const { return ToEuler(Rotation()); }
    Vec3 WorldScale() const;
    void SetPosition(Vec3 value);
    void SetRotation(Quat value);
    void SetEuler(Vec3 degrees) { SetRotation(FromEuler(degrees)); }
    void SetPose(Vec3 position, Quat rotation);
    Vec3 Forward() const { return Rotation() * Engine::Forward; }
    Vec3 Right() const { return Rotation() * Engine::Right; }
    Vec3 Up() const { return Rotation() * Engine::Up; }

    const Mat4& ToWorld() const;
    Vec3 PointToWorld(Vec3 local) const { return Vec3(ToWorld() * Vec4(local, 1)); }
    Vec3 PointToLocal(Vec3 world) const;
    /// Rotates and scales, but doesn't move.
    Vec3 VectorToWorld(Vec3 local) const { return Vec3(ToWorld() * Vec4(local, 0)); }
    Vec3 VectorToLocal(Vec3 world) const;
    void Watch(IPoseWatcher& watcher) { watchers.push_back(&watcher); }
    void Unwatch(IPoseWatcher& watcher) { std::erase(watchers, &watcher); }

private:
    friend class Component;
    friend class Scene;
    friend class Template;
    friend class Lifecycle;

    template <class T>
    static T* Cast(Component* component) {
        if (component->destroying) return nullptr;
        return dynamic_cast<T*>(component);
    }
    template <class T>
    void Collect(std::vector<T*>& found) const {
        for (const auto& component : components) {
            if (auto* match = Cast<T>(component.get())) found.push_back(match);
        }
    }
    template <class T>
    void CollectInChildren(std::vector<T*>& found, Inactive inactive) const {
        Collect(found);
        for (const auto& child : children) {
            if (inactive == Inactive::Include || child->activeSelf) child->CollectInChildren(found, inactive);
        }
    }
    void Adopt(std::unique_ptr<Component> component, const ComponentType& type);
    void PoseChanged();
    std::vector<std::unique_ptr<SceneObject>>& Siblings() const;
    std::unique_ptr<SceneObject> Detach();
    void EnterScene(Scene* newScene);

    Scene* scene = nullptr;
    SceneObject* parent = nullptr;
    std::vector<std::unique_ptr<SceneObject>> children;
    std::vector<std::unique_ptr<Component>> components;

    Vec3 localPosition{0};
    Quat localRotation = NoRotation;
    Vec3 localScale{1};
    mutable Mat4 toWorld{1};
    mutable bool toWorldStale = false;
    std::vector<IPoseWatcher*> watchers;

    int layer = 0;
    bool activeSelf = true;
    bool activeInTree = false;
    bool building = false;  // inside a template or scene builder: nothing wakes yet
    bool destroying = false;
};

}  // namespace Engine
