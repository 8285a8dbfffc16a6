/*
 * Checks the catalogue data that the game reads: whether it is complete, what lookups answer for
 * unknown keys, how damaged entries are handled and whether the names are translated. The fixture
 * registers a small scene, "Books", with settings, catalogue and a new profile. The tests that
 * need it load it and run a frame, then read through ContainerManager::Instance. The test for
 * damaged entries points the engine at a doctored copy of the assets, so it must set the asset
 * folder back before it ends.
 */
#include <filesystem>
#include <nlohmann/json.hpp>
#include <set>

#include "content/data/Catalogue.h"
#include "content/town/HousePeople.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"
#include "engine/text/Localisation.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Brands/BaseBrandsScriptableObjects.h"
#include "store/ScriptableObjects/EnumName.h"
#include "store/ScriptableObjects/Music/MusicDataScriptableObject.h"
#include "store/ScriptableObjects/News/NewsDataScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/Utility/ProductsLocalizationUtility.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Data::Products::ProductData;
using Engine::Localisation;
using Utility::ProductsLocalizationUtility;

/// If the game can't read an entry, it logs an error, and these tests fail.
class CatalogueTest : public GamePlayTest {
protected:
    CatalogueTest() {
        // The lambda has to run at Load("Books"), not here: CatalogueSkipsBrokenProducts switches
        // the asset folder in between and expects the scene to read the new one.
        AddScene("Books", [](Engine::Scene& scene) {
            AddGameSettings(scene);
            AddCatalogue(scene);
            BeginProfile(*scene.Add("profile").Add<Game::ScriptableSaver>().playerDatabase);
        });
    }
    // Looks the catalogue up through Instance at each call, so it works only after Load. The list
    // still belongs to the catalogue.
    static const auto& Products() {
        return ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
    }
};

TEST_F(CatalogueTest, CatalogueHasProductsOfEveryTypeAndBrand) {
    Load("Books");
    Frames(1);
    std::set<Game::ProductsType> types;
    // Stays this high if no product has the starting brand, and then the money check below fails
    // instead of passing by accident.
    float cheapest = 1e9f;
    for (const auto& entry : Products()) {
        const auto& product = entry->productData;
        types.insert(product.productsType);
        if (product.productsBrandsData.name == Game::PlayerDatabase::StartingBrand) {
            // Goods are bought by the pack, so the pack price counts: at 4 dollars and 6 pieces it
            // is 24, and the starting money must exceed 5 * 24 = 120.
            cheapest = std::min(cheapest, product.marketPrice * static_cast<float>(product.GetMarketBuyCount()));
        }
        const auto& item = product.productPrefab->Prototype();
        ASSERT_GT(item.ChildCount(), 0u) << product.name;
        if (product.productsLocation == Game::ProductsLocation::Hat) {
            const auto& hat = item.Child(0).Get<Engine::MeshRenderer>()->mesh->bounds;
            const auto& label = item.Child(1).Get<Engine::MeshRenderer>()->mesh->bounds;
            // If the label lies within the hat's bounds, including it changes nothing. If the hat
            // ends at 0.30 and the label at 0.35, the joint box grows and the sizes differ.
            auto both = hat;
            both.Include(label);
            EXPECT_EQ(both.Size(), hat.Size()) << product.name << "'s label floats beside it";
        }
    }
    EXPECT_GE(Products().size(), 120u);
    EXPECT_EQ(types.size(), EnumNames(Game::ProductsType{}).size() - 1);
    EXPECT_GT(Game::PlayerDatabase::Instance()->money, cheapest * 5) << "the first shelves can be filled at once";

    const auto& catalogue = *ContainerManager::Instance;
    const auto& brands = catalogue.baseBrandsScriptableObjects->allBrandsDataList;
    constexpr int LevelAfterTwentyDays = 13;
    EXPECT_GE(brands.size(), 8u);
    EXPECT_GT(brands.back()->brandsData.unlockLevel, LevelAfterTwentyDays);
    for (const auto& brand : brands) {
        const auto& name = brand->brandsData.name;
        // The reverse of the loop above: a brand that no product refers to would unlock nothing.
        EXPECT_TRUE(std::ranges::any_of(Products(), [&](const auto& entry) {
            return entry->productData.productsBrandsData.name == name;
        })) << name;
    }
    EXPECT_FALSE(catalogue.baseAisleWorkerData->allWorkerDataList.empty());
    EXPECT_GE(ReadMusic()->musicList.size(), 3u);
    const auto page = ReadNews();
    for (const auto& news : page->middleNewsList) {
        EXPECT_TRUE(Localisation::Has(news.bodyTextTableName, news.bodyTextEntryName)) << news.bodyTextEntryName;
    }
}

TEST_F(CatalogueTest, AnswersUnknownKeysWithTheFirstEntry) {
    Load("Books");
    Frames(1);
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& third = Products()[2]->productData;
    // Compares addresses: the lookup must hand out the catalogue's own entry, not a copy. The
    // fallback to the first entry needs a non-empty list; an empty catalogue answers null.
    EXPECT_EQ(products.GetProductDataBySpecialId(third.specialId), &third);
    EXPECT_EQ(products.GetProductScriptableObjectBySpecialId("gone"), Products().front().get());
    EXPECT_EQ(Data::Products::BaseProductsScriptableObjects().GetProductDataBySpecialId("gone"), nullptr);
}

TEST_F(CatalogueTest, CatalogueSkipsBrokenProducts) {
    namespace fs = std::filesystem;
    const auto assets = Engine::Files::Assets();
    const auto copy = Engine::Files::UserData() / "assets";
    // Two passes: the first links the top level except "data" and "models", the second links the
    // contents of "models" except people.json. The result is a full asset folder that lacks one
    // file, without copying the large ones.
    for (const auto& [folder, missing] : {std::pair{"", "data"}, {"models", "people.json"}}) {
        fs::create_directories(copy / folder);
        for (const auto& entry : fs::directory_iterator(assets / folder)) {
            const auto place = copy / folder / entry.path().filename();
            // A link's relative target would be resolved from the link's own folder, hence the
            // absolute path.
            if (place.filename() != missing && place.filename() != "models")
                fs::create_symlink(fs::absolute(entry.path()), place);
        }
    }
    // Real copies, because products.json is overwritten below and a link would lead back to the
    // original.
    fs::copy(assets / "data", copy / "data");
    ExpectError("models/people.json");
    auto data = Engine::DataFile::Load("data/products.json");
    auto& products = data["products"];
    const auto all = products.size();
    // Five entries are spoilt, each in its own way: price of the wrong type, unknown name, unknown
    // model, an id already used by entry 0, and no object at all. Entry 0 itself must survive,
    // which makes the count below all - 5.
    products[1]["price"] = "cheap";
    products[2]["name"] = "Eleganza_Woman_Spacesuit_003";
    products[3]["model"] = "spacesuit";
    products[4]["id"] = products[0]["id"];
    products[5] = 5;
    // Runs after the edits, so for entry 2 the message must quote the changed name. Entry 5 is a
    // bare number without a name, and its message goes without one.
    for (const int broken : {1, 2, 3}) ExpectError("products.json: products " + products[broken]["name"].dump());
    ExpectError("its key is empty or taken");
    ExpectError("products.json: products:");
    Engine::Files::Replace(copy / "data/products.json", data.dump());

    Engine::Files::SetAssets(copy);
    Load("Books");
    Frames(1);
    EXPECT_FALSE(HousePeople().empty()) << "whatever they look like, somebody lives in the town";
    EXPECT_EQ(Products().size(), all - 5);

    EXPECT_EQ(FindUnreadableData(), "");
    // Without its opening brace the file as a whole can't be parsed. That is a different case from
    // single bad entries, for which FindUnreadableData has just answered with an empty string.
    Engine::Files::Replace(copy / "data/products.json", data.dump().substr(1));
    ExpectError("data/products.json: [json");
    EXPECT_EQ(FindUnreadableData(), "data/products.json") << "a continued game would lose all products";
    Engine::Files::SetAssets(assets);
}

TEST_F(CatalogueTest, CatalogueNamesAreTranslatedIntoEveryLanguage) {
    ProductData trousers;
    trousers.personType = Game::PersonType::Man;
    trousers.productsType = Game::ProductsType::Pants;
    EXPECT_EQ(ProductsLocalizationUtility::GetDressName(trousers), "Men's Pants");
    const std::vector<Engine::Wording> categories{"All kinds", "Outerwear", "Underwear", "Shoes", "Hats"};
    EXPECT_EQ(ProductsLocalizationUtility::GetProductsCategoryTypeDropdownValues(), categories);
    const std::map<std::string, std::string> names{
        {"fr", "Pantalon homme"}, {"es", "Pantalón de hombre"}, {"it", "Pantaloni da uomo"}, {"ar", "بنطال للرجال"}};
    for (const auto& [language, name] : names) {
        Localisation::Select(language);
        EXPECT_EQ(ProductsLocalizationUtility::GetDressName(trousers), name);
    }
    // The map is sorted by code, so Italian is still selected here. The number of choices doesn't
    // depend on the language.
    EXPECT_EQ(ProductsLocalizationUtility::GetPersonTypeDropdownValues().size(), 3u);

    const auto read = [](const std::string& file) { return Engine::DataFile::Load("text/" + file); };
    for (const char* table : {"DaysTable", "PersonTypeTable", "ProductsTypeNameTable", "ProductsCategoryTypeTable",
                              "FurnitureTypeNameTable", "VelmoraGeneralTable", "NewsTable"}) {
        const auto english = read(std::string("en/") + table + ".json");
        for (const auto& locale : Localisation::Available()) {
            const auto other = read(locale.code + "/" + table + ".json");
            // English is the reference: an entry missing elsewhere is reported, while a surplus
            // entry in another language goes unnoticed.
            for (const auto& [entry, text] : english.items()) {
                EXPECT_TRUE(other.contains(entry)) << locale.code << " " << table << " " << entry;
            }
        }
    }
}

}  // namespace
}  // namespace Velmora
