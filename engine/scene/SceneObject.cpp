/*
 * Keeps the scene tree and works out world poses on demand. An object is owned by its parent's
 * child list or, if it is a root, by its scene's root list, so moving it means detaching it,
 * changing parent and scene, and inserting it again, in that order. Changing a pose only marks
 * cached matrices as stale, from the object downwards; ToWorld rebuilds them when they are read.
 * Changes that may switch something on or off end in Lifecycle::Refresh, which does the waking and
 * enabling.
 */
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/Scenes.h"

namespace Engine {

SceneObject::SceneObject(std::string name) : name(std::move(name)) {}
SceneObject::~SceneObject() = default;

std::string SceneObject::Describe() const { return parent ? parent->Describe() + "/" + name : name; }

void SceneObject::SetLayer(int value) { layer = std::clamp(value, 0, 31); }
void SceneObject::SetLayerRecursively(int value) {
    SetLayer(value);
    for (const auto& child : children) child->SetLayerRecursively(value);
}

// --- components -----------------------------------------------------------------------------------------------

Component& SceneObject::Add(const ComponentType& type) {
    // The type needs a create function; Describe leaves it null for classes without a default
    // constructor.
    auto component = type.create();
    auto& added = *component;
    Adopt(std::move(component), type);
    return added;
}

// Owner and type are set before Refresh because Lifecycle reads both, and the component is already
// in the list, so its wake step can find it through Get.
void SceneObject::Adopt(std::unique_ptr<Component> component, const ComponentType& type) {
    auto& added = *component;
    added.owner = this;
    added.type = &type;
    components.push_back(std::move(component));
    Lifecycle::Refresh(added);
}

// --- switches and life ----------------------------------------------------------------------------------------

void SceneObject::SetActive(bool value) {
    if (activeSelf == value) return;
    activeSelf = value;
    Lifecycle::Refresh(*this);
}

void SceneObject::Destroy() { Lifecycle::Destroy(*this); }

void SceneObject::KeepAcrossScenes() {
    if (parent) {
        Log::Warning("only a root object can be kept across scenes", this);
        return;
    }
    if (!scene || scene == &Scenes::Kept()) return;
    // Detach comes before EnterScene: a root finds its list through its scene, so with the new
    // scene set it would be looked up in the wrong one.
    auto self = Detach();
    EnterScene(&Scenes::Kept());
    Scenes::Kept().roots.push_back(std::move(self));
}

// --- tree -----------------------------------------------------------------------------------------------------

SceneObject& SceneObject::Root() {
    auto* object = this;
    while (object->parent) object = object->parent;
    return *object;
}

// A root needs its scene set before this is called.
std::vector<std::unique_ptr<SceneObject>>& SceneObject::Siblings() const {
    return parent ? parent->children : scene->roots;
}

// Hands over ownership: whoever drops the result deletes the object with everything below it.
// Parent and scene keep their old values until the caller changes them.
std::unique_ptr<SceneObject> SceneObject::Detach() {
    auto& siblings = Siblings();
    const auto place = siblings.begin() + static_cast<std::ptrdiff_t>(SiblingIndex());
    auto self = std::move(*place);
    siblings.erase(place);
    return self;
}

void SceneObject::EnterScene(Scene* newScene) {
    // A branch shares one scene, so if the top is already there, everything below it is too.
    if (scene == newScene) return;
    scene = newScene;
    for (const auto& child : children) child->EnterScene(newScene);
}

void SceneObject::SetParent(SceneObject* newParent, KeepPose keep) {
    if (newParent == parent) return;
    if (newParent && (newParent == this || newParent->IsBelow(*this))) {
        Log::Error("an object can't hang below itself", this);
        return;
    }
    // The world pose has to be read before the move, as it is worked out through the old parent.
    // Reading it also clears the stale mark, so PoseChanged below does tell the watchers.
    const Vec3 position = Position();
    const Quat rotation = Rotation();
    // Below a parent that is scaled to nothing, its own scale is all that is left of it.
    const bool isVanished = parent && parent->WorldScale() == Vec3(0);
    const Vec3 worldScale = isVanished ? localScale : WorldScale();

    auto* newScene = newParent ? newParent->scene : scene;
    auto self = Detach();
    parent = newParent;
    EnterScene(newScene);
    Siblings().push_back(std::move(self));

    if (keep == KeepPose::World) {
        const Vec3 parentScale = parent ? parent->WorldScale() : Vec3(1);
        for (int axis = 0; axis < 3; ++axis) {
            // A world scale of 6 below a new parent scaled by 4 becomes a local 1.5. Where the
            // parent's scale is 0 there is nothing to divide by, and the world value is kept.
            localScale[axis] = parentScale[axis] != 0 ? worldScale[axis] / parentScale[axis] : worldScale[axis];
        }
        PoseChanged();
        SetPose(position, rotation);
    } else {
        PoseChanged();
    }
    Lifecycle::Refresh(*this);
}

SceneObject& SceneObject::AddDormant(std::string name, SceneObject* parent) {
    auto object = std::make_unique<SceneObject>(std::move(name));
    auto& added = *object;
    added.parent = parent;
    added.scene = parent ? parent->scene : &Scenes::Active();
    // The parent's pose may not be the identity, so the matrix a new object starts with can't
    // count as current.
    added.toWorldStale = true;
    added.building = true;
    added.Siblings().push_back(std::move(object));
    return added;
}

SceneObject& SceneObject::AddChild(std::string childName) {
    auto& added = AddDormant(std::move(childName), this);
    added.layer = layer;
    // Must be cleared before Refresh, which treats an object still being built as inactive.
    added.building = false;
    Lifecycle::Refresh(added);
    return added;
}

std::size_t SceneObject::SiblingIndex() const {
    const auto& siblings = Siblings();
    const auto place = std::ranges::find(siblings, this, &std::unique_ptr<SceneObject>::get);
    return static_cast<std::size_t>(place - siblings.begin());
}

void SceneObject::SetSiblingIndex(std::size_t index) {
    // The index counts without the object itself: in a, b, c, moving a to 1 gives b, a, c. Too
    // large an index puts it last.
    auto self = Detach();
    auto& siblings = Siblings();
    siblings.insert(siblings.begin() + std::min(index, siblings.size()), std::move(self));
}

SceneObject* SceneObject::Find(std::string_view path) const {
    auto* object = const_cast<SceneObject*>(this);
    // "door/handle" looks for door, then for handle below it, and ends when the path is empty.
    // "door/" therefore gives the door itself.
    while (!path.empty()) {
        const auto slash = path.find('/');
        const auto step = path.substr(0, slash);
        const auto child = std::find_if(object->children.begin(), object->children.end(),
                                        [step](auto& candidate) { return candidate->name == step; });
        if (child == object->children.end()) return nullptr;
        object = child->get();
        path = slash == std::string_view::npos ? std::string_view() : path.substr(slash + 1);
    }
    return object;
}

SceneObject* SceneObject::FindDeep(std::string_view wanted) const {
    for (const auto& child : children) {
        if (child->name == wanted) return child.get();
    }
    for (const auto& child : children) {
        if (auto* found = child->FindDeep(wanted)) return found;
    }
    return nullptr;
}

bool SceneObject::IsBelow(const SceneObject& ancestor) const {
    // Starts at the parent, so an object isn't below itself; SetParent checks that case
    // separately.
    for (const auto* object = parent; object; object = object->parent) {
        if (object == &ancestor) return true;
    }
    return false;
}

// --- pose -----------------------------------------------------------------------------------------------------

void SceneObject::PoseChanged() {
    // While a pose is stale, everything below is stale too, and the watchers know already.
    if (toWorldStale) return;
    // Marked before the watchers are told, so one that reads the pose at once gets the new one.
    toWorldStale = true;
    for (auto* watcher : watchers) watcher->OnPoseChanged(*this);
    for (const auto& child : children) child->PoseChanged();
}

const Mat4& SceneObject::ToWorld() const {
    if (toWorldStale) {
        // Scaling the rotation's columns makes scale apply first, then rotation, then position.
        // Only this object and its ancestors become current; children stay stale until they are
        // read.
        Mat4 local = glm::mat4_cast(localRotation);
        local[0] *= localScale.x;
        local[1] *= localScale.y;
        local[2] *= localScale.z;
        local[3] = Vec4(localPosition, 1);
        toWorld = parent ? parent->ToWorld() * local : local;
        toWorldStale = false;
    }
    return toWorld;
}

void SceneObject::SetLocalPosition(Vec3 value) {
    localPosition = value;
    PoseChanged();
}
void SceneObject::SetLocalRotation(Quat value) {
    localRotation = value;
    PoseChanged();
}
void SceneObject::SetLocalScale(Vec3 value) {
    localScale = value;
    PoseChanged();
}

Quat SceneObject::Rotation() const { return parent ? parent->Rotation() * localRotation : localRotation; }
// Multiplied axis by axis, so rotations between the objects don't count.
Vec3 SceneObject::WorldScale() const { return parent ? parent->WorldScale() * localScale : localScale; }

void SceneObject::SetPosition(Vec3 value) {
    if (!parent) return SetLocalPosition(value);
    // A parent without an inverse gives infinities or NaN; one of them in any axis is enough to
    // make the sum below not finite.
    const Vec3 local = parent->PointToLocal(value);
    // Below a parent that is scaled to nothing, all places are the same.
    SetLocalPosition(std::isfinite(local.x + local.y + local.z) ? local : Vec3(0));
}
void SceneObject::SetRotation(Quat value) {
    // Undoes the parent's turn: with the parent at 90 degrees about an axis, a wanted 120 about
    // the same axis is stored as 30.
    SetLocalRotation(parent ? glm::inverse(parent->Rotation()) * value : value);
}
void SceneObject::SetPose(Vec3 position, Quat rotation) {
    SetPosition(position);
    SetRotation(rotation);
}

// The last component, 1 here and 0 for vectors, decides whether the object's position counts. For
// an unrotated object at x = 10 with scale 2, a world x of 14 becomes 2 as a point and 7 as a
// vector.
Vec3 SceneObject::PointToLocal(Vec3 world) const { return Vec3(glm::inverse(ToWorld()) * Vec4(world, 1)); }
Vec3 SceneObject::VectorToLocal(Vec3 world) const { return Vec3(glm::inverse(ToWorld()) * Vec4(world, 0)); }

}  // namespace Engine
