#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Velmora::Game {

/// Turns an object into a hologram and back.
class MaterialChangerHWK : public Engine::Component {
public:
    /// Remembers the materials of everything below `root`.
    void Setup(Engine::SceneObject& root);
    void Setup(const std::vector<Engine::MeshRenderer*>& renderers);
    void SetMaterialEffect(const std::shared_ptr<Engine::Material>& material);
    /// 1 shows the full effect, less makes it more transparent.
    void FadeEffect(float share);
    void SetDefaulthMaterials();

private:
    struct MaterialChangeDefaultMaterials {
        Engine::Ref<Engine::MeshRenderer> renderer;
        std::vector<std::shared_ptr<Engine::Material>> defaultMaterial;
    };
    void ShowAll(const std::shared_ptr<Engine::Material>& material);
    void ShowWriting(bool value) const;

    std::vector<MaterialChangeDefaultMaterials> defaultMaterials;
    std::shared_ptr<Engine::Material> effect;
    float shown = 1;  // strength of the effect
};

}  // namespace Velmora::Game
