/*
 * Turns an object into an ObjectData and back. Save notes its pose, the members of the components
 * on and below it, and the poses of chosen children, each under a path of names. Load follows
 * these paths down again, adds components that are missing, and sets the children's poses last.
 * Since siblings may share a name, a component is found by its path, its type and its number among
 * equals, so the order of saving has to match that of the search.
 */
#include "framework/SaveSystem/SaveableObject.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <string_view>

#include "engine/core/Guard.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Trekmont {
namespace {

using Engine::Component;
using Engine::SceneObject;

/// A damaged number in a pose would spread through the physics of the whole scene.
bool IsSound(const TransformData& data) {
    constexpr float Farthest = 1e6f;
    for (int i = 0; i < 3; ++i) {
        // Written as a negated "less than" so that NaN, for which every comparison is false, is
        // refused as well.
        if (!(std::abs(data.Position[i]) < Farthest && std::abs(data.LocalScale[i]) < Farthest)) return false;
    }
    return std::abs(glm::length(data.Rotation) - 1) < 0.01f;
}

/// The object's own components count even while it is switched off.
std::vector<ISaveableComponent*> SavedComponents(const SceneObject& object) {
    // The order matters: Load numbers components of the same path and type as they come from here.
    auto found = object.GetAll<ISaveableComponent>();
    for (std::size_t i = 0; i < object.ChildCount(); ++i) {
        const auto below = object.Child(i).GetAllInChildren<ISaveableComponent>();
        found.insert(found.end(), below.begin(), below.end());
    }
    return found;
}

/// All that the path can mean, in tree order: siblings may share a name.
void CollectPath(SceneObject& from, std::string_view path, std::vector<SceneObject*>& found) {
    // A namesake on its way out would otherwise be counted and shift the numbers of those after
    // it.
    if (from.IsBeingDestroyed()) return;
    if (path.empty()) return found.push_back(&from);
    // Of "frame/drawer/handle", end is 5 and the rest "drawer/handle". Of "handle" alone, find
    // gives npos, both limits become 6 and the rest is empty, which ends the descent one level
    // below.
    const auto end = std::min(path.find('/'), path.size());
    const auto rest = path.substr(std::min(end + 1, path.size()));
    for (std::size_t i = 0; i < from.ChildCount(); ++i) {
        if (from.Child(i).name == path.substr(0, end)) CollectPath(from.Child(i), rest, found);
    }
}

/// The component of that saved name, the first or a later one, added when its object has none. A file may only add
/// components that save themselves.
ISaveableComponent* RequireComponent(const std::vector<SceneObject*>& objects, const std::string& savedName,
                                     std::size_t index) {
    const auto* type = Engine::ComponentType::Find(savedName);
    if (!type) return nullptr;
    const auto isWanted = [type](const auto& component) { return &component->Type() == type; };
    // Runs on across the namesakes: with two drawers that hold one such component each, index 1
    // passes the first drawer's and returns the second's.
    std::size_t passed = 0;
    for (const auto* object : objects) {
        for (const auto& component : object->Components()) {
            if (isWanted(component) && passed++ == index) return dynamic_cast<ISaveableComponent*>(component.get());
        }
    }
    // Nothing has that number, so the namesake at the same position gets a new component, unless
    // it has one of the type already. With a single object, index 1 therefore adds nothing.
    if (index >= objects.size() || std::ranges::any_of(objects[index]->Components(), isWanted)) return nullptr;
    // Makes a trial instance and drops it, so that a type without the interface is refused before
    // the object is changed.
    if (!type->create || !dynamic_cast<ISaveableComponent*>(type->create().get())) return nullptr;
    return dynamic_cast<ISaveableComponent*>(&objects[index]->Add(*type));
}

}  // namespace

void SaveableObject::OnWake() {
    GuidComponent::OnWake();
    if (auto* levels = LevelManager::Instance()) levels->RegisterSaveable(*this);
}

void SaveableObject::OnDestroy() {
    GuidComponent::OnDestroy();
    // The result doesn't matter: an object may be out of play when it is destroyed.
    if (auto* levels = LevelManager::Instance()) levels->Forget(*this);
}

void SaveableObject::RegisterSaveable() {
    auto* levels = LevelManager::Instance();
    if (!levels) return;
    if (mainScriptableObjectSave) levels->RegisterMainScriptableSaveable(*this);
    else levels->RegisterSaveable(*this);
}

void SaveableObject::UnRegisterSaveable() {
    if (auto* levels = LevelManager::Instance()) levels->UnregisterSaveable(*this);
}

// --- saving ---------------------------------------------------------------------------------------------------

std::string SaveableObject::CalculateTransformPath(const SceneObject& root, const SceneObject& target) {
    if (&target == &root) return "";
    std::string path = target.name;
    // Grows from the bottom up: "handle", "drawer/handle", "frame/drawer/handle". The root's own
    // name stays out.
    for (auto* above = target.Parent(); above && above != &root; above = above->Parent()) {
        path = above->name + "/" + path;
    }
    return path;
}

SaveableObject::Data SaveableObject::Save() const {
    auto& object = Owner();
    Data data;
    data.PrefabID = m_PrefabID;
    data.SceneID = GetGuid();
    data.Name = object.name;
    data.Transform = TransformData(object);
    if (m_SaveInWorldPosition) {  // its parent may be gone after the load
        data.Transform.Position = object.Position();
        data.Transform.Rotation = object.Rotation();
    }
    // Replaces either position from above with the child's place in the world; LoadTransform puts
    // it back there. The rotation is still the object's own.
    if (isPlayer && object.ChildCount() > 0) data.Transform.Position = object.Child(0).Position();

    for (auto* saved : SavedComponents(object)) {
        auto& component = dynamic_cast<Component&>(*saved);
        const auto& type = component.Type().savedName;
        // RequireComponent looks the type up by this name, so an entry without it could never be
        // loaded.
        if (type.empty()) {
            Engine::Log::Error("not saved: the component has no registered name", &component);
            continue;
        }
        // The entry is added only once it is complete, so a component that throws in SaveMembers
        // leaves no half of one behind.
        Engine::Guarded(&component, "save", [&] {
            ComponentData entry;
            entry.Members = saved->SaveMembers();
            entry.GameObjectPath = CalculateTransformPath(object, component.Owner());
            entry.ComponentType = type;
            data.Components.push_back(std::move(entry));
        });
    }
    for (const auto& child : m_ChildrenToSave) {
        if (!child) continue;
        ChildTransformData entry;
        entry.GameObjectPath = CalculateTransformPath(object, *child);
        entry.Transform = TransformData(*child);
        data.ChildTransforms.push_back(std::move(entry));
    }
    return data;
}

// --- loading --------------------------------------------------------------------------------------------------

void SaveableObject::Load(const Data& data) {
    // The name goes first because FindPath compares paths with it.
    Owner().name = data.Name;
    SetGuid(data.SceneID);
    LoadTransform(data.Transform);
    // Counts the entries of one path and type: the first gets index 0, the next 1, and so on.
    std::map<std::pair<std::string, std::string>, std::size_t> loaded;
    for (const auto& component : data.Components) {
        LoadComponent(component, loaded[{component.GameObjectPath, component.ComponentType}]++);
    }
    // After the components, so that a saved pose prevails over one that LoadMembers sets.
    for (const auto& child : data.ChildTransforms) {
        const auto objects = FindPath(child.GameObjectPath);
        if (!objects.empty()) LoadLocalTransform(*objects.front(), child.Transform);
    }
}

std::vector<SceneObject*> SaveableObject::FindPath(const std::string& path) const {
    std::vector<SceneObject*> found;
    // The object's own name, like the empty path, means the object itself.
    CollectPath(Owner(), path == Owner().name ? "" : path, found);
    return found;
}

void SaveableObject::LoadComponent(const ComponentData& data, std::size_t index) {
    const auto objects = FindPath(data.GameObjectPath);
    if (objects.empty()) return;
    Engine::Guarded(objects.front(), "load", [&] {
        if (auto* component = RequireComponent(objects, data.ComponentType, index))
            component->LoadMembers(data.Members);
        else Engine::Log::Warning("the game no longer saves " + data.ComponentType, objects.front());
    });
}

void SaveableObject::LoadTransform(const TransformData& data) {
    // One bad number discards the whole pose, and the object stays where the scene or its template
    // put it.
    if (!IsSound(data)) return;
    auto& object = Owner();
    LoadLocalTransform(object, data);
    // The call above took world values for local ones; these lines set them right. The scale is
    // local in either case.
    if (m_SavePosition && m_SaveInWorldPosition) object.SetPosition(data.Position);
    if (m_SaveRotation && m_SaveInWorldPosition) object.SetRotation(data.Rotation);
    // Has to be last, as moving the object takes its child along.
    if (isPlayer && object.ChildCount() > 0) object.Child(0).SetPosition(data.Position);
}

void SaveableObject::LoadLocalTransform(SceneObject& object, const TransformData& data) const {
    // Checked here too, since the children's poses come straight from Load.
    if (!IsSound(data)) return;
    if (m_SavePosition) object.SetLocalPosition(data.Position);
    if (m_SaveRotation) object.SetLocalRotation(data.Rotation);
    if (m_SaveScale) object.SetLocalScale(data.LocalScale);
}

}  // namespace Trekmont
