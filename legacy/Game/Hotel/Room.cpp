/*
 * Runs a motel room through its day: a guest checks in, dirt is added in the morning, and the
 * guest is sent off when the shops open. The saved record holds the guest's ID and the dirt as a
 * share of `maxTrashCount`, while the guest and the rubbish in the scene are made from it.
 * GenerateTrash adds pieces until they match the dirt, and RemoveTrash and Clean lower both
 * together.
 */
#include "legacy/Game/Hotel/Room.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <utility>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Hotel/Customer.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelTrash.h"
#include "legacy/Game/Hotel/MotelTrashSpawnPoint.h"

namespace Hollwick::Motel {

using Engine::Random;

namespace {

MotelData& Data() { return MotelManager::Instance->Data(); }

}  // namespace

int Room::CalculateDailyOriceOfTheRoom(float dirtyValue) {
    constexpr float Clean = 1100, Step = 5;
    // Cut down to a multiple of 5. A dirt of 1/12 gives about 1191.7, which becomes 1190.
    return static_cast<int>((dirtyValue + 1) * Clean / Step) * static_cast<int>(Step);
}

void Room::OnWake() {
    // OnGameLoaded picks one of these points at random, so the list needs at least one.
    if (customer_idle_Points.empty()) customer_idle_Points.push_back(customerMoveSitPoint);
}

void Room::CheckIn(int customerID, Engine::Vec3 from) {
    auto* record = Data().GetRoom(roomNo);
    if (!record) return;
    record->hasCustomer = true;
    record->customerID = customerID;
    currentCustomer = MotelManager::Instance->GetCustomer(customerID).customerPrefab->Make(from).Get<Customer>();
    currentCustomer->Setup(*this);
    if (guestsLight) guestsLight->SetActive(true);
}

void Room::OnGameLoaded() {
    const auto* record = Data().GetRoom(roomNo);
    if (!record) return;
    // A guest who is already in the scene isn't made a second time.
    if (record->hasCustomer && !currentCustomer) {
        CheckIn(record->customerID, Random::Pick(std::span(customer_idle_Points))->Position());
    }
    GenerateTrash();
}

void Room::OnShopsOpen() {
    if (auto* record = Data().GetRoom(roomNo)) {
        record->hasCustomer = false;
        record->customerID = -1;
    }
    if (currentCustomer) currentCustomer->GoingToTheExit();
    currentCustomer = nullptr;
    if (guestsLight) guestsLight->SetActive(false);
}

void Room::UpdateDirtyInMorning() {
    const auto* record = Data().GetRoom(roomNo);
    // Rooms without a guest get no dirtier overnight.
    if (!record || !record->hasCustomer) return;
    const int pieces = Data().workersData.cleaner.purchased ? 0 : Random::RangeInclusive(0, 2);
    UpdateDirtyValue(static_cast<float>(pieces) / static_cast<float>(maxTrashCount));
    GenerateTrash();
}

/// Rounds off errors from adding and subtracting twelfths.
float Room::Pieces(float dirt) const {
    constexpr float Error = 0.001f;
    const float pieces = dirt * static_cast<float>(maxTrashCount), whole = std::round(pieces);
    // A product of 2.9996 becomes 3, but 2.5 stays as it is.
    return std::abs(pieces - whole) < Error ? whole : pieces;
}

void Room::UpdateDirtyValue(float addValue) {
    if (auto* record = Data().GetRoom(roomNo))
        record->dirtyValue = Pieces(record->dirtyValue + addValue) / static_cast<float>(maxTrashCount);
    OnMotelDirtyValueChanged();
}

void Room::GenerateTrash() {
    const auto* record = Data().GetRoom(roomNo);
    if (!record || trashSpawnList.empty()) return;
    // Empty references would count as rubbish and keep new pieces from being made.
    std::erase_if(spawnedTrashes, [](const auto& trash) { return !trash; });
    // A dirt of 0.25 with a maximum of 12 wants three pieces. If one is lying there already, two
    // are made.
    const int wanted = Engine::ToInt(Pieces(record->dirtyValue));
    while (std::ssize(spawnedTrashes) < wanted) {
        auto& point = GetTrashSpawnPoint();
        // Marked at once, so that the next round looks for another place.
        point.hasTrash = true;
        const auto& place = point.Owner();
        auto& trash =
            *Random::Pick(std::span(trashPrefabs))->Make(place.Position(), place.Rotation()).Get<MotelTrash>();
        trash.room = this;
        trash.point = point;
        spawnedTrashes.emplace_back(trash);
    }
}

MotelTrashSpawnPoint& Room::GetTrashSpawnPoint() const {
    const auto free = std::ranges::find_if(trashSpawnList, [](const auto& point) { return !point->hasTrash; });
    // Needs a list that isn't empty, which GenerateTrash checks beforehand. Once all places are
    // taken, further pieces pile up at the first.
    return free == trashSpawnList.end() ? *trashSpawnList.front() : **free;
}

void Room::RemoveTrash(MotelTrash& trash, MotelTrashSpawnPoint& point) {
    std::erase_if(spawnedTrashes, [&](const auto& known) { return known == &trash; });
    point.hasTrash = false;
    UpdateDirtyValue(-1 / static_cast<float>(maxTrashCount));
}

void Room::Clean() {
    for (const auto& trash : std::exchange(spawnedTrashes, {})) {
        if (!trash) continue;
        trash->point->hasTrash = false;
        trash->Owner().Destroy();
    }
    // Adding the negative of the room's own dirt brings it to zero and also announces the change.
    if (const auto* record = Data().GetRoom(roomNo)) UpdateDirtyValue(-record->dirtyValue);
}

}  // namespace Hollwick::Motel
