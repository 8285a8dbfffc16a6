/*
 * Decides when customers come for the advertised houses, who they are and where they appear and
 * wait. Each advertised house has an entry with a timer and a head count. When a timer runs out,
 * OnFrame works out the demand afresh and, if there is room, SpawnCustomers makes a person and
 * sends him to a waiting place. The methods that choose person, entrance and place all read
 * selectedHouse, so it must be set before they run. Customer::CountOut later undoes the counting
 * done here.
 */
#include "legacy/Game/People/CustomerSpawner.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/People/Customer.h"
#include "legacy/Game/People/HousePeopleController.h"

namespace Hollwick {
namespace {

using Engine::SceneObject;
using Engine::ToInt;

/// 0 for the lowest price that people pay, 1 for the highest.
float Expensiveness(float price, int value, float ratio) {
    const auto worth = static_cast<float>(value);
    // For a worth of 1,000 and a ratio of 20, low is 800 and high is 1,200, so a price of 1,100
    // gives 0.75. Prices beyond either end count as 0 or 1.
    const int low = value - ToInt(((ratio + 100) / 100 - 1) * worth);
    const int high = ToInt((ratio + 100) * worth / 100);
    // Happens with a worth or ratio of zero, and would divide by zero below.
    if (high == low) return 0;
    return Engine::Clamp01((price - static_cast<float>(low)) / static_cast<float>(high - low));
}

CustomerSpawnerDatas DemandFor(const PlayerHouses& house) {
    const auto& settings = *GameSettings::Instance;
    const float ratio = house.isForSale ? settings.sellOfferRatio : settings.rentOfferRatio;
    CustomerSpawnerDatas demand{house.houseInfo.houseNo, Expensiveness(house.onSalePrice, ToInt(house.Worth()), ratio)};
    // Once customers have been promised to a house, a fall in its worth can't reduce their number.
    demand.maxCustomerCount = std::max(demand.maxCustomerCount, house.expectedCustomers);
    return demand;
}

const HouseOwnerSpawnPoint& PlotOf(const PlayerHouses& house) {
    return *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house.houseInfo.houseNo);
}

}  // namespace

float CustomerSpawner::GetHousePrice(HouseTransactionType type, int houseID, float cleanStatus) {
    return HouseMarket::PriceOf(type, houseID, cleanStatus);
}

void CustomerSpawner::AddHouseToCustomerSpawnData(PlayerHouses& house) {
    house.EvinDegeri();
    customerSpawnDatas.push_back(DemandFor(house));
    // Records the promise that DemandFor and IsFarTooExpensive honour from now on, also when the
    // list is rebuilt.
    if (HasCustomersFor(house)) house.expectedCustomers = customerSpawnDatas.back().maxCustomerCount;
}

void CustomerSpawner::LoadCustomerSpawnData() {
    customerSpawnDatas.clear();
    for (const auto& house : HouseMarket::Instance->Houses()) {
        if (house->IsAdvertised()) AddHouseToCustomerSpawnData(*house);
    }
}

void CustomerSpawner::RemoveFromCustomerSpawnData(int houseNo) {
    std::erase_if(customerSpawnDatas, [houseNo](const auto& data) { return data.houseNo == houseNo; });
}

void CustomerSpawner::AddCustomerCountToSpawnData(int houseNo, bool add) {
    for (auto& data : customerSpawnDatas) {
        // A house that has left the list has no entry, so customers still walking away from it
        // change nothing here.
        if (data.houseNo == houseNo) data.currentCustomerCount += add ? 1 : -1;
    }
}

bool CustomerSpawner::IsFarTooExpensive(const PlayerHouses& house) {
    // Judged when the house was advertised; later dirt must not drive everybody off.
    if (house.expectedCustomers > 0) return false;
    const auto& settings = *GameSettings::Instance;
    const float more = house.isForSale ? settings.sellPriceDifferenceRatio : settings.rentPriceDifferenceRatio;
    // With a difference ratio of 50, a house worth 1,000 is refused above 1,500.
    return house.onSalePrice > house.Worth() * (more + 100) / 100;
}

bool CustomerSpawner::HasCustomersFor(const PlayerHouses& house) {
    // The second test matters for prices at the top of the range, where expensiveness reaches 1
    // and the demand is zero.
    return !IsFarTooExpensive(house) && DemandFor(house).maxCustomerCount > 0;
}

void CustomerSpawner::OnFrame() {
    if (!ShopHours::AreOpen()) return;
    // SpawnCustomers changes counts in this list while the loop holds a reference into it, so
    // nothing called from here may add or remove entries.
    for (auto& data : customerSpawnDatas) {
        data.currentSpawnTimer += Engine::Time::Delta();
        if (data.currentSpawnTimer < data.customerSpawnTimer) continue;
        selectedHouse = HouseMarket::Instance->Find(data.houseNo);
        if (!selectedHouse) continue;
        const int present = data.currentCustomerCount;
        // The new entry starts its timer at zero, whether or not anybody is sent. The head count
        // would be lost too, hence the copy.
        data = DemandFor(*selectedHouse);  // dirt and furniture may have changed its worth
        data.currentCustomerCount = present;
        if (present < data.maxCustomerCount) SpawnCustomers();
    }
}

void CustomerSpawner::SpawnCustomers() {
    if (!selectedHouse || IsFarTooExpensive(*selectedHouse)) return;
    auto& person = *GetCustomerPrefab().Get<HousePeopleController>();
    person.Setup(PeopleType::Customer);
    // ComeFor marks him as counted, and the two additions below must match what CountOut
    // subtracts. The target is chosen before he has one himself, so he doesn't block a place.
    person.customer->ComeFor(selectedHouse, GetTarget());
    AddCustomerCountToSpawnData(selectedHouse->houseInfo.houseNo, true);
    *currentCustomerCount += 1;
}

void CustomerSpawner::PreferNewFace() {
    constexpr float InSight = 20;
    const auto house = PlotOf(*selectedHouse).Owner().Position();
    const auto& people = GameSettings::Instance->tabkablePeoplePrefabs;
    const auto others = Engine::Scenes::FindAll<HousePeopleController>();
    const auto isNew = [&](const auto& person) {
        // customerPrefabs gets shuffled, while character indices refer to the order in the
        // settings, so the position is looked up there.
        const auto index = std::ranges::find(people, person) - people.begin();
        if (index == selectedHouse->characterIndex) return false;
        return std::ranges::none_of(others, [&](const auto* other) {
            return other->characterIndex == index && glm::distance(other->Owner().Position(), house) < InSight;
        });
    };
    const auto isTenant = [&people](const auto& person) {
        return std::ranges::any_of(HouseMarket::Instance->Houses(), [&](const auto& house) {
            // Indices beyond the end wrap around: with 10 people, 12 means the person at 2.
            const auto tenant = static_cast<std::size_t>(house->tenantedCharacterIndex) % people.size();
            return house->isGivenToTenant && people[tenant] == person;
        });
    };
    const auto isSelling = [&people](const auto& person) {
        const auto& sellers = HouseOwnerSpawnManager::Instance->activeHouseSellerHouseIndex;
        return std::ranges::any_of(sellers, [&](int houseNo) {
            const auto* house = PurchasableHouseData::Instance->GetHouse(houseNo);
            return people[static_cast<std::size_t>(house->characterIndex) % people.size()] == person;
        });
    };
    const auto next = customerPrefabs.begin() + static_cast<std::ptrdiff_t>(spawnedCustomerIndex);
    const auto find = [&](const auto& isWanted) {
        const auto found = std::find_if(next, customerPrefabs.end(), isWanted);
        // Searches from the current turn to the end, then from the beginning. If nobody fits, the
        // second search ends at next, the same result as when next himself fits.
        return found == customerPrefabs.end() ? std::find_if(customerPrefabs.begin(), next, isWanted) : found;
    };
    auto found = find([&](const auto& person) { return isNew(person) && !isTenant(person) && !isSelling(person); });
    // That ambiguity does no harm: if next met the stricter test he also meets this looser one and
    // is found first. If nobody is new at all, next is used anyway.
    if (found == next) found = find([&](const auto& person) { return isNew(person) && !isTenant(person); });
    if (found == next) found = find(isNew);
    // Swapping keeps everybody in the list. A person passed over takes the other's slot, and still
    // has his turn this round if that slot lies ahead.
    std::iter_swap(next, found);
}

SceneObject& CustomerSpawner::GetCustomerPrefab() {
    PreferNewFace();
    const auto& point = GetSpawnPoint();
    auto& customer = customerPrefabs.at(spawnedCustomerIndex)->Make(point.Position(), point.Rotation());
    // Reshuffled after the last person; the first round starts from the order in the settings.
    if (++spawnedCustomerIndex == customerPrefabs.size()) {
        Engine::Random::Shuffle(customerPrefabs);
        spawnedCustomerIndex = 0;
    }
    return customer;
}

std::vector<SceneObject*> CustomerSpawner::WaysOut(Engine::Vec3 from) const {
    std::vector<SceneObject*> points;
    for (std::size_t i = 0; i < spawnPointsParent->ChildCount(); ++i) points.push_back(&spawnPointsParent->Child(i));
    std::ranges::sort(points, {}, [from](const auto* point) { return glm::distance(point->Position(), from); });
    return points;
}

const SceneObject& CustomerSpawner::GetSpawnPoint() const {
    const auto points = WaysOut(PlotOf(*selectedHouse).Owner().Position());
    // The upper bound is exclusive, so this picks index 0 or 1, or 0 if there is one point.
    // Without any points at() throws.
    return *points.at(static_cast<std::size_t>(Engine::Random::Range(0, std::min<int>(2, points.size()))));
}

SceneObject& CustomerSpawner::GetTarget() const {
    const auto& plot = PlotOf(*selectedHouse);
    // A copy, so that the fallback added below doesn't end up in the plot's own list.
    auto points = plot.stopPoints;
    if (points.empty()) points.push_back(plot.houseOwnerSpawnPoint);
    const auto others = Engine::Scenes::FindAll<Customer>();
    const auto isFree = [&others](const auto& point) {
        return std::ranges::none_of(others, [&point](const auto* customer) {
            // Exact comparison works because a target starts with the very position of its point.
            // A customer who moved farther along or is leaving no longer occupies it.
            return customer->target && customer->target->Position() == point->Position();
        });
    };
    const auto free = std::ranges::find_if(points, isFree);
    // With all places taken, customers share the first.
    const auto& point = free == points.end() ? *points.front() : **free;
    // A separate object, since the customer moves it about and destroys it in the end.
    auto& target = Engine::Scenes::Add("target");
    target.SetPose(point.Position(), point.Rotation());
    return target;
}

void CustomerSpawner::OnWake() {
    currentCustomerCount = 0;
    customerPrefabs = GameSettings::Instance->tabkablePeoplePrefabs;
}

}  // namespace Hollwick
