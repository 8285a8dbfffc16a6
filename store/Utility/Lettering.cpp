/*
 * Spells a word with one child object per character, in a row along x that is then shifted so its
 * middle is at the owner.
 */
#include "store/Utility/Lettering.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

void Lettering::SetText(const std::string& value) {
    if (text == value) return;
    text = value;
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) Owner().Child(i).Destroy();

    constexpr float Gap = 0.04f;
    // Minus one gap puts the first letter at x 0. Two letters 1 wide stand at 0 and -1.04, and
    // width ends at 2.04, without an outer gap.
    float width = -Gap;
    std::vector<Engine::SceneObject*> letters;
    for (const char letter : text) {
        auto& object = Owner().AddChild(std::string(1, letter));
        auto& renderer = object.Add<Engine::MeshRenderer>();
        renderer.mesh = Engine::Model::LoadMesh("letters/" + object.name);
        if (material) renderer.SetSharedMaterial(material);
        object.SetLocalPosition({-width - Gap, 0, 0});  // a model's own x runs to the reader's left
        width += renderer.mesh->bounds.Size().x + Gap;
        letters.push_back(&object);
    }
    for (auto* letter : letters) letter->SetLocalPosition(letter->LocalPosition() + Engine::Vec3(width * 0.5f, 0, 0));
}

}  // namespace Velmora
