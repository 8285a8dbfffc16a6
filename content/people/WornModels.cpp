/*
 * Looks up which mannequin garment stands for a product, takes its mesh from the man's or the
 * woman's model, and joins two meshes where the product is a suit. Joined suits are kept in a
 * static map, so each is put together once; single garments are handed out as the model's own
 * shared mesh.
 */
#include "content/people/WornModels.h"

#include <map>
#include <string>

#include "engine/render/Mesh.h"
#include "engine/render/Model.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora {
namespace {

using MeshRef = std::shared_ptr<const Engine::Mesh>;

/// What the mannequins' wardrobe calls a product's model.
struct Worn {
    const char* garment;
    const char* below = nullptr;  // suits are worn in two pieces
    const char* onMen = nullptr;  // where theirs has another cut
};

const Worn* Find(const std::string& model) {
    static const std::map<std::string, Worn> wardrobe{
        {"beachwear", {"swimsuit", nullptr, "shorts"}},
        {"boxers", {"underwear"}},
        {"bra", {"bra"}},
        {"coat", {"coat"}},
        {"dress", {"dress"}},
        {"hat_beach", {"brim"}},
        {"hat_beanie", {"beanie"}},
        {"hat_brim", {"brim"}},
        {"hat_bucket", {"bucket"}},
        {"hat_cap", {"cap"}},
        {"leggings", {"leggings", nullptr, "trousers"}},
        {"nightgown", {"nightgown"}},
        {"pajamas", {"shirt", "trousers"}},
        {"panties", {"underwear"}},
        {"pants", {"trousers"}},
        {"shirt", {"shirt"}},
        {"shorts", {"shorts"}},
        {"skirt", {"skirt"}},
        {"sweater", {"sweater"}},
        {"sweatshirt", {"sweatshirt"}},
        {"tracksuit", {"sweatshirt", "trousers"}},
        {"tshirt", {"tee"}},
    };
    // The pointer leads into a static map that isn't changed after it is made, so it stays valid.
    const auto found = wardrobe.find(model);
    return found == wardrobe.end() ? nullptr : &found->second;
}

MeshRef Joined(const Engine::Mesh& first, const Engine::Mesh& second) {
    auto both = std::make_shared<Engine::Mesh>();
    both->name = first.name + "+" + second.name;
    both->vertices = first.vertices;
    both->vertices.insert(both->vertices.end(), second.vertices.begin(), second.vertices.end());
    both->indices = first.indices;
    // Indices of the second mesh have to skip the first one's vertices: if the first has 100,
    // index 0 becomes 100. Without this, its triangles would be drawn between points of the first.
    for (const auto index : second.indices)
        both->indices.push_back(index + static_cast<std::uint32_t>(first.vertices.size()));
    both->parts = {{Engine::Shading::Solid, 0, static_cast<std::uint32_t>(both->indices.size())}};
    both->Finish();
    return both;
}

}  // namespace

MeshRef WornModel(const Data::Products::ProductData& product) {
    const auto* worn = Find(product.model);
    if (!worn || product.personType == Game::PersonType::None) return nullptr;
    const bool isMan = product.personType == Game::PersonType::Man;
    const std::string figure = isMan ? "mannequin_man" : "mannequin_woman";
    const auto piece = [&](const char* name) -> MeshRef {
        const auto& meshes = Engine::Model::Load(figure)->meshes;
        const auto found = meshes.find("worn_" + std::string(name));
        return found == meshes.end() ? nullptr : found->second;
    };
    // On a man, "beachwear" becomes worn_shorts and "leggings" becomes worn_trousers; where onMen
    // is null, he gets the same garment name as a woman.
    const auto upper = piece(isMan && worn->onMen ? worn->onMen : worn->garment);
    const auto lower = worn->below ? piece(worn->below) : nullptr;
    // Without an upper piece the result is null, even if the lower one exists. With the upper
    // alone, that mesh is returned as it is.
    if (!upper || !lower) return upper;
    static std::map<std::string, MeshRef> suits;
    // The figure belongs in the key because the same product has another mesh on each mannequin.
    auto& suit = suits[figure + product.model];
    if (!suit) suit = Joined(*upper, *lower);
    return suit;
}

}  // namespace Velmora
