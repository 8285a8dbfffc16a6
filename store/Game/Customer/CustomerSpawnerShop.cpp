/*
 * Paces the arrival of customers through the day, builds each one and clears them out in the
 * evening. A new day or a loaded game fixes the interval from the day's customer count; the frame
 * update then counts time while the store is open and attempts a spawn when it runs out. An
 * attempt needs a place and a figure, and the new customer is registered and given a list before
 * his setup starts him off. Lists are drawn from what shelves and mannequins hold now, plus
 * unlocked products missing from the shelves. The day number steers both customer count and list
 * length through two tables.
 */
#include "store/Game/Customer/CustomerSpawnerShop.h"

#include <algorithm>
#include <array>
#include <functional>
#include <limits>
#include <span>
#include <string_view>

#include "engine/core/Random.h"
#include "engine/input/KeyCode.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldManager.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Velmora::Game {

using Engine::Random;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

namespace {

// Closes both tables, so that a lookup finds a row however high the day number gets.
constexpr int Forever = std::numeric_limits<int>::max();

/// `end` is exclusive.
struct DayRange {
    // Inclusive. Rows must stay in ascending order, because the first one that reaches the day
    // wins.
    int lastDay;
    int begin, end;
};
// Day 6 is past the 5 of the first row and takes the second, which gives 18 to 23 customers.
constexpr auto CustomersADay = std::to_array<DayRange>({
    {5, 17, 21},
    {9, 18, 24},
    {13, 20, 26},
    {16, 24, 30},
    {21, 26, 36},
    {25, 30, 40},
    {30, 32, 42},
    {35, 35, 45},
    {40, 37, 47},
    {45, 40, 47},
    {50, 42, 50},
    {55, 42, 52},
    {60, 45, 55},
    {65, 47, 60},
    {70, 49, 60},
    {Forever, 50, 60},
});
// The lower bound stays at 1 through all rows, so short lists remain possible late in the game;
// only the longest possible list grows.
constexpr auto ProductsACustomer = std::to_array<DayRange>({
    {3, 1, 4},
    {5, 1, 6},
    {10, 1, 7},
    {14, 1, 8},
    {19, 1, 9},
    {24, 1, 10},
    {29, 1, 11},
    {34, 1, 12},
    {39, 1, 13},
    {44, 1, 14},
    {49, 1, 15},
    {54, 1, 16},
    {59, 1, 17},
    {64, 1, 18},
    {69, 1, 19},
    {Forever, 1, 20},
});

// The row is used without a check for the end of the table, so a table passed in here must finish
// with a Forever row.
int RandomForDay(std::span<const DayRange> table, int day) {
    const auto row = std::ranges::find_if(table, [day](auto& range) { return day <= range.lastDay; });
    return Random::Range(row->begin, row->end);
}

// Without a world manager the day counts as 0, which selects the first row of either table.
int Today() {
    const auto* worldManager = WorldManager::Instance.Get();
    return worldManager ? worldManager->TotalDays() : 0;
}

/// Nobody appears before the player's eyes. If he sees the whole street, they come from far away.
float HowHidden(const Engine::Ref<Engine::SceneObject>& point) {
    // A higher result is a better place to appear. Unseen points all get the same maximum and so
    // tie; seen ones rank by their distance from the camera.
    const Engine::Vec3 place = point->Position();
    if (!ExtensionMethods::IsSeenAt(place)) return std::numeric_limits<float>::max();
    return glm::distance(place, Engine::Camera::Main()->Owner().Position());
}

template <class Products>
bool Has(const Products& products, std::string_view specialId) {
    return std::ranges::any_of(products, [&](auto* product) { return product->specialId == specialId; });
}

}  // namespace

void CustomerSpawnerShop::OnWake() { VelmoraController::Instance->customerShopSpawner = this; }

// A loaded game only needs the interval for its day. A new day also reshuffles the figures and
// restarts the spawn point index.
void CustomerSpawnerShop::OnEnable() {
    WhileEnabled(WorldManager::OnNextDayStarted, this, &CustomerSpawnerShop::OnNextDayStarting);
    WhileEnabled(UI::DailyReportEvents::OnDailyReportOpen, [this] { StartSequence(DestroySpawnedCustomers()); });
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &CustomerSpawnerShop::SetCustomerSpawnTimer);
}

void CustomerSpawnerShop::OnStart() { Random::Shuffle(customerPrefabs); }

void CustomerSpawnerShop::OnNextDayStarting() {
    SetCustomerSpawnTimer();
    Random::Shuffle(customerPrefabs);
    spawnPointIndex = 0;
    spawnTime = 2;
}

void CustomerSpawnerShop::SetCustomerSpawnTimer() {
    // The span is 259.2 seconds. With 17 customers that makes one about every 15.2 seconds, with
    // 20 one every 12.96.
    constexpr float UntilTheLast = 480 * 0.54f;  // seconds until the last customer comes
    customerSpawnTime = UntilTheLast / static_cast<float>(RandomForDay(CustomersADay, Today()));
}

void CustomerSpawnerShop::OnFrame() {
    const bool isOpen = VelmoraController::Instance->marketOpenStatus != MarketOpenStatus::Close;
    // Returning here also stops the clock, so closed hours don't build up a waiting customer.
    if (!isOpen || WorldManager::Instance->CurrentDayStatus() != DayStatus::DayStarted) return;
    if (Settings::GameSettings::DeveloperPressed(Engine::KeyCode::J)) TrySpawnNewCustomer();

    time += Engine::Time::Delta();
    if (time <= spawnTime) return;
    time = 0;
    constexpr float TryAgain = 5;
    // Each advert takes 5 percent off the full interval: two turn 15.2 seconds into about 13.7.
    const float shorter = 1 - 0.05f * static_cast<float>(AdsCount);
    spawnTime = TrySpawnNewCustomer() ? customerSpawnTime * shorter : TryAgain;
}

bool CustomerSpawnerShop::TrySpawnNewCustomer() {
    // Both are fetched before the check, so a failed attempt still moves on the figure index and,
    // after noon, the point index.
    auto* point = GetSpawnPoint();
    const auto* figure = GetCustomerPrefab();
    if (!point || !figure) return false;
    auto* customer = figure->Make(point->Position(), point->Rotation()).Get<CustomerShop>();
    VelmoraReports::AddTotalCustomerCount();
    Welcome(*customer);
    SetCustomerBuyModelList(*customer);
    customer->Setup(point, this);
    return true;
}

void CustomerSpawnerShop::Welcome(CustomerShop& customer) { spawnedCustomerList.emplace_back(customer); }
// Does nothing if he is not in the list.
void CustomerSpawnerShop::Forget(const CustomerShop& customer) { std::erase(spawnedCustomerList, &customer); }

Engine::SceneObject* CustomerSpawnerShop::GetSpawnPoint() {
    if (spawnPoints.empty()) return nullptr;
    constexpr int Noon = 12, MorningPoints = 5;
    std::size_t index = spawnPointIndex;
    // In the morning one of the first five points is drawn at random and remembered. From noon on
    // the index steps through the points from there, using the current value before raising it.
    if (WorldManager::Instance->M_Time().Hour < Noon) {
        index = spawnPointIndex = static_cast<std::size_t>(Random::Range(0, MorningPoints));
    } else {
        ++spawnPointIndex;
    }
    // Works on a copy, since the morning draw relies on the original order of the points.
    auto points = spawnPoints;
    std::ranges::rotate(points, points.begin() + static_cast<std::ptrdiff_t>(index % points.size()));
    // The sort must be stable: among the tied unseen points the rotated order survives, so the
    // chosen index decides. With six points, index 7 puts point 1 in front.
    std::ranges::stable_sort(points, std::greater(), HowHidden);
    auto& shop = *VelmoraController::Instance;
    // Furniture may shut out one end of the pavement. Customers then come from the other.
    Engine::SceneObject* shutOut = nullptr;
    for (const auto& point : points) {
        if (shutOut && shop.PointWalkable(*shutOut, *point)) continue;  // at the same end
        // A point qualifies only if a shelf can be found from it. If none does, the attempt fails
        // and is repeated after the short delay.
        if (shop.GetShelfRandom(*point)) return point.Get();
        shutOut = point.Get();
    }
    return nullptr;
}

// Picks the point reaching farthest in the direction of the exit as seen from the world origin.
// For an exit at x = 10, points at x = -30 and 25 score -300 and 250, so the second wins. There
// must be at least one spawn point.
Engine::SceneObject& CustomerSpawnerShop::EndOfStreet(const Engine::SceneObject& exit) const {
    const auto farOut = [&](const auto& point) { return glm::dot(point->Position(), exit.Position()); };
    return **std::ranges::max_element(spawnPoints, {}, farOut);
}

// Goes through the shuffled figures in turn, so none repeats before the others had theirs. An
// empty entry is replaced by the first one.
const Engine::Template* CustomerSpawnerShop::GetCustomerPrefab() {
    if (customerPrefabs.empty()) return nullptr;
    const auto& figure = customerPrefabs[customerIndex++ % customerPrefabs.size()];
    return figure ? figure.Get() : customerPrefabs.front().Get();
}

// --- shopping lists ---------------------------------------------------------------------------------------------

int CustomerSpawnerShop::GetCustomerBuyProductCount() const { return RandomForDay(ProductsACustomer, Today()); }

// Each wish is drawn independently, so a product may come up twice, and a draw without a result
// leaves the list shorter.
void CustomerSpawnerShop::SetCustomerBuyModelList(CustomerShop& customer) {
    customer.BuyModelList.clear();
    const auto offer = FindOffer();
    for (int wishes = GetCustomerBuyProductCount(); wishes > 0; --wishes) {
        if (const auto* product = SelectRandomProduct(offer)) customer.AddWish(*product);
    }
}

CustomerSpawnerShop::Offer CustomerSpawnerShop::FindOffer() {
    Offer offer;
    const auto collect = [](const auto& slots, Products& into) {
        for (const auto& slot : slots) {
            const auto* first =
                slot && !slot->ProductsInfoList().empty() ? slot->ProductsInfoList().front().Get() : nullptr;
            // A product filling ten slots is listed once and is no likelier to be wished for than
            // one in a single slot.
            if (first && !Has(into, first->Product().specialId)) into.push_back(&first->Product());
        }
    };
    const auto& store = *VelmoraController::Instance;
    collect(store.placeableInteractList, offer.listOfProductsOnShelf);
    collect(store.mannequinPlaceableInteractList, offer.listOfProductsNotOnMannequins);

    const auto* profile = PlayerDatabase::Instance();
    const auto* catalogue = ContainerManager::Instance.Get();
    if (!profile || !catalogue || !catalogue->baseProductsScriptableObjects) return offer;
    for (const auto& record : profile->productsSaveDataHolder.productsList) {
        // Only shelves count here, so an unlocked product shown just on a mannequin gets into this
        // group too.
        if (!record.isUnlocked || Has(offer.listOfProductsOnShelf, record.specialId)) continue;
        const auto* product = catalogue->baseProductsScriptableObjects->GetProductDataBySpecialId(record.specialId);
        if (product) offer.listOfProductsNotOnShelf.push_back(product);
    }
    return offer;
}

const CustomerSpawnerShop::Product* CustomerSpawnerShop::SelectRandomProduct(const Offer& offer) {
    const int chance = Random::Range(0, 100);
    const auto* from = &offer.listOfProductsOnShelf;
    // With all groups filled, 0 to 19 means mannequins (20 percent), 95 to 99 products missing
    // from the shelves (5 percent), and the rest the shelves. An empty mannequin group passes its
    // share on to the shelves, and empty shelves pass theirs to the missing products.
    if (chance <= 19 && !offer.listOfProductsNotOnMannequins.empty()) {
        from = &offer.listOfProductsNotOnMannequins;
    } else if ((chance >= 95 || offer.listOfProductsOnShelf.empty()) && !offer.listOfProductsNotOnShelf.empty()) {
        from = &offer.listOfProductsNotOnShelf;
    }
    if (from->empty()) return nullptr;
    const auto* product = Random::Pick(std::span(*from));
    // Makes shoes rarer.
    const bool thinksAgain = product->productsLocation == ProductsLocation::Shoes && Random::Range(0, 100) > 60;
    // Rolls 61 to 99 redraw, so 39 percent of shoe picks get a second draw, which may be shoes
    // again. If half the group is shoes, their share falls from 50 to about 40 percent.
    return thinksAgain ? Random::Pick(std::span(*from)) : product;
}

// --- the evening ------------------------------------------------------------------------------------------------

Engine::Sequence CustomerSpawnerShop::DestroySpawnedCustomers() {
    co_await Engine::Seconds(1);
    // The copy keeps both loops on the same customers even if the member list changes meanwhile.
    // Some may be gone by the second loop, hence the checks.
    const auto everybody = spawnedCustomerList;
    for (const auto& customer : everybody)
        if (customer) customer->ThrowAllProductsWithNoTime();
    co_await Engine::NextFrame();
    for (const auto& customer : everybody)
        if (customer) customer->Owner().Destroy();
    spawnedCustomerList.clear();
}

}  // namespace Velmora::Game
