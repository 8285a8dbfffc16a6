/*
 * Makes objects by running a stored recipe on a dormant object and refreshing it afterwards, so
 * nothing wakes half built. Each template enters itself in a map by name while it lives, and Find
 * reads that map.
 */
#include "engine/scene/Template.h"

#include <map>

#include "engine/core/Log.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"

namespace Engine {
namespace {

std::map<std::string, const Template*, std::less<>>& Names() {
    // Made on first use and never destroyed, so static templates can enter and leave it in
    // whatever order they are created and destroyed.
    static auto* names = new std::map<std::string, const Template*, std::less<>>;
    return *names;
}

}  // namespace

Template::Template(std::string templateName, Build build) : name(std::move(templateName)), build(std::move(build)) {
    if (!Names().try_emplace(name, this).second) Log::Error("two templates are named " + name);
}

Template::~Template() {
    const auto known = Names().find(name);
    // A second template of the same name never got the entry, so it must not remove the first
    // one's.
    if (known != Names().end() && known->second == this) Names().erase(known);
}

const Template* Template::Find(std::string_view name) {
    const auto found = Names().find(name);
    return found == Names().end() ? nullptr : found->second;
}

SceneObject& Template::Make(SceneObject* parent) const {
    auto& object = SceneObject::AddDormant(name, parent);
    Lifecycle::Build(object, build);
    Lifecycle::Refresh(object);
    return object;
}

SceneObject& Template::Make(Vec3 position, Quat rotation, SceneObject* parent) const {
    return Make(position, rotation, parent, nullptr);
}

SceneObject& Template::Make(Vec3 position, Quat rotation, SceneObject* parent, const Build& configure) const {
    auto& object = SceneObject::AddDormant(name, parent);
    Lifecycle::Build(object, [&](SceneObject& dormant) {
        build(dormant);
        // After the recipe, so this pose replaces one set there; configure comes last and can
        // change both.
        dormant.SetPose(position, rotation);
        if (configure) configure(dormant);
    });
    Lifecycle::Refresh(object);
    return object;
}

const SceneObject& Template::Prototype() const {
    if (!prototype) {
        prototype = std::make_unique<SceneObject>(name);
        Lifecycle::Build(*prototype, build);
    }
    return *prototype;
}

}  // namespace Engine
