/*
 * Builds a finished product object out of its parts: either a garment and its packet, or a pair of
 * shoes in a lidded box. BuildProduct picks the variant, then measures the parts just added to
 * size one box collider, so the parts must come first. Weight, interaction and product data
 * follow. The packet made on the way is looked up again at the end to link it to the product data.
 */
#include "content/furniture/ProductItem.h"

#include "content/furniture/Movable.h"
#include "content/furniture/Props.h"
#include "content/people/WornModels.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora {
namespace {

using Data::Products::ProductData;
using Engine::SceneObject;
using Engine::Vec3;
using Game::ProductPoses;

Game::ProductsPacket& AddPacket(SceneObject& object, std::string_view model) {
    auto& packet = AddModel(object, model);
    packet.name = "packet";
    // Two slots without a material yet, which replace whatever the renderer had.
    packet.Get<Engine::MeshRenderer>()->SetSharedMaterials(std::vector<std::shared_ptr<Engine::Material>>(2));
    return packet.Add<Game::ProductsPacket>();
}

void BuildGarment(SceneObject& object, const ProductData& product) {
    const bool isHat = product.productsLocation == Game::ProductsLocation::Hat;
    const auto model = "goods_" + product.model;
    auto& garment = AddModel(object, model + (isHat ? "/single" : "/folded"), {}, 0, product.cloth);
    auto& poses = garment.Add<ProductPoses>();
    poses.meshes[ProductPoses::Worn] = WornModel(product);
    // A hat has no hung mesh, so that pose stays unset for it.
    if (!isHat) poses.meshes[ProductPoses::Hung] = Engine::Model::LoadMesh(model + "/hung");

    AddPacket(object, isHat ? model + "/label" : "packet/bag");
}

void BuildShoes(SceneObject& object, const ProductData& product) {
    auto& packet = AddPacket(object, "packet/box");
    // The lid's origin lies 0.122 up and 0.165 towards negative z in the box. As the lid is also
    // capPivot, turning it swings it about that line and not about the middle of the box.
    auto& lid = AddModel(packet.Owner(), "packet/lid", {0, 0.122f, -0.165f});
    packet.shoesBoxCapMeshRenderer = lid.Get<Engine::MeshRenderer>();

    auto& shoes = object.Add<Game::ShoesController>();
    shoes.capPivot = lid;
    constexpr float InBox = 0.95f;
    // Each shoe is an empty holder with the model below it, so the 0.95 scale touches the model
    // and leaves the holder at full size. Both start inactive, 0.094 apart.
    const auto add = [&](Game::ShoesController::Shoe& shoe, const char* name, float x) {
        shoe.object = object.AddChild(name);
        shoe.object->SetLocalPosition({x, 0.015f, -0.04f});
        shoe.model = AddModel(*shoe.object, "goods_" + product.model + "/single", {}, 0, product.cloth);
        shoe.model->SetLocalScale(InBox);
        shoe.object->SetActive(false);
    };
    add(shoes.leftShoes, "left", -0.047f);
    add(shoes.rightShoes, "right", 0.047f);
}

}  // namespace

void BuildProduct(SceneObject& object, const ProductData& product) {
    object.SetLayer(Engine::Layers::Product);
    const bool isShoes = product.productsLocation == Game::ProductsLocation::Shoes;
    if (isShoes) BuildShoes(object, product);
    else BuildGarment(object, product);

    Engine::Bounds bounds;
    // Looks at direct children only and takes their mesh bounds unshifted, which fits because
    // packet and garment sit at the origin. The shoe holders have no renderer of their own and are
    // passed over, as is the lid, a grandchild.
    for (std::size_t i = 0; i < object.ChildCount(); ++i)
        if (const auto* part = object.Child(i).Get<Engine::MeshRenderer>()) bounds.Include(part->mesh->bounds);
    bounds.Include(Vec3(0, product.height, 0));  // a shoe box has a lid, too
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetSize(bounds.Size());
    box.SetCentre(bounds.Centre());
    constexpr float Weight = 0.4f;
    MakeLoose(object, Weight);
    object.Add<Game::ProductsInteractable>().interactType = Trekmont::InteractionType::Collectable;

    auto& info = object.Add<Game::ProductsInfo>();
    const auto* catalogue = ContainerManager::Instance.Get();
    // Without a catalogue the item still has its collider, weight and interaction, but its info
    // names no product.
    if (!catalogue) return;
    info.productScriptableObjects =
        catalogue->baseProductsScriptableObjects->GetProductScriptableObjectBySpecialId(product.specialId);
    info.packetTransform = object.GetInChildren<Game::ProductsPacket>();
    if (catalogue->basePropertyMaterialsScriptableObjects) info.SetPropertyMaterials(*catalogue);
}

}  // namespace Velmora
