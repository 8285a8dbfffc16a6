/*
 * Changes a person who is already dressed: the model's name leads to the parts, which are direct
 * children, and their meshes and cloth colours are replaced in place. The person needs an
 * Animator, with its model set beforehand.
 */
#include "content/people/Uniform.h"

#include <string>

#include "content/data/Palette.h"
#include "engine/animation/Animator.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/Workers/WorkerUniform.h"

namespace Velmora {
namespace {

using Engine::Material;

void Wear(Engine::MeshRenderer& renderer, const std::string& garment, const char* colour) {
    renderer.mesh = Engine::Model::LoadMesh(garment);
    // Colours go into a copy, since writing to the shared material would recolour whoever else
    // wears it. The two cloth slots are replaced and the rest stays as it was.
    auto material = renderer.SharedMaterials().front()->Copy();  // with his own skin
    for (const auto slot : {Material::Main, Material::Second})
        material->slots[slot] = Cloth(colour, colour)->slots[slot];
    renderer.SetSharedMaterial(std::move(material));
}

}  // namespace

void PutOnUniform(Engine::SceneObject& person) {
    const auto& model = person.Get<Engine::Animator>()->model;
    if (!model) return;  // the looks' own file is broken
    auto& uniform = person.Add<Game::WorkerUniform>();
    uniform.personType = model->name == "woman" ? Game::PersonType::Woman : Game::PersonType::Man;
    for (std::size_t i = 0; i < person.ChildCount(); ++i) {
        auto& part = person.Child(i);
        // With the model "woman", a part whose name begins with "woman/top_" passes is("top_").
        const auto is = [&](const char* kind) { return part.name.starts_with(model->name + "/" + kind); };
        if (is("hat_") || is("bag")) part.SetActive(false);
        if (is("bottom_")) Wear(*part.Get<Engine::MeshRenderer>(), model->name + "/bottom_trousers", "charcoal");
        if (!is("top_")) continue;
        uniform.uniformSkinned = part.Get<Engine::MeshRenderer>();
        Wear(*uniform.uniformSkinned, model->name + "/top_tee", "accent");
    }
}

}  // namespace Velmora
