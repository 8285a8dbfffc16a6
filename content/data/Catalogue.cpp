/*
 * Turns the JSON files in the data folder into the objects that the game sells, hires, paints and
 * plays. Every list of entries goes through ReadEach, so one bad entry is logged and the rest
 * still load; the readers throw to refuse an entry. The order matters: brands need the products,
 * and materials need both. AddDesignOffers adds to the catalogue that AddCatalogue made, so it
 * must run later.
 */
#include "content/data/Catalogue.h"

#include <filesystem>
#include <nlohmann/json.hpp>
#include <set>
#include <stdexcept>

#include "content/data/BuildingData.h"
#include "content/data/CatalogueTemplates.h"
#include "content/data/GameSettingsData.h"
#include "content/data/Palette.h"
#include "content/people/PersonLook.h"
#include "content/people/Workers.h"
#include "content/town/TownSettings.h"
#include "engine/audio/AudioClip.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"
#include "engine/ui/Icons.h"
#include "framework/Building/BuildMaterialsDatabase.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Inventory/ItemDatabase.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableInitialize.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Brands/BaseBrandsScriptableObjects.h"
#include "store/ScriptableObjects/EnumName.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Music/MusicDataScriptableObject.h"
#include "store/ScriptableObjects/News/NewsDataScriptableObject.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"
#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/Products/ProductsOwnedBrandScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"

namespace Velmora {
namespace {

using Data::Picture;
using Engine::Material;
using nlohmann::json;
using Problem = std::runtime_error;

// The cloth that colours the icons of furniture and headlines, whose entries name no colour.
constexpr const char* PlainColour = "accent";

// --- reading --------------------------------------------------------------------------------------------------

/// Calls `read` for each entry of the list. One that it can't take is logged by name, and the others are still read.
template <class Read>
void ReadEach(const std::string& file, const json& from, const char* list, Read read) {
    // Keys are compared within one list only, so two lists of the same file may use the same key.
    std::set<std::string> known;
    // A list that the file doesn't have counts as empty, and nothing is logged for it.
    for (const auto& entry : from.value(list, json::array())) {
        try {
            // The id goes before the name, so two entries may share a name if their ids differ.
            // Either must be text, as a number here throws and the entry is refused.
            const std::string key = entry.contains("id") ? entry.at("id") : entry.at("name");
            // The key is taken before the entry is read. If the first "7" is refused later on, a
            // second "7" is still refused as a duplicate.
            if (key.empty() || !known.insert(key).second) throw Problem("its key is empty or taken");
            // What a reader stored before it threw stays stored, so readers should check
            // everything first and add to the shared lists last.
            read(entry);
        } catch (const std::exception& error) {
            // Works on broken entries too: a field that is absent, or an entry that isn't an
            // object, adds nothing to the message. A name "Desk" with the id "12" gives: furniture
            // "Desk" "12".
            const auto field = [&entry](const char* name) {
                return entry.is_object() && entry.contains(name) ? " " + entry.at(name).dump() : "";
            };
            Engine::DataFile::Complain(file, list + field("name") + field("id"), error.what());
        }
    }
}

// The text must be the exact name of an enum value. A field that is absent throws as well, so no
// default value slips in.
template <class Enum>
Enum ReadEnum(const json& entry, const char* field) {
    const std::string name = entry.at(field);
    if (const auto value = Game::ValueNamed<Enum>(name)) return *value;
    throw Problem(std::string(field) + ": there is no " + name);
}

// Zero passes, as things may be free or open from the start. For an int, a fraction is cut off by
// the conversion, so 2.9 gives 2.
template <class Number>
Number ReadAmount(const json& entry, const char* field) {
    const Number amount = entry.at(field);
    if (amount < 0) throw Problem(std::string(field) + " is below 0");
    return amount;
}

// The colour is a parameter because entries keep it in different places: some in "colour",
// products in "cloth", and others have none.
Picture ReadPicture(const json& entry, const std::string& colour) {
    Picture picture;
    picture.icon = entry.at("icon");
    // Label uses the icon's area without testing it, so an unknown name has to be stopped here.
    if (!Engine::Icons::Find(picture.icon)) throw Problem("there is no icon " + picture.icon);
    picture.colour = Cloth(colour)->slots[Material::Main];
    return picture;
}

/// A label with the picture's icon on its ground.
std::shared_ptr<Material> Label(const std::string& name, const Picture& picture) {
    auto material = std::make_shared<Material>(name);
    material->slots[Material::Main] = picture.colour;
    material->texture = Engine::Texture::Load("ui/icons.png");
    // All icons share one texture, and the offset and scale cut out the right one. An area from
    // 0.25 to 0.375 across gives an offset of 0.25 and a scale of 0.125. The icon must exist,
    // which ReadPicture has checked for pictures from the files.
    const auto area = Engine::Icons::Find(picture.icon);
    material->textureOffset = area->min;
    material->textureScale = area->Size();
    return material;
}

// --- the lists ------------------------------------------------------------------------------------------------

using Data::Products::BaseProductsScriptableObjects;
using Data::Products::ProductScriptableObjects;

// Used for the products of the shop and for the garments that players design. It either returns a
// complete product or throws, and adds nothing to any list itself.
std::shared_ptr<ProductScriptableObjects> ReadProduct(const json& types, const json& entry) {
    auto asset = std::make_shared<ProductScriptableObjects>();
    auto& product = asset->productData;
    product.specialId = entry.at("id");
    // This must come before the types are looked up, since the product's type is taken from the
    // parts of its name.
    if (!asset->SetProductData(entry.at("name"))) throw Problem("its name isn't Brand_Person_Type_Id");
    // What all dresses have in common, and what is special about this one.
    auto all = types.at(std::string(Game::NameOf(product.productsType)));
    // Works on a copy of the type, so the next product starts afresh. The entry's own values win:
    // with a type price of 20, an entry that says 35 costs 35, and one without a price costs 20. A
    // "cloth" in the entry replaces the whole pair, not one half of it.
    all.update(entry);
    product.categoryType = ReadEnum<Game::ProductsCategoryType>(all, "category");
    product.productsLocation = ReadEnum<Game::ProductsLocation>(all, "location");
    if (all.contains("height")) product.height = ReadAmount<float>(all, "height");
    product.marketPrice = ReadAmount<float>(all, "price");
    product.gemPrice = ReadAmount<int>(all, "gems");
    product.model = all.at("model");
    // Looks for the file now, while ReadEach can still name the entry that asks for it.
    if (!std::filesystem::exists(Engine::Files::Assets() / ("models/goods_" + product.model + ".glb"))) {
        throw Problem("there is no model goods_" + product.model);
    }
    // Both colours are required. A product of one colour has to name it twice.
    const std::string colour = all.at("cloth").at(0), second = all.at("cloth").at(1);
    product.cloth = Cloth(colour, second, all.value("smoothness", 0.0f));
    product.marketIcon = ReadPicture(all, colour);
    // The template is made from the product itself, so the model and cloth must be filled in by
    // now.
    product.productPrefab = ProductTemplate(product);
    return asset;
}

void ReadProducts(BaseProductsScriptableObjects& products) {
    constexpr const char* File = "data/products.json";
    const auto data = Engine::DataFile::Load(File);
    // Without any types each product fails its lookup and is logged, which leaves the list empty.
    const auto types = data.value("types", json::object());
    ReadEach(File, data, "products",
             [&](const json& entry) { products.allProductsDataList.push_back(ReadProduct(types, entry)); });
}

/// Also gives each product its brand's logo. Products of an unknown brand could never be ordered, so they are removed.
void ReadBrands(Data::Brands::BaseBrandsScriptableObjects& brands, BaseProductsScriptableObjects& products) {
    constexpr const char* File = "data/brands.json";
    // Holds the brands that were read to the end. A refused brand never gets in, so its products
    // count as being of an unknown brand.
    std::set<std::string> known;
    ReadEach(File, Engine::DataFile::Load(File), "brands", [&](const json& entry) {
        auto asset = std::make_shared<Data::Brands::BrandsScriptableObjects>();
        auto& brand = asset->brandsData;
        brand.name = entry.at("name");
        brand.unlockLevel = ReadAmount<int>(entry, "level");
        brand.unlockPrice = ReadAmount<int>(entry, "price");
        brand.gemPrices = ReadAmount<int>(entry, "gems");
        brand.brandIcon = ReadPicture(entry, entry.at("colour"));
        brand.productsOwnedBrand = std::make_shared<Data::Products::ProductsOwnedBrandScriptableObjects>();
        // Links by name. The brand's list shares the assets with the main list, so a change to a
        // product shows in both. A brand that no product names is kept with an empty list.
        for (const auto& product : products.allProductsDataList) {
            auto& label = product->productData.productsBrandsData;
            if (label.name != brand.name) continue;
            label.logo = brand.brandIcon;
            brand.productsOwnedBrand->productsOwnedBrandList.push_back(product);
        }
        known.insert(brand.name);
        brands.allBrandsDataList.push_back(std::move(asset));
    });
    // Can only run once all brands are read, or products of brands further down the file would be
    // lost.
    std::erase_if(products.allProductsDataList, [&](const auto& asset) {
        const auto& product = asset->productData;
        if (known.contains(product.productsBrandsData.name)) return false;
        const auto entry = product.name + " " + product.specialId;
        Engine::DataFile::Complain("data/products.json", entry, "its brand is unknown");
        return true;
    });
}

void ReadFurniture(Data::Furnitures::BaseFurnitureScriptableObject& furniture) {
    constexpr const char* File = "data/furniture.json";
    ReadEach(File, Engine::DataFile::Load(File), "furniture", [&](const json& entry) {
        auto asset = std::make_shared<Data::Furnitures::FurnitureScriptableObject>();
        auto& piece = asset->furnitureData;
        piece.name = entry.at("name");
        piece.specialId = entry.at("id");
        piece.unlockLevel = ReadAmount<int>(entry, "level");
        piece.marketPrice = ReadAmount<int>(entry, "price");
        piece.gemPrice = ReadAmount<int>(entry, "gems");
        piece.furnitureCategory = ReadEnum<Game::FurnitureCategory>(entry, "category");
        piece.marketIcon = ReadPicture(entry, PlainColour);
        const std::string name = entry.at("template");
        // Templates are found by name, so the one that an entry names must be registered before
        // this file is read.
        piece.prefab = Engine::Template::Find(name);
        if (!piece.prefab) throw Problem("there is no template " + name);
        // The picture's file is named after the template, not the piece, so pieces that share a
        // template share a picture. The icon from ReadPicture is kept beside it.
        piece.marketIcon.texture = Engine::Texture::Load("ui/furniture/" + name + ".png");
        piece.cardboardBoxIconMat = std::make_shared<Material>(piece.name);
        piece.cardboardBoxIconMat->texture = piece.marketIcon.texture;
        piece.cardboardBoxIconMat->tint = {0.84f, 0.82f, 0.79f};  // print on paper, which the sun doesn't bleach
        furniture.allFurnitureDataList.push_back(std::move(asset));
    });
}

void ReadPaints(Data::Paint::BasePaintScriptableObject& paints) {
    constexpr const char* File = "data/paints.json";
    ReadEach(File, Engine::DataFile::Load(File), "paints", [&](const json& entry) {
        auto asset = std::make_shared<Data::Paint::PaintScriptableObject>();
        auto& paint = asset->paintData;
        // Sets paintName, which the material below takes as its name.
        asset->SetPaintData(entry.at("name"));
        paint.paintAreaType = ReadEnum<Game::PaintAreaType>(entry, "area");
        paint.price = ReadAmount<int>(entry, "price");
        const std::string pattern = entry.at("pattern");
        // ReadPicture doesn't fit here: a paint has a hex colour and a pattern in place of a cloth
        // and an icon.
        paint.paintIcon = {.icon = "",
                           .colour = Engine::Colour::FromHex(entry.at("colour").get<std::string>()),
                           .texture = Engine::Texture::Load("paints/" + pattern + ".png")};
        // An original paint gets no material and paintMaterial stays empty, so whoever applies a
        // paint must allow for that.
        if (!entry.value("original", false)) {
            paint.paintMaterial = std::make_shared<Material>(paint.paintName);
            paint.paintMaterial->tint = paint.paintIcon.colour;
            paint.paintMaterial->texture = paint.paintIcon.texture;
        }
        paints.allPaintDataList.push_back(std::move(asset));
    });
}

constexpr const char* DesignsFile = "data/designs.json";

/// A design's own entry has the name of its place, by which its packet finds its label.
std::shared_ptr<Data::ProductPaint::BasePaintSlotScriptableObject> ReadDesignSlots(
    const json& data, const BasePropertyScriptableObjects& labels) {
    auto slots = std::make_shared<Data::ProductPaint::BasePaintSlotScriptableObject>();
    ReadEach(DesignsFile, data, "slots", [&](const json& entry) {
        auto asset = std::make_shared<Data::ProductPaint::PaintSlotScriptableObject>();
        asset->slotData = {entry.at("name"), ReadAmount<int>(entry, "level"), ReadAmount<int>(entry, "price"),
                           ReadPicture(entry, entry.at("colour")), entry.at("brand")};
        const auto& slot = asset->slotData;
        // The labels join the lists that MakeMaterials began, which are shared with the catalogue
        // even though the reference is const. The slot is complete by now, so a refused entry
        // leaves no label behind.
        labels.productsPropertScriptableObjects->materials.push_back(Label(slot.name, slot.brandLogo));
        labels.brandPropertScriptableObject->materials.push_back(Label(slot.brandName, slot.brandLogo));
        slots->allPaintSlotDataList.push_back(std::move(asset));
    });
    return slots;
}

// The three kinds of staff differ in their list and in the function that builds them. The rest of
// an entry has the same form for all.
std::shared_ptr<Data::BaseWorkersScriptableObject> ReadWorkers(const json& data, const char* list,
                                                               void (*build)(Engine::SceneObject&, int)) {
    auto workers = std::make_shared<Data::BaseWorkersScriptableObject>();
    ReadEach("data/workers.json", data, list, [&](const json& entry) {
        auto asset = std::make_shared<Data::WorkersScriptableObject>();
        auto& worker = asset->workerData;
        worker.name = entry.at("name");
        worker.specialId = entry.at("id");
        worker.unlockLevel = ReadAmount<int>(entry, "level");
        worker.dailySalary = ReadAmount<int>(entry, "salary");
        const int look = ReadAmount<int>(entry, "look");
        const int looks = PersonLookCount();  // one, if their own file is broken
        // With three looks, 0 to 2 are allowed. When only one is known the test is left out, or a
        // broken file of looks would cost the store nearly all its staff.
        if (looks > 1 && look >= looks) throw Problem("nobody looks like that");
        worker.workerPrefab = WorkerTemplate(worker.specialId, build, look);
        // A second template with the same look, built by BuildStaffFigure whatever the job. The
        // prefix keeps its name apart from the worker's own.
        worker.figure = WorkerTemplate("figure of " + worker.specialId, BuildStaffFigure, look);
        worker.portrait.texture = Engine::Texture::Load("ui/staff/" + worker.name + ".png");
        workers->allWorkerDataList.push_back(std::move(asset));
    });
    return workers;
}

// Makes labels for what the catalogue holds at this moment, so products and brands must be
// complete, and products without a brand already gone.
std::shared_ptr<BasePropertyScriptableObjects> MakeMaterials(const ContainerManager& catalogue) {
    auto materials = std::make_shared<BasePropertyScriptableObjects>();
    materials->packetPlasticMat = std::make_shared<Material>("packet");
    // Takes just the colour from the white cloth. The packet is a material of its own, so making
    // it three quarters see-through doesn't touch the cloth.
    materials->packetPlasticMat->slots[Material::Main] = Cloth("white")->slots[Material::Main];
    materials->packetPlasticMat->tint.a = 0.25f;
    materials->productsPropertScriptableObjects = std::make_shared<ProductsPropertyScriptableObjects>();
    for (const auto& asset : catalogue.baseProductsScriptableObjects->allProductsDataList) {
        const auto& product = asset->productData;
        // The label has the product's name, which is what a packet can find it by.
        materials->productsPropertScriptableObjects->materials.push_back(Label(product.name, product.marketIcon));
    }
    materials->brandPropertScriptableObject = std::make_shared<BrandsPropertyScriptableObjects>();
    auto& brands = materials->brandPropertScriptableObject->materials;
    for (const auto& asset : catalogue.baseBrandsScriptableObjects->allBrandsDataList)
        brands.push_back(Label(asset->brandsData.name, asset->brandsData.brandIcon));
    // The icon's name also names the material. No ReadPicture checks it, so both names used below
    // must be in the icon set.
    const auto person = [](const char* icon, const char* colour) {
        return Label(icon, {icon, Cloth(colour)->slots[Material::Main], nullptr});
    };
    materials->genderPropertyScriptableObject = std::make_shared<GenderPropertyScriptableObjects>();
    materials->genderPropertyScriptableObject->manMat = person("man", "denim");
    materials->genderPropertyScriptableObject->womanMat = person("woman", "coral");
    materials->transparentMat = std::make_shared<Material>("nothing");
    // With no opacity left, this material stands for nothing to be seen.
    materials->transparentMat->tint.a = 0;
    return materials;
}

// --- news -----------------------------------------------------------------------------------------------------

Data::NewsData ReadHeadline(const json& entry) {
    // Both texts come from this table, with keys made from one name: "Sale" gives the header
    // "Sale" and the body "Sale text". The table needs both.
    constexpr const char* Table = "NewsTable";
    const std::string name = entry.at("name");
    Data::NewsData news;
    news.icon = ReadPicture(entry, PlainColour);
    news.headerTextTableName = news.bodyTextTableName = Table;
    news.headerTextEntryName = name;
    news.bodyTextEntryName = name + " text";
    news.newsType = ReadEnum<Data::NewsType>(entry, "type");
    return news;
}

}  // namespace

std::shared_ptr<Data::NewsDataScriptableObject> ReadNews() {
    constexpr const char* File = "data/news.json";
    const auto data = Engine::DataFile::Load(File);
    auto page = std::make_shared<Data::NewsDataScriptableObject>();
    // Points to the next free banner, or to nothing when both are taken. The first entry fills
    // frameBanner1, the second frameBanner2, and a third is refused and logged. An entry that
    // can't be read doesn't move the pointer, so the next one gets its place.
    auto* banner = &page->frameBanner1;
    ReadEach(File, data, "banners", [&](const json& entry) {
        if (!banner) throw Problem("there is room for two");
        *banner = ReadHeadline(entry);
        banner = banner == &page->frameBanner1 ? &page->frameBanner2 : nullptr;
    });
    // A separate call with keys of its own, so a headline may appear both as a banner and in the
    // middle.
    ReadEach(File, data, "news", [&](const json& entry) { page->middleNewsList.push_back(ReadHeadline(entry)); });
    return page;
}

std::shared_ptr<Data::MusicDataScriptableObject> ReadMusic() {
    constexpr const char* File = "data/music.json";
    auto music = std::make_shared<Data::MusicDataScriptableObject>();
    ReadEach(File, Engine::DataFile::Load(File), "music", [&](const json& entry) {
        music->musicList.push_back({entry.at("name"), Engine::AudioClip::Load(entry.at("clip"))});
    });
    return music;
}

// Offers are found by room name. A room whose entry is absent or refused has no offer in the map,
// so callers must expect to find none.
std::map<std::string, RoomOffer> ReadRoomOffers() {
    constexpr const char* File = "data/rooms.json";
    std::map<std::string, RoomOffer> offers;
    ReadEach(File, Engine::DataFile::Load(File), "rooms", [&](const json& entry) {
        offers[entry.at("name")] = {ReadAmount<int>(entry, "level"), ReadAmount<int>(entry, "price")};
    });
    return offers;
}

void BeginProfile(Game::PlayerDatabase& profile) {
    constexpr const char* File = "data/settings.json";
    // There is no list here and so no ReadEach. When the file or a value can't be read, that is
    // logged and the profile keeps what it had. Money comes first, so it stands even if the gems
    // fail.
    try {
        const auto settings = Engine::DataFile::Load(File);
        const auto& start = settings.at("newGame");
        profile.BeginWith(start.at("money"));
        profile.gem = start.at("gems");
    } catch (const json::exception& error) {
        Engine::DataFile::Complain(File, "newGame", error.what());
    }
}

void AddDesignOffers(Game::ProductPaint::ProductPaintsManager& designs) {
    const auto data = Engine::DataFile::Load(DesignsFile);
    // The result is used without a test, so a catalogue with its materials must already be in a
    // scene.
    const auto& catalogue = *Engine::Scenes::FindFirst<ContainerManager>();
    designs.baseSlotScriptableObject = ReadDesignSlots(data, *catalogue.basePropertyMaterialsScriptableObjects);
    auto garments = std::make_shared<BaseProductsScriptableObjects>();
    auto offers = std::make_shared<Data::ProductPaint::ProductPaintSettingsScriptableObject>();
    // These are plain names read without ReadEach, so all of them must be text.
    const std::vector<std::string> colours = data.value("cloths", json::array());
    for (int i = 0; i < static_cast<int>(colours.size()); ++i) {
        const auto& name = colours[static_cast<std::size_t>(i)];
        // The index ties a colour to its cloth: the third name gets 2 here, and cloths[2] of each
        // garment below is made from the same name. Both loops must go through the same names in
        // the same order.
        offers->clothTextureTypeList.push_back({{"", Cloth(name)->slots[Material::Main], nullptr}, i});
    }
    // Garments have the same form as products, so they build on the same types from the products
    // file.
    const auto types = Engine::DataFile::Load("data/products.json").value("types", json::object());
    ReadEach(DesignsFile, data, "garments", [&](const json& entry) {
        auto asset = ReadProduct(types, entry);
        const auto& product = asset->productData;
        std::vector<std::shared_ptr<Material>> cloths;
        // Both parts of the garment get the one colour, and its own smoothness is kept.
        for (const auto& name : colours) cloths.push_back(Cloth(name, name, product.cloth->smoothness));
        offers->paintableProductsTypeList.push_back({product.marketIcon, product.personType, product.productsType,
                                                     ReadAmount<int>(entry, "level"), std::move(cloths)});
        // Garments go to a list of their own. They aren't among the products on sale and don't
        // pass the check for a known brand.
        garments->allProductsDataList.push_back(std::move(asset));
    });
    ReadEach(DesignsFile, data, "bags", [&](const json& entry) {
        // Counts the bags read so far, so the first gets 0 and a refused bag leaves no gap. The
        // number beside it comes from the entry and needn't follow this order.
        const int index = static_cast<int>(offers->paintableShoppingBagDataList.size());
        const std::string model = entry.at("name");
        offers->paintableShoppingBagDataList.push_back(
            {entry.at("number"), index, BagTemplate(model), {entry.at("icon"), {}, nullptr}});
    });
    for (const std::string name : data.value("bagCloths", json::array())) {
        offers->shoppingBagColorMaterialList.push_back(Cloth(name, name));
    }
    for (const std::string name : data.value("stickers", json::array()))
        offers->stickers.push_back({"", {}, Engine::Texture::Load("ui/stickers/" + name + ".png")});
    const std::string uniform = data.value("uniform", "white");
    // Men and women share one material, so a change to it shows on both. White is used when the
    // file names no uniform.
    offers->maleWorkerTshirtMaterial = offers->femaleWorkerTshirtMaterial = Cloth(uniform, uniform);
    // The lists are handed over last, when they are full. The two local pointers are empty after
    // this.
    designs.basePaintableProductsScriptableObjecet = std::move(garments);
    designs.productPaintSettingsScriptableObject = std::move(offers);
}

// Adds the object that holds the settings and the three databases. It belongs to the scene, so the
// data has to be set for each scene that needs it.
void AddGameSettings(Engine::Scene& scene) {
    auto& data = scene.Add("settings").Add<Game::SingletonScriptableInitialize>();
    const auto settings = LoadGameSettings();
    constexpr const char* File = "data/settings.json";
    ReadEach(File, Engine::DataFile::Load(File), "wallpapers",
             [&](const json& entry) { settings->wallPapers.push_back(ReadPicture(entry, entry.at("colour"))); });
    const auto town = MakeTownSettings();
    // Must follow the reading above, or the town would lack the wallpapers from the file. Both
    // settings then offer the same ones.
    town->wallPapers = settings->wallPapers;
    data._scriptableObjectManagerArray = {settings, town, std::make_shared<Hollwick::PurchasableHouseData>()};
    // The items and building materials start as new databases, and only the one for placing pieces
    // is filled in by a function here.
    data.itemDatabase = std::make_shared<Trekmont::ItemDatabase>();
    data.buildMaterialsDatabase = std::make_shared<Trekmont::BuildMaterialsDatabase>();
    data.placeableDatabase = MakeBuildingData();
}

void AddCatalogue(Engine::Scene& scene) {
    auto& catalogue = scene.Add("catalogue").Add<ContainerManager>();
    // These four are made first because their readers fill a list that is passed in. ReadWorkers
    // and MakeMaterials return new objects instead.
    catalogue.baseProductsScriptableObjects = std::make_shared<BaseProductsScriptableObjects>();
    catalogue.baseBrandsScriptableObjects = std::make_shared<Data::Brands::BaseBrandsScriptableObjects>();
    catalogue.baseFurnituresScriptableObjects = std::make_shared<Data::Furnitures::BaseFurnitureScriptableObject>();
    catalogue.basePaintScriptableObject = std::make_shared<Data::Paint::BasePaintScriptableObject>();
    // Products go first, as ReadBrands links them to their brands and removes those without one.
    ReadProducts(*catalogue.baseProductsScriptableObjects);
    ReadBrands(*catalogue.baseBrandsScriptableObjects, *catalogue.baseProductsScriptableObjects);
    ReadFurniture(*catalogue.baseFurnituresScriptableObjects);
    ReadPaints(*catalogue.basePaintScriptableObject);
    // Loaded once for the three lists below, which all live in this file.
    const auto people = Engine::DataFile::Load("data/workers.json");
    catalogue.baseCashierWorkerData = ReadWorkers(people, "cashiers", BuildCashier);
    catalogue.baseAisleWorkerData = ReadWorkers(people, "stockers", BuildStocker);
    catalogue.baseStorageWorkerData = ReadWorkers(people, "storageWorkers", BuildStorageWorker);
    // Comes last, as it makes a label for each product and brand that is left.
    catalogue.basePropertyMaterialsScriptableObjects = MakeMaterials(catalogue);
}

// Returns the path of the first file that yields nothing, or an empty string if all have content.
// If designs and rooms both fail, the answer is data/designs.json.
std::string FindUnreadableData() {
    for (const std::string name :
         {"brands", "designs", "furniture", "items", "paints", "products", "rooms", "settings", "workers"}) {
        const auto file = "data/" + name + ".json";
        // Asks only whether there is any content, so a file that holds just {} counts as
        // unreadable too. Single bad entries are left to ReadEach.
        if (Engine::DataFile::Load(file).empty()) return file;
    }
    return "";
}

}  // namespace Velmora
