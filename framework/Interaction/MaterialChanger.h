#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Trekmont {

struct MaterialChangerInfo;

/// Gives an object a second look. Objects with the same materials share their highlighted copies.
class MaterialChanger : public Engine::Component {
public:
    std::shared_ptr<const MaterialChangerInfo> m_Info;  // without it, both looks are the same

    void SetMaterialWithEffects() { SetMaterials(true); }
    void SetDefaultMaterial() { SetMaterials(false); }
    /// One material all over, until one of the two looks is set again.
    void SetOverrideMaterial(std::shared_ptr<Engine::Material> material);

    void OnWake() override { SetupMaterials(); }
    void OnStart() override { AssignSurfaceIdentityToGameobject(); }

protected:
    using Renderers = std::vector<Engine::MeshRenderer*>;
    /// Those on and below the object.
    virtual Renderers GetAllRenderers() const;

private:
    using MaterialList = std::vector<std::shared_ptr<Engine::Material>>;
    struct MaterialSetup {
        MaterialList DefaultMaterials;
        MaterialList MaterialsWithEffects;
    };
    struct RendererSetup {
        Engine::Ref<Engine::MeshRenderer> Renderer;
        std::shared_ptr<const MaterialSetup> Setup;
    };

    void SetupMaterials();
    std::shared_ptr<const MaterialSetup> SetupFor(const MaterialList& materials) const;
    void SetMaterials(bool withEffects);
    /// Lets it sound the same whatever it looks like.
    void AssignSurfaceIdentityToGameobject();

    std::vector<RendererSetup> m_Renderers;
    bool awakeInitiliaded = false;
};

}  // namespace Trekmont
