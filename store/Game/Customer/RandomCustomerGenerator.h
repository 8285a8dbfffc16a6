#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Velmora::Game {

/// Gives each customer a look that differs from the others present, every time he appears; but not when a saved game
/// brings him back.
class RandomCustomerGenerator : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    bool randomizeHair = false;
    bool randomizeBeard = false;
    Engine::Ref<Engine::MeshRenderer> upperBodyDressSkinnedMeshRenderer;
    std::vector<std::shared_ptr<Engine::Material>> materialList;  // possible materials for the clothes
    Engine::Ref<Engine::MeshRenderer> headSkinned;
    std::vector<Engine::Ref<Engine::SceneObject>> hairList;
    std::vector<Engine::Ref<Engine::SceneObject>> beardList;
    Engine::Ref<Engine::SceneObject> glasses;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void SetRandomMaterial();
    void SetRandomBlendShapes();
};

}  // namespace Velmora::Game
