/*
 * Drives a product through the shop as a state machine: MoveTo switches the place, looks up its
 * rule and applies parent, layer, physics, look, saving and availability to stockers. Delayed
 * steps such as tipping over or wrapping check the place again when they run, because the product
 * may have moved on. Stock is counted once per product and taken back when it is destroyed. After
 * loading, whatever no holder has claimed is dropped on the floor.
 */
#include "store/Game/Products/ProductsInfo.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/ProductPaint/IPaintedDesign.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game {
namespace {

template <class T>
void FindBelow(const Engine::SceneObject& object, Engine::Ref<T>& part) {
    // Keeps a reference that is already set. Inactive children count too, since a packet may be
    // hidden at this time.
    if (!part) part = object.GetInChildren<T>(Engine::Inactive::Include);
}

}  // namespace

void ProductsInfo::OnWake() {
    instanceId = std::to_string(Owner().InstanceId());
    // MoveTo restores this scale, so it is taken before anything shrinks the product.
    size = Owner().LocalScale();
    FindBelow(Owner(), productBoxCollider);
    FindBelow(Owner(), productRigidbody);
    FindBelow(Owner(), skinnedMeshRenderer);
    FindBelow(Owner(), packetTransform);
    FindBelow(Owner(), productInteractable);
    FindBelow(Owner(), shoesController);
}

void ProductsInfo::OnEnable() {
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] {
        // A holder that restored its products has already given them a place; only the rest fall
        // to the floor.
        if (place != ProductPlace::Nowhere) return;
        MoveTo(ProductPlace::Floor);
        LieDown();
    });
}

void ProductsInfo::OnStart() {
    if (Product().isPaintedProduct) return;
    // Gives the product a private copy of its catalogue entry. `ownEntry` keeps the copy alive, as
    // the reference is set from a bare pointer. Painted products go on using the catalogue's
    // entry.
    ownEntry = std::make_shared<Data::Products::ProductScriptableObjects>(*productScriptableObjects);
    productScriptableObjects = ownEntry.get();
}

void ProductsInfo::OnDestroy() {
    // Takes the pointer to this product out of the controller's list before the object is gone.
    SetAisleWorkerCanCollectThis(false);
    // Only what was counted is subtracted, so a product destroyed before AddStock took effect
    // changes nothing.
    if (!VelmoraController::Instance || !isInStock) return;
    VelmoraController::Instance->productsStockCountListHolders.RemoveStockCount(Product().specialId);
}

const Data::Products::ProductData& ProductsInfo::Product() const { return productScriptableObjects->productData; }

bool ProductsInfo::IsWornOn(ProductsLocation location) const { return Product().productsLocation == location; }

ProductSaveData* ProductsInfo::GeneralSaveData() const {
    // Null without a profile, so callers have to check the result.
    auto* profile = PlayerDatabase::Instance();
    return profile ? profile->productsSaveDataHolder.GetProductBySpecialId(Product().specialId) : nullptr;
}

void ProductsInfo::SetAisleWorkerCanCollectThis(bool value) {
    // Setting the same value again does nothing, so the product is never listed twice. The flag
    // changes even when there is no controller to list it.
    if (std::exchange(aisleWorkerCanCollectThis, value) == value) return;
    if (!VelmoraController::Instance) return;
    auto& loose = VelmoraController::Instance->productsListInGrouncd;
    if (value) loose.push_back(this);
    else std::erase(loose, this);
}

std::shared_ptr<Engine::Material> ProductsInfo::PictureMaterial() const {
    const auto& materials = packetTransform->shoesBoxCapMeshRenderer->SharedMaterials();
    // These are the slots where SetPropertyMaterials puts the label: the lid's only material for
    // shoes, the second one of a film packet.
    return materials.at(IsWornOn(ProductsLocation::Shoes) ? 0 : 1);
}

void ProductsInfo::SetPropertyMaterials(const ContainerManager& containerManager) {
    const auto& all = *containerManager.basePropertyMaterialsScriptableObjects;
    const auto label = all.productsPropertScriptableObjects->GetProductPropertyMaterialByProductName(Product().name);
    const bool isBox = IsWornOn(ProductsLocation::Shoes);
    auto& renderer = *packetTransform->Owner().Get<Engine::MeshRenderer>();
    // As many slots as the renderer has now. It needs at least two, because `at` throws otherwise.
    std::vector<std::shared_ptr<Engine::Material>> materials(renderer.SharedMaterials().size());
    if (!isBox) materials.at(0) = all.packetPlasticMat;
    materials.at(1) = label;
    renderer.SetSharedMaterials(std::move(materials));
    if (isBox) packetTransform->shoesBoxCapMeshRenderer->SetSharedMaterial(label);
}

void ProductsInfo::SetPaintableScriptableObjectAndSetTextures() {
    const auto& catalogue = *ContainerManager::Instance;
    // Has to come first: Product() below reads the design and the name from the new entry.
    productScriptableObjects =
        catalogue.baseProductsScriptableObjects->GetProductScriptableObjectBySpecialId(paintedProductSpecialID);
    const auto design = std::dynamic_pointer_cast<IPaintedDesign>(Product().PaintedProductData);
    // Without a design or a garment the material stays, but the packet still gets its new label.
    if (design && skinnedMeshRenderer) {
        auto& garment = *skinnedMeshRenderer->Owner().Get<Engine::MeshRenderer>();
        garment.SetSharedMaterial(design->GetProductMaterialByPaintID());
    }
    SetPropertyMaterials(catalogue);
}

void ProductsInfo::AddStock() {
    AfterReal(1, [this] {
        // The flag is set only if there is a controller, as the left side is tested first. A
        // product marked as in stock during this second isn't counted again.
        if (!VelmoraController::Instance || std::exchange(isInStock, true)) return;
        VelmoraController::Instance->productsStockCountListHolders.AddStockCount(Product().specialId, 1);
    });
}

// --- from place to place ----------------------------------------------------------------------------------------

struct ProductsInfo::PlaceRule {
    enum Body {
        Held,      // no physics
        Standing,  // solid, but doesn't move
        Upright,   // falls straight down
        Free,
    };
    enum Look {
        Packed,
        Bare,  // folded, without its film; shoes stay in their box
        AsIs,  // the holder decides how it looks
        Hidden,
    };

    // A row that names only its place, like that of the bin apart from saving, gets these
    // defaults: held, packed, on the product layer and out of reach for player and stockers.
    ProductPlace place;
    Body body = Held;
    Look look = Packed;
    int layer = Engine::Layers::Product;
    bool isUsable = false;       // the player can pick it up
    bool isCollectable = false;  // stockers can pick it up
    bool isSaved = true;         // as a loose product; otherwise its holder saves it
};

const ProductsInfo::PlaceRule& ProductsInfo::RuleOf(ProductPlace place) {
    using enum ProductPlace;
    using Rule = PlaceRule;
    static constexpr Rule Rules[] = {
        {.place = Nowhere, .body = Rule::Free, .isUsable = true},
        {.place = Floor, .body = Rule::Free, .isUsable = true, .isCollectable = true},
        {.place = Pile, .body = Rule::Standing, .isUsable = true},
        {.place = Hands},  // nothing saves the hands, so it is saved as lying on the floor
        {.place = Display, .look = Rule::AsIs, .isSaved = false},
        {.place = StorageBox, .look = Rule::Hidden, .isSaved = false},
        {.place = Chosen, .look = Rule::AsIs},
        {.place = CustomerHand, .look = Rule::Bare},
        {.place = Basket, .look = Rule::Hidden},
        {.place = Hanger, .look = Rule::AsIs},
        {.place = Counter, .body = Rule::Upright, .layer = Engine::Layers::CounterItem},
        {.place = PlayersCounter, .body = Rule::Upright, .layer = Engine::Layers::CounterActive},
        {.place = Bag, .layer = Engine::Layers::Default},
        {.place = Bin, .isSaved = false},
        {.place = CargoBox, .look = Rule::Bare, .isSaved = false},
    };
    // Found by place, whatever the order of the rows. A place without a row would leave nothing to
    // point to.
    return *std::ranges::find(Rules, place, &Rule::place);
}

void ProductsInfo::MoveTo(ProductPlace to, Engine::SceneObject* holder) {
    const bool staysInSlot = to == ProductPlace::Display || to == ProductPlace::StorageBox;
    // Leaves the slot while the product still has its old place and parent. Going to a display or
    // storage box doesn't trigger this; a product that is merely chosen does leave its slot.
    if (placeableAreaController && !staysInSlot) placeableInteractInfo->CustomerTakedProduct(*this);
    const auto from = std::exchange(place, to);
    // The new place is already set, so the ray in LowerPile skips this product itself. Its
    // position is still the old one, which the ray needs.
    if (from == ProductPlace::Pile) LowerPile();
    const auto& rule = RuleOf(to);
    // Stops movements begun for the old holder. The new holder has to start its own after this
    // call.
    Engine::Tween::Kill(instanceId);
    ShowOutline(false);
    auto& object = Owner();
    object.SetParent(holder);
    object.SetLocalScale(size);  // undoes any shrinking
    object.SetActive(rule.look != PlaceRule::Hidden);
    productInteractable->Owner().SetLayer(rule.layer);
    productInteractable->SetInteractionEnabled(rule.isUsable);
    SetBody(rule);
    SetLook(rule);
    Carryable::FollowHands(object);
    // Registers or unregisters only on a change: from display to basket it registers, from floor
    // to hands nothing happens. Nowhere counts as saved, so a first move to a display unregisters
    // it.
    if (rule.isSaved != RuleOf(from).isSaved) SetSaved(rule.isSaved);
    SetAisleWorkerCanCollectThis(rule.isCollectable);
    // Later moves never start from Nowhere, so this runs for the first place alone.
    if (from == ProductPlace::Nowhere) AddStock();
    // Leaves it a second to fall before its tilt is judged.
    if (rule.body == PlaceRule::Free) After(1, [this] { LieDown(); });
}

// Looks straight up from the removed product and lowers what stood on it by that product's height.
void ProductsInfo::LowerPile() const {
    constexpr float Highest = 3, Aside = 0.01f;
    const auto bottom = Owner().Position();  // the next one's begins above it, however far they overlap
    const auto products = Engine::MaskOf(Engine::Layers::Product);
    for (const auto& hit : Engine::Physics::RaycastAll(bottom, Engine::Up, Highest, products)) {
        const auto* above = hit.object->Get<ProductsInfo>();
        if (!above || above->place != ProductPlace::Pile) continue;
        auto& object = above->Owner();
        const auto place = object.Position();
        // A neighbour 0.03 to the side can be hit by the same ray, but belongs to another pile and
        // stays where it is.
        const bool isOtherPile = std::abs(place.x - bottom.x) > Aside || std::abs(place.z - bottom.z) > Aside;
        // If the removed product is 0.05 high, one at 0.15 comes down to 0.10 and the gap closes.
        if (!isOtherPile) object.SetPosition(place - Engine::Up * Product().height);
    }
}

/// Tips over a product that has come to rest on its edge, or against a wall.
void ProductsInfo::LieDown() {
    // Ends the repeated checks once somebody has picked the product up or placed it.
    if (RuleOf(place).body != PlaceRule::Free) return;
    constexpr float Steep = 0.8f, Falling = 0.3f;
    const auto up = Owner().Up();
    // The up vector has a y of 1 when lying flat, -1 upside down and 0 on edge. Below 0.8 it leans
    // by more than about 37 degrees.
    const bool isSteep = std::abs(up.y) < Steep;
    const bool rests = productRigidbody->Velocity() == Engine::Vec3(0);
    if (rests && !isSteep) return;
    if (rests) {
        // Turns to the nearer flat side: with a y of -0.3 it ends up face down instead of rolling
        // right over.
        const Engine::Quat over(up, up.y < 0 ? -Engine::Up : Engine::Up);
        Engine::Tween::Rotate(Owner(), over * Owner().Rotation(), Falling).SetId(instanceId);
    }
    // Checks again each second while it moves or has just been tipped, as it may come to rest on
    // an edge again.
    After(1, [this] { LieDown(); });
}

void ProductsInfo::ReturnToShop() {
    MoveTo(ProductPlace::Floor);
    // Set after MoveTo, which leaves the position alone. One unit above the point, it drops onto
    // it.
    Owner().SetPosition(VelmoraController::Instance->itemSpawnPoint->Position() + Engine::Up);
}

void ProductsInfo::SetBody(const PlaceRule& rule) {
    constexpr int FallsStraight = Engine::FreezeRotation | Engine::FreezePositionX | Engine::FreezePositionZ;
    productRigidbody->SetConstraints(rule.body == PlaceRule::Upright ? FallsStraight : Engine::FreezeNone);
    // A standing product is kinematic but keeps its collider, so that others can rest on it; a
    // held one loses both motion and collisions.
    productRigidbody->SetKinematic(rule.body == PlaceRule::Held || rule.body == PlaceRule::Standing);
    productBoxCollider->SetEnabled(rule.body != PlaceRule::Held);
}

void ProductsInfo::SetLook(const PlaceRule& rule) {
    // A holder that decides the look has its own poses, and a hidden product is inactive anyway.
    if (rule.look == PlaceRule::AsIs || rule.look == PlaceRule::Hidden) return;
    if (shoesController) {
        shoesController->ShoesMoveStartPos();
        // Shoes return here for bare places too, so their box stays visible.
        return ShowPacket(true);
    }
    auto* garment = skinnedMeshRenderer.Get();
    const bool isPacked = rule.look == PlaceRule::Packed;
    // Only a posed garment that is to be wrapped needs the short wait; an already folded one gets
    // its film at once.
    const float folding = isPacked && garment && garment->IsPosed() ? 0.1f : 0;  // folded first, then wrapped
    if (garment) garment->ChangeTo(ProductPoses::Folded, folding);
    if (folding == 0) return ShowPacket(isPacked);
    After(folding, [this] {
        // Within that tenth of a second it may have reached a display, where the film would cover
        // the garment.
        if (RuleOf(place).look == PlaceRule::Packed) ShowPacket(true);
    });
}

void ProductsInfo::SetSaved(bool value) const {
    auto* saved = Owner().Get<Trekmont::SaveableObject>();
    if (!saved) return;
    if (value) saved->RegisterSaveable();
    else saved->UnRegisterSaveable();
}

void ProductsInfo::ShowPacket(bool value) { packetTransform->Owner().SetActive(value); }

void ProductsInfo::ShowOutline(bool value) const {
    auto* outline = Owner().Get<OutlinableZumo>();
    if (!outline) return;
    if (value) outline->ActiveOutline(false);
    else outline->DisableOutline();
}

// --- saving -----------------------------------------------------------------------------------------------------

Engine::ValueList ProductsInfo::SaveMembers() {
    // Once set, the mark stays, even if the current entry isn't painted.
    isPaintedProduct |= Product().isPaintedProduct;
    // LoadMembers reads these by index, so the order must stay the same in both.
    return {isPaintedProduct, paintedProductSpecialID};
}

void ProductsInfo::LoadMembers(const Engine::ValueList& members) {
    isPaintedProduct = members.at(0).As<bool>();
    paintedProductSpecialID = members.at(1).As<std::string>();
    // Needs the id read just above to find the design.
    if (isPaintedProduct) SetPaintableScriptableObjectAndSetTextures();
    // Keeps it from falling during loading; the next MoveTo sets the body by its rule.
    productRigidbody->SetKinematic(true);  // until it is put back in its place
    // Something this far down has fallen out of the world, so it isn't brought back.
    if (Owner().Position().y < -1000) Owner().Destroy();
}

}  // namespace Velmora::Game
