/*
 * Names the fields under which transforms, components and whole objects go into a saved game; a
 * record that holds others hands them on as fields.
 */
#include "framework/SaveSystem/ObjectData.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

TransformData::TransformData(const Engine::SceneObject& object)
    : Position(object.LocalPosition()), Rotation(object.LocalRotation()), LocalScale(object.LocalScale()) {}

void TransformData::Visit(Engine::Fields& fields) {
    fields("Position", Position)("Rotation", Rotation)("LocalScale", LocalScale);
}

void ChildTransformData::Visit(Engine::Fields& fields) {
    fields("GameObjectPath", GameObjectPath)("TransformData", Transform);
}

void ComponentData::Visit(Engine::Fields& fields) {
    fields("GameObjectPath", GameObjectPath)("ComponentType", ComponentType)("Members", Members);
}

void ObjectData::Visit(Engine::Fields& fields) {
    // Visited as bytes and put back afterwards, so a visit that reads changes SceneID and one that
    // writes leaves it as it was.
    auto id = SceneID.ToBytes();
    fields("PrefabID", PrefabID)("SceneID", id)("Name", Name);
    fields("Transform", Transform)("ChildTransforms", ChildTransforms)("Components", Components);
    SceneID = Guid(id);
}

}  // namespace Trekmont
