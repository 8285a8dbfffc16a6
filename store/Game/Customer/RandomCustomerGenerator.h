#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Velmora::Game {

/// Makes each customer look a little different, every time he appears.
class RandomCustomerGenerator : public Engine::Component {
public:
    bool randomizeHair = false;
    bool randomizeBeard = false;
    Engine::Ref<Engine::MeshRenderer> upperBodyDressSkinnedMeshRenderer;
    std::vector<std::shared_ptr<Engine::Material>> materialList;  // what it may be made of
    Engine::Ref<Engine::MeshRenderer> headSkinned;
    std::vector<Engine::Ref<Engine::SceneObject>> hairList;
    std::vector<Engine::Ref<Engine::SceneObject>> beardList;
    Engine::Ref<Engine::SceneObject> glasses;

    void OnEnable() override;

private:
    void SetRandomMaterial();
    void SetRandomBlendShapes();
};

}  // namespace Velmora::Game
