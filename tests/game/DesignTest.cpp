/*
 * Paints random pictures onto garments, uniforms, the shopping bag and stickers, and checks that
 * they survive saving, reach the shelves and the cart, and load from incomplete saves. The fixture
 * reaches the paint manager and its records through singletons, so its helpers are static and must
 * run only after a scene has been loaded. A design goes from a noise texture through a material
 * into the manager, which hands back a product id, and that id is then looked up in the catalogue,
 * the price list and the stock. Saved pictures are compared pixel by pixel after decoding. The
 * last fixture writes files to disk and waits for either a picture or a refusal.
 */
#include <cstdint>

#include "content/furniture/Furniture.h"
#include "engine/core/Random.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/storage/Base64.h"
#include "engine/storage/Files.h"
#include "engine/storage/ValueCodec.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Office/Workers/StockSearch.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PictureFile.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/UI/Shop/ShopCart.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game::ProductPaint {
namespace {

using Engine::Files;
using Engine::Random;
using Engine::Texture;

// Four bytes for each pixel, so side 16 gives 1024 bytes. The count starts as std::size_t, so the
// product is not computed in int. Two noise pictures of the same size practically never match, so
// a mix-up of designs shows in the comparison.
Texture Noise(int side) {
    std::vector<std::uint8_t> pixels(std::size_t{4} * side * side);
    for (auto& byte : pixels) byte = static_cast<std::uint8_t>(Random::Range(0, 256));
    return {side, side, std::move(pixels)};
}

class DesignTest : public ShopPlayTest {
protected:
    explicit DesignTest(bool withPicture = false) : ShopPlayTest(withPicture) {}
    static ProductPaintsManager& Designs() { return *ProductPaintsManager::Instance; }
    static PaintedProductDatasHolder& Records() { return *Designs().paintDatasHolder; }
    // The material gets a full copy of the picture, so the caller can still compare its own pixels
    // after the design was saved.
    static std::shared_ptr<Engine::Material> Painted(const Texture& picture) {
        auto material = std::make_shared<Engine::Material>();
        material->texture = picture.Copy(0, 0, picture.Width(), picture.Height());
        return material;
    }
    static const Data::Products::ProductScriptableObjects& Garment(std::size_t index) {
        return *Designs().basePaintableProductsScriptableObjecet->allProductsDataList[index];
    }
    // The id is read back from the slot after saving, because the save is what fills it in. It is
    // returned by value and so stays usable after a restart. Repainting the same slot is expected
    // to return the same id, even with another garment.
    static std::string Paint(int slot, const Texture& picture, std::size_t garment = 0) {
        Designs().SaveProductDesign(slot, Garment(garment), 2, *Painted(picture), Noise(8));
        return Designs().productDesignSlotDatas->productDesignSlotDataList[slot]->lastPaintSpecialID;
    }
    // The lookup may answer with some other product, so the found id is compared as well. A null
    // result therefore means that the catalogue has no product with exactly this id.
    static const Data::Products::ProductData* InCatalogue(const std::string& id) {
        const auto* found = ContainerManager::Instance->baseProductsScriptableObjects->GetProductDataBySpecialId(id);
        return found && found->specialId == id ? found : nullptr;
    }
    // Writing must be finished before the restart, or the load could meet an incomplete save. The
    // level manager is fetched again because the restart may leave the first pointer dangling.
    // References into designs, goods or the catalogue that were taken before this call must not be
    // used after it.
    void SaveAndContinue() {
        auto* levels = Trekmont::LevelManager::Instance();
        levels->SaveGame();
        FinishSaving();
        Restart();
        Load("MainMenu");
        levels = Trekmont::LevelManager::Instance();
        levels->LoadGame();
        ASSERT_TRUE(PlayUntil([levels] { return !levels->IsLoading(); }, 5));
    }
};

/// The pixels of a saved picture.
std::vector<std::uint8_t> Pixels(const PaintedPicture& picture) {
    // A missing or empty picture yields no pixels, which equals an expectation that was never
    // filled. Decode is reached only with at least one byte.
    const auto file = Engine::FromBase64(picture.Base64());
    return file && !file->empty() ? Texture::Decode(*file, "saved")->Pixels() : std::vector<std::uint8_t>();
}

TEST_F(DesignTest, DesignsStayCorrectAfterThousandsOfChanges) {
    Load("Store");
    using Picture = std::vector<std::uint8_t>;
    // These containers are the expected state. Each round changes the game and its counterpart
    // here in the same way, so the two can be compared at the end.
    std::map<int, Picture> slots, stickers;
    std::map<PersonType, Picture> uniforms;
    std::map<int, std::string> ids;
    Picture bag;
    const auto& offers = *Designs().productPaintSettingsScriptableObject;
    for (int i = 0; i < 3000; ++i) {
        const auto picture = Noise(Random::Range(1, 6));
        const auto wearer = Random::Range(0, 2) ? PersonType::Man : PersonType::Woman;
        const int slot = Random::Range(0, 12);
        switch (Random::Range(0, 6)) {
            case 0:
            case 1: {
                const auto id = Paint(slot, picture, Random::Range(0, 9));
                // try_emplace keeps the first id seen for a slot. If slot 4 is painted in rounds
                // 10 and 50, the second call still yields the id from round 10, and the new one
                // must match it.
                EXPECT_EQ(ids.try_emplace(slot, id).first->second, id) << "a place keeps its product's id";
                slots[slot] = picture.Pixels();
                break;
            }
            case 2:
                Designs().SaveWorkerDesign(wearer, *Painted(picture));
                uniforms[wearer] = picture.Pixels();
                break;
            case 3:
                Designs().SaveShoppingBagDesign(offers.paintableShoppingBagDataList.back(), 0, *Painted(picture));
                // The bag's expectation is read back from the record and not taken from the noise.
                // What is checked later is thus that the stored bag stays the same through saving.
                bag = Records().shoppingBagPaintData->base64.Read()->Pixels();
                break;
            case 4:
                // This break leaves only the switch, so a round that adds nothing can still reach
                // the save below.
                if (stickers.size() >= 30) break;
                Records().AddNewImportedSticker(PaintedPicture(picture));
                // emplace fails on a key that is present, so a new sticker must not reuse the id
                // of one that still exists.
                EXPECT_TRUE(stickers.emplace(Records().importedStickers.back()->ID, picture.Pixels()).second);
                break;
            default:
                if (stickers.empty()) break;
                // The record is removed first, since the id passed to it lives in the map node
                // that the next line erases.
                Records().RemoveImportedSticker(stickers.begin()->first);
                stickers.erase(stickers.begin());
        }
        // Rounds 0, 100 and so on up to 2900 pass, which makes 30 trips through the codec. Later
        // rounds then work on loaded data and not only on fresh objects.
        if (i % 100 != 0) continue;
        const auto file = Engine::ValueCodec::Encode(Designs().SaveMembers());
        Designs().LoadMembers(Engine::ValueCodec::Decode(file)->As<Engine::ValueList>());
        Frames(3);
    }
    SaveAndContinue();
    for (const auto& [slot, pixels] : slots) {
        const auto design = Records().GetPaintByID(ids[slot]);
        ASSERT_TRUE(design);
        EXPECT_EQ(Pixels(design->base64), pixels);
        ASSERT_TRUE(InCatalogue(ids[slot]));
        // A painted product must be for the same wearer as the garment it was painted on, also
        // when a later repaint of the slot changed that garment.
        EXPECT_EQ(InCatalogue(ids[slot])->personType,
                  Designs()
                      .basePaintableProductsScriptableObjecet
                      ->GetProductDataBySpecialId(design->SelectedProductScriptableObjectSpecialID)
                      ->personType);
    }
    for (const auto& [wearer, pixels] : uniforms) EXPECT_EQ(Pixels(Records().WorkerPaintOf(wearer).base64), pixels);
    EXPECT_EQ(Pixels(Records().shoppingBagPaintData->base64), bag);
    // The sizes must match before the loop, because operator[] would quietly add an empty entry
    // for an unknown id.
    ASSERT_EQ(Records().importedStickers.size(), stickers.size());
    for (const auto& sticker : Records().importedStickers) EXPECT_EQ(Pixels(sticker->base64), stickers[sticker->ID]);
}

/// From the delivery to the shelf, through a saved game, and out of the shop.
TEST_F(DesignTest, SellsLikeAnyOtherProduct) {
    Load("Store");
    PassWelcome();
    const auto picture = Noise(16);
    const auto id = Paint(1, picture);
    const auto& price = *Profile().productsSaveDataHolder.GetProductBySpecialId(id);
    // A new design gets a starting price of 2.35 times its market price, so 20 becomes 47.
    EXPECT_FLOAT_EQ(price.playerEnteredPrice, InCatalogue(id)->marketPrice * 2.35f);
    Profile().productsSaveDataHolder.GetProductBySpecialId(id)->playerEnteredPrice = 31;

    // The order is placed before the save and the truck is called after it, so the order itself
    // must survive loading.
    Cargo::TruckManager::AddNewOrder(id, false, true);
    SaveAndContinue();
    Cargo::TruckManager::CallTruck();
    // One order brings ten pieces. They are saved and loaded again below, which must neither lose
    // nor double them.
    ASSERT_TRUE(PlayUntil([&] { return Goods()[id] == 10; }, 60));
    SaveAndContinue();
    Play(1);
    EXPECT_EQ(Goods()[id], 10);
    EXPECT_EQ(Profile().productsSaveDataHolder.GetProductBySpecialId(id)->playerEnteredPrice, 31);
    Records().GetPaintByID(id)->base64.Read();  // waits for the decoding, which takes real time
    Frames(3);
    for (const auto* product : AllGoods()) {
        if (product->Product().specialId != id) continue;
        const auto& cloth = *product->skinnedMeshRenderer->Owner().Get<Engine::MeshRenderer>()->SharedMaterials()[0];
        ASSERT_TRUE(cloth.texture);
        EXPECT_EQ(cloth.texture->Pixels(), picture.Pixels());
    }
}

/// A hat shelf has it on its label, and some are in the cart.
TEST_F(DesignTest, DesignedHatCanBeChangedToAShirt) {
    Load("Store");
    Frames(2);
    // Picks the first garment worn at the given place and paints it into slot 0 each time. The
    // settings must offer such a garment, otherwise the index would lie one past the end.
    const auto paint = [](ProductsLocation worn) {
        const auto& garments = Designs().basePaintableProductsScriptableObjecet->allProductsDataList;
        const auto garment =
            std::ranges::find(garments, worn, [](const auto& entry) { return entry->productData.productsLocation; });
        return Paint(0, Noise(4), static_cast<std::size_t>(garment - garments.begin()));
    };
    const auto id = paint(ProductsLocation::Hat);
    auto& shelf = *Furniture::HatShelf.Make({0, 0, 4}).Get<PlaceableAreaController>();
    auto& slot = *shelf.placeableInteractInfoList.front();
    // The slot only remembers the hat and holds none, so stockers are asked for its full capacity.
    slot.RememberProduct(id);
    PC::ShopCart cart;
    cart.TryAddCountDress(*InCatalogue(id));
    Frames(2);
    EXPECT_EQ(StockSearch::GetRequiredCount(id), slot.PlaceableAreaCapacity());
    const int priceOfHats = cart.GetTotalCartPrice();

    // Repainting keeps the id while the product behind it changes its kind. Whatever stored the
    // id, here the shelf label and the cart, has to react to that.
    EXPECT_EQ(paint(ProductsLocation::UpperBody), id);
    EXPECT_EQ(StockSearch::GetRequiredCount(id), 0) << "a stocker would stand before the shelf for good";
    EXPECT_EQ(slot.LastProductSpecialId(), "") << "the label shows a shirt";
    EXPECT_NE(cart.GetTotalCartPrice(), priceOfHats);
    // One entry in the cart stands for ten pieces. At a market price of 12.34 the total is 123.4,
    // rounded to 123.
    EXPECT_EQ(cart.GetTotalCartPrice(), Engine::RoundToInt(InCatalogue(id)->marketPrice * 10));
}

/// Old saves have no bag, no uniform, and fewer slots.
TEST_F(DesignTest, OldSavesLoadWithMissingDesignDataFilledIn) {
    Load("Store");
    Engine::ValueList members = Designs().SaveMembers();
    auto slots = std::make_shared<ProductDesignSlotsHolder>();
    slots->productDesignSlotDataList.push_back(std::make_shared<ProductDesignSlotData>());
    slots->productDesignSlotDataList[0]->isUnlocked = true;
    auto records = std::make_shared<PaintedProductDatasHolder>();
    records->shoppingBagPaintData = nullptr;
    records->maleWorkerPaintData = records->femaleWorkerPaintData = nullptr;
    records->SaveNewPaint({});  // on a garment that is no longer offered
    // The order matters: loading expects the slots first and the records second. Both are cast to
    // Record so that they can be stored as values.
    members = {std::static_pointer_cast<Engine::Record>(slots), std::static_pointer_cast<Engine::Record>(records)};
    Designs().LoadMembers(Engine::ValueCodec::Decode(Engine::ValueCodec::Encode(members))->As<Engine::ValueList>());

    const auto& list = Designs().productDesignSlotDatas->productDesignSlotDataList;
    ASSERT_EQ(list.size(), Designs().baseSlotScriptableObject->allPaintSlotDataList.size());
    // The slot from the save keeps its state, and the slots added to fill the list start locked.
    EXPECT_TRUE(list[0]->isUnlocked);
    EXPECT_FALSE(list[1]->isUnlocked);
    const auto& name = list[1]->PaintSlotScriptableObject->SpecialId();
    EXPECT_EQ(Designs().productDesignSlotDatas->GetDataBySpecialId(name), list[1].get());
    EXPECT_FALSE(Designs().productDesignSlotDatas->GetDataBySpecialId("a place that is no more"));
    // The unknown garment must not cost the player his design: a product for it still appears in
    // the catalogue.
    EXPECT_TRUE(InCatalogue(Records().paintList[0]->paintID));
    EXPECT_FALSE(Designs().GetDesignedBag());
    EXPECT_FALSE(Designs().GetWorkerMaterial(PersonType::Man));
}

/// Files that a player may have on his disk.
class PictureFileTest : public DesignTest {
protected:
    using Bytes = std::vector<std::uint8_t>;
    /// The resulting picture; none if it was refused.
    std::shared_ptr<Texture> Read(const Bytes& bytes) {
        // A toast is taken below as the sign of a refusal, so one left from an earlier file would
        // end the wait at once.
        EXPECT_TRUE(PlayUntil([&] { return !IsShown("toast"); }, 10)) << "of the picture before";
        const auto file = Files::UserData() / "picture";
        Files::Replace(file, bytes);
        std::shared_ptr<Texture> result;
        bool answered = false;
        auto& asker = Engine::Scenes::Add("asker").Add<Engine::CanvasGroup>();
        PictureFile::Read(asker, file, 256, [&](const Texture& picture) {
            // The callback gets only a reference, so the picture is copied to outlive the call.
            result = picture.Copy(0, 0, picture.Width(), picture.Height());
            answered = true;
        });
        EXPECT_TRUE(WaitFor([&] { return answered || IsShown("toast"); })) << "the player hears of a refusal";
        return result;
    }
};

TEST_F(PictureFileTest, OnlyValidPictureFilesAreAccepted) {
    Load("Store");
    const auto photo = Noise(600);
    const auto png = photo.EncodePng(), jpeg = photo.EncodeJpeg();
    ASSERT_TRUE(Read(png));
    // 600 halved once is 300, and halved again would be 150, below the 256 that was asked for.
    EXPECT_EQ(Read(png)->Width(), 300) << "saved with the game, so no larger than it must be";
    EXPECT_TRUE(Read(jpeg));

    ExpectError("picture: ");
    EXPECT_FALSE(Read({}));
    EXPECT_FALSE(Read(Bytes(100, 'x')));
    // Cut in the middle, the file still begins like a real picture, so its start alone must not be
    // enough to accept it.
    EXPECT_FALSE(Read(Bytes(png.begin(), png.begin() + static_cast<std::ptrdiff_t>(png.size() / 2))));
    EXPECT_FALSE(Read(Bytes(jpeg.begin(), jpeg.begin() + static_cast<std::ptrdiff_t>(jpeg.size() / 2))));
    // 8000 times 8000 pixels at four bytes make 256,000,000 bytes once unpacked.
    EXPECT_FALSE(Read(Texture(8000, 8000).EncodePng())) << "a small file that unpacks to a quarter of a gigabyte";
    auto tooLarge = jpeg;
    // The added zeros follow a complete JPEG and do not spoil it. Only the size is under test, so
    // one byte more must turn acceptance into refusal.
    tooLarge.resize(PictureFile::LargestFile);
    EXPECT_TRUE(Read(tooLarge)) << "exactly the limit";
    tooLarge.push_back(0);
    EXPECT_FALSE(Read(tooLarge));
}

}  // namespace
}  // namespace Velmora::Game::ProductPaint
