/*
 * Turns finished paintings into saved designs and puts them to use as catalogue products, uniforms
 * and the shopping bag. Saving a painting and loading a game end in the same steps: PutInCatalogue
 * and LoadPaint for products, DressWorkers for uniforms, FindBag for the bag. Slots and designs
 * live in two holders that are saved together; a slot names its design by paint ID, and the design
 * names its slot by index. Whatever needs a finished picture registers with WhenRead instead of
 * waiting for it.
 */
#include "store/Game/ProductPaint/ProductPaintsManager.h"

#include "engine/core/Log.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game::ProductPaint {
namespace {

using Data::Products::ProductScriptableObjects;
using Engine::Material;

/// The painting on its background colour, for materials without a colour of their own.
Engine::Texture Grounded(const Material& painted) {
    const auto& picture = *painted.texture;
    const auto ground = painted.slots[Material::Main].ToRgba8();
    auto pixels = picture.Pixels();
    for (std::size_t i = 0; i < pixels.size(); i += 4) {
        const int cover = pixels[i + 3];
        for (int channel = 0; channel < 3; ++channel) {
            // The multiplication binds first, then the shift, then the mask, so channel 2 is read
            // from bits 16 to 23.
            const int below = static_cast<int>(ground >> channel * 8 & 255);
            // Adding 127 rounds to the nearest value instead of down. Paint 200 with cover 128 on
            // ground 100 gives (25600 + 12700 + 127) / 255 = 150.
            pixels[i + channel] =
                static_cast<std::uint8_t>((pixels[i + channel] * cover + below * (255 - cover) + 127) / 255);
        }
        // The ground is mixed in already; keeping the old alpha would apply the transparency a
        // second time.
        pixels[i + 3] = 255;
    }
    return {picture.Width(), picture.Height(), std::move(pixels)};
}

}  // namespace

void ProductPaintsManager::OnWake() {
    Instance = this;
    IProductPaintsManager::Instance = this;
    // If a saved game was loaded before waking, its holders must survive, so empty ones are only
    // created otherwise.
    if (loaded) return;
    productDesignSlotDatas = std::make_shared<ProductDesignSlotsHolder>();
    productDesignSlotDatas->Link(*baseSlotScriptableObject);
    paintDatasHolder = std::make_shared<PaintedProductDatasHolder>();
}

/// The design and its catalogue entry refer to each other, and would never be freed.
void ProductPaintsManager::ReleaseDesigns() {
    // A load or the destruction of the component may come before OnWake has created the holder.
    if (!paintDatasHolder) return;
    for (const auto& design : paintDatasHolder->paintList) design->ProductScriptableObjectInstanced.reset();
}

/// One picture a frame, because uploading it to the graphics chip takes time.
void ProductPaintsManager::OnFrame() {
    // Icons of the slots go first, then the designs, then bag and uniforms. The first Deliver that
    // returns true ends the work for this frame.
    for (const auto& slot : productDesignSlotDatas->productDesignSlotDataList) {
        if (slot->productMarketIconBase64.Deliver()) return;
    }
    for (const auto& design : paintDatasHolder->paintList) {
        if (design->base64.Deliver()) return;
    }
    auto& all = *paintDatasHolder;
    for (auto* picture :
         {&all.shoppingBagPaintData->base64, &all.maleWorkerPaintData->base64, &all.femaleWorkerPaintData->base64}) {
        if (picture->Deliver()) return;
    }
}

// --- products -----------------------------------------------------------------------------------------------------

void ProductPaintsManager::SaveProductDesign(int slotIndex, const ProductScriptableObjects& product, int colorMatIndex,
                                             const Material& painted, const Engine::Texture& marketIcon) {
    // A negative index becomes a huge one in the cast, so at() throws for it just as for an index
    // past the end.
    auto& slot = *productDesignSlotDatas->productDesignSlotDataList.at(static_cast<std::size_t>(slotIndex));
    slot.selectedModelScriptableObjectSpecialId = product.productData.specialId;
    slot.SaveCustomize(PaintedPicture(marketIcon));
    auto design = paintDatasHolder->GetPaintByID(slot.lastPaintSpecialID);
    // A slot that has a design keeps the same object and ID, and is overwritten below. Otherwise
    // an empty design is stored first and then fetched by its new ID.
    if (!design) {
        slot.lastPaintSpecialID = paintDatasHolder->SaveNewPaint({});
        design = paintDatasHolder->GetPaintByID(slot.lastPaintSpecialID);
    }
    design->base64 = PaintedPicture(*painted.texture);
    design->metalic = painted.metallic;
    design->smoothness = painted.smoothness;
    design->colorMatIndex = colorMatIndex;
    design->slotIndex = slotIndex;
    // Restore looks this ID up among the paintable garments. When a design is painted over, the ID
    // of the original garment therefore has to stay.
    if (!product.productData.isPaintedProduct) {
        design->SelectedProductScriptableObjectSpecialID = product.productData.specialId;
    }
    const ProductScriptableObjects garment = product;  // a copy: the entry may be the one that is removed
    // This has to happen before PutInCatalogue, which overwrites the design's reference to its old
    // entry.
    PaintedProductDatasHolder::RemoveScriptableObjectFromList(*design);
    PutInCatalogue(design, garment);
    // LoadPaint needs the new entry and returns early without one, so it follows PutInCatalogue.
    LoadPaint(slotIndex);
    OnProductDesigned();
}

// Serves new and loaded designs alike. The product is copied into an entry of the design's own, so
// the settings made here don't reach the garment that was passed in.
void ProductPaintsManager::PutInCatalogue(const std::shared_ptr<PaintSaveData>& design,
                                          const ProductScriptableObjects& product) {
    const auto& slots = baseSlotScriptableObject->allPaintSlotDataList;
    // The index may come from a saved game. One that is too large gives no asset, and so does -1,
    // which the cast turns into the largest size_t.
    const auto index = static_cast<std::size_t>(design->slotIndex);
    design->PaintSlotScriptableObject = index < slots.size() ? slots[index].get() : nullptr;

    design->ProductScriptableObjectInstanced = std::make_shared<ProductScriptableObjects>(product);
    auto& entry = design->ProductScriptableObjectInstanced->productData;
    entry.PaintedProductData = design;
    const auto cloth =
        productPaintSettingsScriptableObject->ClothOf(entry.personType, entry.productsType, design->colorMatIndex);
    // If the settings offer no cloth for this person, kind of garment and colour, the design keeps
    // the cloth of the copied product.
    design->cloth = cloth ? cloth : entry.cloth;
    // The old material shows the former cloth and picture, so it must not pass to the new entry.
    design->InstancedMaterial = nullptr;
    PaintedProductDatasHolder::UpdateProductScriptableObjectSettings(*design);
    PaintedProductDatasHolder::AddScriptableObjectToProductList(*design);
}

// Rebuilds what isn't saved from the garment's ID. If no garment has that ID, the design stays in
// the list without an entry, and LoadPaint skips it.
void ProductPaintsManager::Restore(const std::shared_ptr<PaintSaveData>& design) {
    const auto& garments = *basePaintableProductsScriptableObjecet;
    const auto* garment =
        garments.GetProductScriptableObjectBySpecialId(design->SelectedProductScriptableObjectSpecialID);
    if (garment) PutInCatalogue(design, *garment);
}

/// Uses the design's icon in the computer and on the packet's label.
void ProductPaintsManager::LoadPaint(int slotIndex) {
    // The index isn't checked here: SaveProductDesign has already passed it through at(), and
    // LoadMembers counts within the list.
    auto& slot = *productDesignSlotDatas->productDesignSlotDataList[static_cast<std::size_t>(slotIndex)];
    const auto design = paintDatasHolder->GetPaintByID(slot.lastPaintSpecialID);
    if (!design || !design->ProductScriptableObjectInstanced) return;
    const auto& labels = *ContainerManager::Instance->basePropertyMaterialsScriptableObjects;
    const auto entry = design->ProductScriptableObjectInstanced;
    const auto label =
        labels.productsPropertScriptableObjects->GetProductPropertyMaterialByProductName(entry->productData.name);
    // The entry holds the design, whose slot holds this picture: a strong reference would be circular.
    slot.productMarketIconBase64.WhenRead([entry = std::weak_ptr(entry), label](const PaintedPicture::Texture& icon) {
        // The entry may be gone by the time the picture is read; the label still gets the icon
        // then.
        if (const auto shown = entry.lock()) shown->productData.marketIcon.texture = icon;
        if (!label) return;
        label->texture = icon;
        label->textureOffset = Engine::Vec2(0);
        label->textureScale = Engine::Vec2(1);
    });
}

// --- uniforms and bag ---------------------------------------------------------------------------------------------

void ProductPaintsManager::SaveWorkerDesign(PersonType wearer, const Material& painted) {
    auto& uniform = paintDatasHolder->WorkerPaintOf(wearer);
    uniform.base64 = PaintedPicture(*painted.texture);
    uniform.metalic = painted.metallic;
    uniform.smoothness = painted.smoothness;
    DressWorkers(wearer);
}

// Runs after a save and after a load. Cloth and material are reset even if there is no picture,
// but only a designed uniform raises the event.
void ProductPaintsManager::DressWorkers(PersonType wearer) {
    auto& uniform = paintDatasHolder->WorkerPaintOf(wearer);
    const auto& offers = *productPaintSettingsScriptableObject;
    uniform.personType = wearer;
    uniform.cloth = wearer == PersonType::Man ? offers.maleWorkerTshirtMaterial : offers.femaleWorkerTshirtMaterial;
    // GetWorkerMaterial returns an existing material as it is, so the old one must go before the
    // call below.
    uniform.DestroyMaterial();
    if (uniform.base64.IsEmpty()) return;
    uniform.GetWorkerMaterial();  // so that the event's listeners find a material with the picture
    uniform.base64.WhenRead([wearer](const PaintedPicture::Texture&) { OnWorkerUniformCustomized(wearer); });
}

std::shared_ptr<Material> ProductPaintsManager::GetWorkerMaterial(PersonType wearer) const {
    auto& uniform = paintDatasHolder->WorkerPaintOf(wearer);
    return uniform.base64.IsEmpty() ? nullptr : uniform.GetWorkerMaterial();
}

void ProductPaintsManager::SaveShoppingBagDesign(const Data::ProductPaint::PaintableShoppingBagData& model,
                                                 int colorMatIndex, const Material& painted) {
    auto& bag = *paintDatasHolder->shoppingBagPaintData;
    // The colour is mixed into the picture because FindBag puts the first colour material under
    // every bag, whatever colorMatIndex is.
    bag.base64 = PaintedPicture(Grounded(painted));
    bag.shoppingBagPrefabID = model.ID;
    bag.colorMatIndex = colorMatIndex;
    FindBag();
}

// Finds the model again by its saved ID, so the ID must be set before the call. Dropping the
// material makes the next request build one with the current picture.
void ProductPaintsManager::FindBag() {
    auto& bag = *paintDatasHolder->shoppingBagPaintData;
    const auto& offers = *productPaintSettingsScriptableObject;
    bag.PaintableShoppingBagData = offers.GetShoppingBagByID(bag.shoppingBagPrefabID);
    const auto& colours = offers.shoppingBagColorMaterialList;
    bag.cloth = colours.empty() ? nullptr : colours.front();
    bag.DestroyMaterial();
}

std::optional<DesignedBag> ProductPaintsManager::GetDesignedBag() const {
    auto& bag = *paintDatasHolder->shoppingBagPaintData;
    // A picture alone isn't enough: if no model was found for the saved ID, there is no designed
    // bag.
    if (bag.base64.IsEmpty() || !bag.PaintableShoppingBagData) return std::nullopt;
    return DesignedBag{bag.PaintableShoppingBagData->prefabIndex, bag.GetShoppingBagMaterial()};
}

// --- saving -------------------------------------------------------------------------------------------------------

Engine::ValueList ProductPaintsManager::SaveMembers() {
    // The order belongs to the saved format: LoadMembers expects the slots at 0 and the designs at
    // 1.
    return {std::static_pointer_cast<Engine::Record>(productDesignSlotDatas),
            std::static_pointer_cast<Engine::Record>(paintDatasHolder)};
}

void ProductPaintsManager::LoadMembers(const Engine::ValueList& members) {
    auto slots = members.at(0).AsRecord<ProductDesignSlotsHolder>();
    auto designs = members.at(1).AsRecord<PaintedProductDatasHolder>();
    // Both records are checked before anything is replaced. If either can't be read, the present
    // holders stay, and `loaded` remains unset so that OnWake can still create empty ones.
    if (!slots || !designs) return Engine::Log::Error("the saved designs can't be read", this);
    loaded = true;
    // This works on the old holder, so it must come before the new one is moved in.
    ReleaseDesigns();
    productDesignSlotDatas = std::move(slots);
    paintDatasHolder = std::move(designs);
    productDesignSlotDatas->Link(*baseSlotScriptableObject);
    // Restore creates the entries that LoadPaint puts the icons on, so all designs are restored
    // before the slots are gone through.
    for (const auto& design : paintDatasHolder->paintList) Restore(design);
    for (int i = 0; i < static_cast<int>(productDesignSlotDatas->productDesignSlotDataList.size()); ++i) LoadPaint(i);
    FindBag();
    for (const auto wearer : {PersonType::Man, PersonType::Woman}) DressWorkers(wearer);
}

}  // namespace Velmora::Game::ProductPaint
