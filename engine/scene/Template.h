#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Math.h"
#include "engine/core/Object.h"

namespace Engine {

class SceneObject;

/// A recipe for scene objects, written in C++:
///
///     const Template Stool("Stool", [](SceneObject& object) {
///         object.Add<MeshRenderer>().mesh = Model::LoadMesh("stool");
///         object.Add<BoxCollider>().SetSize({0.4f, 0.5f, 0.4f});
///     });
///
/// Each Make runs the recipe again, so nothing is shared by accident and nothing has to be cloned.
class Template : public Object {
public:
    using Build = std::function<void(SceneObject&)>;

    Template(std::string name, Build build);
    ~Template() override;

    const std::string& Name() const { return name; }
    /// Wakes and enables the new object before returning; it starts before its first frame. An object that the recipe
    /// leaves inactive wakes when it is first activated.
    SceneObject& Make(SceneObject* parent = nullptr) const;
    SceneObject& Make(Vec3 position, Quat rotation = NoRotation, SceneObject* parent = nullptr) const;
    /// `configure` runs after the recipe and before anything wakes.
    SceneObject& Make(Vec3 position, Quat rotation, SceneObject* parent, const Build& configure) const;

    /// An object that never wakes and is in no scene: for reading authored values.
    const SceneObject& Prototype() const;

    /// By name, for saved games; none when there is no such template.
    static const Template* Find(std::string_view name);

private:
    std::string name;
    Build build;
    mutable std::unique_ptr<SceneObject> prototype;
};

}  // namespace Engine
