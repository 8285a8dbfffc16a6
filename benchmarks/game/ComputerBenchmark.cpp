/*
 * Measures how long the computer's price list holds up a frame once the shop sells 1,000 products.
 * The game runs without a picture. After the Store scene has loaded and run for a while, the
 * catalogue is enlarged; then the benchmark sits down, opens a tab, scrolls and filters, and keeps
 * the slowest frame of each step that is repeated.
 */
#include <benchmark/benchmark.h>

#include "benchmarks/MeasuredGame.h"
#include "content/Game.h"
#include "engine/core/ThreadTime.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/_Core/Player.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/Computer/ComputerController.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/ProductsSettingsUI.h"

namespace Velmora::Game {
namespace {

using Engine::MillisecondsOf;

constexpr int Products = 1000;

// Copies products until there are 1,000, so it needs a loaded catalogue with at least one entry.
// The index runs on into the copies: starting from 400 products, entry 400 is the copy "x+" of
// entry 0, "x", and is copied as "x++", which keeps the copies of one product apart.
void SellMoreProducts() {
    auto& catalogue = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
    auto& records = PlayerDatabase::Instance()->productsSaveDataHolder;
    for (int i = 0; static_cast<int>(catalogue.size()) < Products; ++i) {
        auto more = std::make_shared<Data::Products::ProductScriptableObjects>(*catalogue[i]);
        more->productData.specialId += "+";
        records.AddNewSaveData(more->productData.specialId, 10, true);
        catalogue.push_back(std::move(more));
    }
    // Unlocks the records that were there before as well, not just the added ones.
    for (auto& record : records.productsList) record.isUnlocked = true;
}

/// The longest frame of sitting down, of scrolling through all prices, and of choosing another filter.
void ThousandPricesOnTheComputer(benchmark::State& state) {
    const MeasuredGame game;
    PrepareGame();
    Engine::Scenes::Load("Store");
    const auto step = [] { Engine::Application::Step(0.02f); };
    for (int i = 0; i < 100; ++i) step();
    SellMoreProducts();

    double sitting = 0, opening = 0, scrolling = 0, filtering = 0;
    for (auto _ : state) {
        Engine::Scenes::FindFirst<Computer::ComputerController>()->OnInteract(*Trekmont::Player::LocalPlayer());
        // 50 frames of 0.02 are one second of play, counted from the interaction.
        for (int i = 0; i < 50; ++i) sitting = std::max(sitting, MillisecondsOf(step));
        auto& computer = *Engine::Scenes::FindFirst<Computer::UI::ComputerUI>();
        // Includes the click itself, so that work done right there is counted along with the frame
        // after it.
        opening = MillisecondsOf([&] {
            computer.OnClickDesktopButton(computer.tabsData[1]);
            step();
        });
        const auto& prices = *Engine::Scenes::FindFirst<PC::ProductsSettingsUI>();
        auto& scroll = *prices.list->Owner().Get<Engine::ScrollArea>();
        constexpr int Steps = 100;
        for (int i = 0; i < Steps; ++i) {
            // Runs from 0 to 0.99 in steps of 0.01, with one timed frame after each.
            scroll.SetPosition(static_cast<float>(i) / Steps);
            scrolling = std::max(scrolling, MillisecondsOf(step));
        }
        // Ends on 0, so that going back to it from another choice is timed too.
        for (const int person : {1, 2, 0}) {
            filtering = std::max(filtering, MillisecondsOf([&] {
                                     prices.filter->genderDropDown->Set(person);
                                     step();
                                 }));
        }
        computer.CloseComputerUI();
    }
    state.counters["sit_down_ms"] = sitting;
    state.counters["sit_down_ms_limit"] = 100;
    state.counters["open_ms"] = opening;
    state.counters["open_ms_limit"] = 50;
    state.counters["scroll_ms"] = scrolling;
    state.counters["scroll_ms_limit"] = 8;
    state.counters["filter_ms"] = filtering;
    state.counters["filter_ms_limit"] = 16;
}
BENCHMARK(ThousandPricesOnTheComputer)->Iterations(1);

}  // namespace
}  // namespace Velmora::Game
