/*
 * Builds a pile of render-only copies that stands for the inactive products in a box. Show works
 * out how many layers the pile should have, removes or adds layers at its upper end, and moves the
 * top to match. AddLayer makes one layer from a product's mesh and packet, so the number of layers
 * may be far below the number of products.
 */
#include "store/Game/PlaceableController/StoredGoods.h"

#include <algorithm>
#include <cmath>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {
namespace {

using Engine::MeshRenderer;
using Engine::SceneObject;
using Engine::Vec3;

constexpr const char* Film = "film";  // visible on the top one only

/// The mesh of a folded garment, or of a shoe box.
std::shared_ptr<const Engine::Mesh> LookOf(const ProductsInfo& product) {
    const auto* poses = product.skinnedMeshRenderer.Get();
    return poses ? poses->LookOf(ProductPoses::Folded) : product.packetTransform->Owner().Get<MeshRenderer>()->mesh;
}

MeshRenderer& AddLikeness(SceneObject& parent, const MeshRenderer& original) {
    const auto& model = original.Owner();
    auto& object = parent.AddChild(model.name);
    object.SetLocalPosition(model.LocalPosition());
    object.SetLocalScale(model.LocalScale());
    auto& renderer = object.Add<MeshRenderer>();
    renderer.mesh = original.mesh;
    renderer.SetSharedMaterials(original.SharedMaterials());
    renderer.castsShadow = false;
    return renderer;
}

}  // namespace

void StoredGoods::Show(const std::vector<Engine::Ref<ProductsInfo>>& goods) {
    // Products that are set but inactive count as stored; empty entries and active products don't.
    const auto isStored = [](const auto& product) { return product && !product->Owner().ActiveSelf(); };
    const auto first = std::ranges::find_if(goods, isStored);
    std::size_t wanted = 0;
    float step = 0;
    if (first != goods.end()) {
        step = (*first)->Product().height;
        // The number of layers that fit: the lowest takes its full mesh height, each further one a
        // step. Room 1, mesh 0.25 and step 0.25 give 1 + 3 = 4. With 4 of 16 stored, fullness is
        // 0.5, so 2 layers are wanted, and never more than there are products.
        const float fit = 1 + std::max(0.0f, std::floor((room.y - LookOf(**first)->bounds.Size().y) / step));
        const auto stored = static_cast<float>(std::ranges::count_if(goods, isStored));
        const float fullness = std::sqrt(stored / static_cast<float>(capacity));  // grows fastest with the first few
        wanted = static_cast<std::size_t>(std::min(stored, std::ceil(fit * fullness)));
    }
    // Layers still wanted stay untouched. If nothing is stored, wanted is 0, so first, which is
    // then the end, isn't dereferenced.
    for (; layers.size() > wanted; layers.pop_back()) layers.back()->Destroy();
    while (layers.size() < wanted) AddLayer(**first);
    for (const auto& layer : layers) {
        if (auto* film = layer->Find(Film)) film->SetActive(layer == layers.back());
    }
    top->SetLocalPosition({0, step * static_cast<float>(wanted), 0});
}

void StoredGoods::AddLayer(const ProductsInfo& product) {
    constexpr float Turns[] = {2, -4, 3, -2, 4};  // makes the pile slightly untidy
    auto& layer = Owner().AddChild("layer");
    layer.SetLocalPosition({0, product.Product().height * static_cast<float>(layers.size()), 0});
    layer.SetLocalEuler({0, Turns[layers.size() % std::size(Turns)], 0});
    const auto look = LookOf(product);
    const Vec3 size = look->bounds.Size();
    // One factor for all axes keeps the proportions, and 1 as the limit keeps small goods from
    // growing: 0.5 wide in a room of 0.4 gives 0.8.
    layer.SetLocalScale(std::min({1.0f, room.x / size.x, room.z / size.z}));  // wide hats are made to fit

    const auto& packet = *product.packetTransform;
    auto& wrapping = AddLikeness(layer, *packet.Owner().Get<MeshRenderer>());
    if (product.skinnedMeshRenderer) {
        // The copy starts with the original's mesh, which is replaced by the folded one. The
        // wrapping gets its name here so that Show can find it.
        AddLikeness(layer, *product.skinnedMeshRenderer->Owner().Get<MeshRenderer>()).mesh = look;
        wrapping.Owner().name = Film;
    } else {
        AddLikeness(wrapping.Owner(), *packet.shoesBoxCapMeshRenderer);
    }
    Carryable::FollowHands(layer);
    layers.emplace_back(layer);
}

}  // namespace Velmora::Game
