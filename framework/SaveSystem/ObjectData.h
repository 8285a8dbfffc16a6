#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/storage/Record.h"
#include "framework/SaveSystem/Guid.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

/// Where an object stands, as seen from its parent.
struct TransformData : Engine::Record {
    Engine::Vec3 Position{0};
    Engine::Quat Rotation = Engine::NoRotation;
    Engine::Vec3 LocalScale{1};

    TransformData() = default;
    explicit TransformData(const Engine::SceneObject& object);
    void Visit(Engine::Fields& fields) override;
};

struct ChildTransformData : Engine::Record {
    std::string GameObjectPath;
    TransformData Transform;
    void Visit(Engine::Fields& fields) override;
};

/// What a component saved, and where it sits: the path is empty for the saved object itself.
struct ComponentData : Engine::Record {
    std::string GameObjectPath;
    std::string ComponentType;
    Engine::ValueList Members;
    void Visit(Engine::Fields& fields) override;
};

/// All that is saved of one object.
struct ObjectData : Engine::Record {
    std::string PrefabID;
    Guid SceneID;
    std::string Name;
    TransformData Transform;
    std::vector<ChildTransformData> ChildTransforms;
    std::vector<ComponentData> Components;
    void Visit(Engine::Fields& fields) override;
};

}  // namespace Trekmont
