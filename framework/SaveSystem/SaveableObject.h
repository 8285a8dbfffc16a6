#pragma once

#include <string>
#include <vector>

#include "framework/SaveSystem/GuidComponent.h"
#include "framework/SaveSystem/ObjectData.h"

namespace Trekmont {

/// Belongs on every object that is still there after a save and a load. It saves the object's place, chosen children's
/// places, and what the components on and below it hand over as ISaveableComponent.
class SaveableObject : public GuidComponent {
public:
    using Data = ObjectData;

    /// Restored before all others: the rest relies on it.
    bool mainScriptableObjectSave = false;
    /// The name of the template that makes the object anew. Without one, only what the scene itself holds comes back.
    std::string m_PrefabID;
    /// Stays in the scene when a loaded game doesn't know it. For what is added to the scene after a release.
    bool dontDestroy = false;
    /// There is always one in its scene, never made anew; by its name it finds what was saved of it.
    bool dontSaveTransform = false;
    bool m_SaveInWorldPosition = false;
    bool m_SavePosition = true;
    bool m_SaveRotation = true;
    bool m_SaveScale = false;
    /// The place that counts is the first child's.
    bool isPlayer = false;
    std::vector<Engine::Ref<Engine::SceneObject>> m_ChildrenToSave;

    Data Save() const;
    /// What can't be restored is logged or left out; the rest is.
    void Load(const Data& data);

    /// Out of play (carried, pooled) an object isn't saved; these take it out and back.
    void RegisterSaveable();
    void UnRegisterSaveable();

    void OnWake() override;
    void OnDestroy() override;

    /// "frame/drawer/handle"; empty for the root itself.
    static std::string CalculateTransformPath(const Engine::SceneObject& root, const Engine::SceneObject& target);

private:
    void LoadTransform(const TransformData& data);
    void LoadLocalTransform(Engine::SceneObject& object, const TransformData& data) const;
    /// `index` counts those of the same kind at the same path.
    void LoadComponent(const ComponentData& data, std::size_t index);
    std::vector<Engine::SceneObject*> FindPath(const std::string& path) const;
};

}  // namespace Trekmont
