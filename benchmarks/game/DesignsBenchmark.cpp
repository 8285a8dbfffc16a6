/*
 * Measures what many painted designs cost a shop: the time to save them, the time to load them,
 * and the longest frame afterwards. Synthetic pictures are stored as designs and shown on
 * products, then the state is encoded, the scene is loaded again and the decoded state goes into
 * the new manager. Frames are then timed while the pictures arrive, and once more after that for
 * the usual frame to compare with. The manager is fetched again after the scene load, since the
 * earlier reference belongs to the earlier scene.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <thread>

#include "benchmarks/MeasuredGame.h"
#include "content/Game.h"
#include "engine/core/ThreadTime.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/ValueCodec.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game::ProductPaint {
namespace {

using Engine::MillisecondsOf;

constexpr int Count = 30;

/// Waves in many colours, as large as the studio's pictures.
Engine::Texture Waves(int design) {
    constexpr int Side = 1024;
    // Four bytes a pixel, about 4.2 million in all. The size_t factor comes first, so the product
    // is computed in that type.
    std::vector<std::uint8_t> pixels(std::size_t{4} * Side * Side);
    for (int i = 0; i < Side * Side; ++i) {
        const float x = static_cast<float>(i % Side), y = static_cast<float>(i / Side);
        // Bands 40 pixels high that swing up and down by 60. The design number shifts the phase,
        // so the pictures differ in shape as well as in colour.
        const int wave = static_cast<int>((y + 60 * std::sin(x * 0.01f + static_cast<float>(design))) / 40);
        for (int channel = 0; channel < 3; ++channel) {
            // The cast keeps the lowest eight bits: wave 5, channel 2 and design 3 give 5 * 99 +
            // 24 = 519, stored as 7.
            pixels[i * 4 + channel] = static_cast<std::uint8_t>(wave * (37 + channel * 31) + design * 8);
        }
        // Each band whose number is divisible by three is transparent, so the pictures have real
        // alpha to store.
        pixels[i * 4 + 3] = wave % 3 ? 255 : 0;
    }
    return {Side, Side, std::move(pixels)};
}

void DesignAll(ProductPaintsManager& designs) {
    auto slots = std::make_shared<Data::ProductPaint::BasePaintSlotScriptableObject>();
    for (int i = 0; i < Count; ++i) {
        slots->allPaintSlotDataList.push_back(std::make_shared<Data::ProductPaint::PaintSlotScriptableObject>());
        slots->allPaintSlotDataList.back()->slotData.name = "Design " + std::to_string(i);
    }
    // The slots must be in place and linked before the designs are saved into them by index below.
    designs.baseSlotScriptableObject = slots;
    designs.productDesignSlotDatas->Link(*slots);
    const auto& garments = designs.basePaintableProductsScriptableObjecet->allProductsDataList;
    for (int i = 0; i < Count; ++i) {
        const auto picture = Waves(i);
        Engine::Material painted;
        painted.texture = picture.Copy(0, 0, picture.Width(), picture.Height());
        // Garments repeat when there are fewer than designs: with 8 of them, design 9 goes on
        // garment 1. The list must not be empty, as the remainder would divide by zero. The last
        // picture is only a 512 pixel corner of the full one.
        designs.SaveProductDesign(i, *garments[i % garments.size()], 0, painted, *picture.Copy(0, 0, 512, 512));
    }
}

/// One of each, in view.
void ShowAll(const ProductPaintsManager& designs) {
    // Ten to a row: place 12 is at x -0.9 and y 1.4. Thirty designs fill three rows, and the
    // camera below is level with the middle one.
    int place = 0;
    for (const auto& design : designs.paintDatasHolder->paintList) {
        const auto& product = design->ProductScriptableObjectInstanced->productData;
        const Engine::Vec3 at(-1.5f + 0.3f * static_cast<float>(place % 10), 1 + 0.4f * static_cast<float>(place / 10),
                              3);
        auto& item = *product.productPrefab->Make(at).Get<ProductsInfo>();
        // The ID goes in first, because the call that sets the textures takes no argument to name
        // the design.
        item.paintedProductSpecialID = product.specialId;
        item.SetPaintableScriptableObjectAndSetTextures();
        item.MoveTo(ProductPlace::Pile);
        item.ShowPacket(false);
        ++place;
    }
    auto& eye = Engine::Scenes::Add("eye");
    eye.SetPosition({0, 1.4f, 1});
    eye.Add<Engine::Camera>().priority = 10;
}

/// Saving a shop with 30 designs, entering it again, and the longest frame while their pictures arrive.
void ShopWithThirtyDesigns(benchmark::State& state) {
    const MeasuredGame game(true);
    PrepareGame();
    Engine::Scenes::Load("Store");
    const auto step = [] { Engine::Application::Step(0.02f); };
    for (int i = 0; i < 20; ++i) step();

    double save = 0, load = 0, usual = 0, longest = 0, size = 0;
    for (auto _ : state) {
        auto& designs = *ProductPaintsManager::Instance;
        DesignAll(designs);
        ShowAll(designs);
        step();  // drawing without a graphics card compiles something for the first such picture
        designs.SaveMembers();
        Engine::ValueCodec::Encode(designs.SaveMembers());  // waits for what is still being written
        Engine::Bytes file;
        // The encoding before this has already waited for the pictures, so this times a save with
        // nothing left to write.
        save = MillisecondsOf([&] { file = Engine::ValueCodec::Encode(designs.SaveMembers()); });
        size = static_cast<double>(file.size()) / 1e6;
        // Kept as a value of its own, so it outlives the scene, and decoded here so that the load
        // time covers LoadMembers alone.
        const auto members = Engine::ValueCodec::Decode(file)->As<Engine::ValueList>();
        Engine::Scenes::Load("Store");
        for (int i = 0; i < 20; ++i) step();
        load = MillisecondsOf([&] { ProductPaintsManager::Instance->LoadMembers(members); });
        ShowAll(*ProductPaintsManager::Instance);
        step();
        // The pauses leave at least a second for pictures to arrive in the background. They lie
        // outside the timed step, so they don't count as hitches.
        for (int i = 0; i < 200; ++i) {
            longest = std::max(longest, MillisecondsOf(step));
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        }
        for (int i = 0; i < 20; ++i) usual += MillisecondsOf(step) / 20;
        // Without this check, pictures that never arrived would look like a very smooth load.
        for (const auto& design : ProductPaintsManager::Instance->paintDatasHolder->paintList) {
            const auto& material = design->InstancedMaterial;
            if (!material || !material->texture) state.SkipWithError("a picture is missing");
        }
    }
    state.counters["saved_megabytes"] = size;
    state.counters["save_ms"] = save;
    state.counters["save_ms_limit"] = 50;
    state.counters["load_ms"] = load;
    state.counters["load_ms_limit"] = 50;
    state.counters["usual_frame_ms"] = usual;
    // Only the excess counts: a longest frame of 45 ms and a usual one of 20 make a hitch of 25.
    state.counters["longest_hitch_ms"] = longest - usual;
    state.counters["longest_hitch_ms_limit"] = 30;
}
// Keep this at one iteration: the usual frame time is summed without a reset, so a second pass
// would double it.
BENCHMARK(ShopWithThirtyDesigns)->Iterations(1);

}  // namespace
}  // namespace Velmora::Game::ProductPaint
