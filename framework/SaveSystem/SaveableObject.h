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
    /// The template that the object is made from again. Without one, it only comes back if the scene itself has it.
    std::string m_PrefabID;
    /// Stays in the scene when a loaded game doesn't know it. For objects that are added to the scene after a release.
    bool dontDestroy = false;
    /// The scene always has exactly one, which is never made anew and can find its saved data by name.
    bool dontSaveTransform = false;
    bool m_SaveInWorldPosition = false;
    bool m_SavePosition = true;
    bool m_SaveRotation = true;
    bool m_SaveScale = false;
    /// Saves the position of its first child instead of its own.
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
