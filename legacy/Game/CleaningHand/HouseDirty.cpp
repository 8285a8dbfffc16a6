/*
 * Turns the bits of dirtyPlaces into visible dirt and back: bit i stands for stain i,
 * HouseInfo::Bugs for the nest, and FirstTrash shifted by the piece for rubbish. Changes go
 * through SetDirt, which stores the bits and then has Show bring the objects in line. Stains, nest
 * and rubbish report their removal by events that lead back to SetDirt, so each must already be in
 * its new state by then.
 */
#include "legacy/Game/CleaningHand/HouseDirty.h"

#include <algorithm>
#include <span>
#include <utility>

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

void HouseDirty::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, [this] {
        Show();
        for (std::size_t i = 0; i < spawnedTrashs.size(); ++i)
            if (spawnedTrashs[i]) Lay(i);  // the furniture is there only now
    });
    WhileEnabled(Trash::OnDropped, this, &HouseDirty::Receive);
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [this] {
        const auto own = HouseMarket::Instance->Find(houseNo);
        // While isNew is set, the opening merely clears it, so a new house can get dirty only at a
        // later one.
        const bool isLivedIn = own && !std::exchange(own->isNew, false);
        if (isLivedIn && Engine::Random::Range(0, 2)) GetDirtier();
    });
}

void HouseDirty::OnStart() {
    for (std::size_t i = 0; i < stainCollides.size(); ++i)
        stainCollides[i]->OnCleaned.Add(this, [this, i] { SetDirt(Info().dirtyPlaces & ~(1 << i)); });
    spawnedTrashs.resize(std::min<std::size_t>(trashSpawnPoints.size(), HouseInfo::Trashs));
    if (bugParent) bugParent->OnCleared.Add(this, [this] { SetDirt(Info().dirtyPlaces & ~HouseInfo::Bugs); });
    Show();
}

const HouseInfo& HouseDirty::Info() const { return PurchasableHouseData::Instance->GetHouse(houseNo)->houseInfo; }

float HouseDirty::DirtyValue() const { return Info().Dirt(); }

void HouseDirty::CleanHouse() { SetDirt(0); }

void HouseDirty::GetDirtier() {
    // Bugs count as taken here, so that the loop can't pick them, and so do stains that furniture
    // hides. Take just three places: with dirtyPlaces 001 and justCleaned 010, 100 goes to clean
    // and 010 to spared, so 100 is picked.
    int taken = Info().dirtyPlaces | HouseInfo::Bugs;
    for (std::size_t i = 0; i < stainCollides.size(); ++i) taken |= stainCollides[i]->IsUnderFurniture() << i;
    std::vector<int> clean, spared;
    for (int place = 1; place < HouseInfo::AllPlaces; place <<= 1) {
        if (!(taken & place)) (justCleaned & place ? spared : clean).push_back(place);
    }
    // If only just cleaned places are left, they will do; if there are none either, the bugs come.
    if (clean.empty()) clean = spared;
    justCleaned = 0;
    SetDirt(Info().dirtyPlaces | (clean.empty() ? HouseInfo::Bugs : Engine::Random::Pick(std::span(clean))));
}

void HouseDirty::SetDirt(int places) {
    // Collects what is removed until GetDirtier resets it: going from 110 to 010 adds 100.
    justCleaned |= Info().dirtyPlaces & ~places;
    PurchasableHouseData::Instance->GetHouse(houseNo)->houseInfo.SetDirt(places);
    if (const auto own = HouseMarket::Instance->Find(houseNo)) own->EvinDegeri();
    Show();
}

void HouseDirty::Show() {
    const int places = Info().dirtyPlaces;
    for (std::size_t i = 0; i < stainCollides.size(); ++i) stainCollides[i]->Show(places >> i & 1);
    if (bugParent) bugParent->Show(places & HouseInfo::Bugs);
    for (std::size_t i = 0; i < spawnedTrashs.size(); ++i) ShowTrash(i, places & HouseInfo::FirstTrash << i);
}

void HouseDirty::ShowTrash(std::size_t piece, bool isThere) {
    auto& trash = spawnedTrashs[piece];
    if (isThere == static_cast<bool>(trash)) return;
    if (!isThere) return std::exchange(trash, nullptr)->Owner().Destroy();
    // The choice depends only on house and piece, so it stays the same each time: house 4, piece 2
    // and five templates give 6 % 5 = 1.
    const auto& kind = *trashPrefabList[(static_cast<std::size_t>(houseNo) + piece) % trashPrefabList.size()];
    Count(piece, *kind.Make(trashSpawnPoints[piece].Get()).Get<Trash>());
    Lay(piece);
}

/// Where it usually lies, or as near as there is no furniture.
void HouseDirty::Lay(std::size_t piece) {
    // The sphere's centre is 0.18 above the place and its radius 0.15, so it begins 0.03 up and
    // misses a rug.
    constexpr float Room = 0.15f, OverRugs = 0.03f;
    const auto& usual = trashSpawnPoints[piece];
    // Spare places follow the first HouseInfo::Trashs points. The usual one is at distance 0 and
    // so is tried first; it is also the fallback if furniture blocks them all.
    auto places = std::vector(trashSpawnPoints.begin() + HouseInfo::Trashs, trashSpawnPoints.end());
    places.push_back(usual);
    std::ranges::sort(places, {},
                      [&](const auto& place) { return glm::distance(place->Position(), usual->Position()); });
    const auto free = std::ranges::find_if(places, [](const auto& place) {
        return Engine::Physics::OverlapSphere(place->Position() + Engine::Up * (Room + OverRugs), Room,
                                              Engine::MaskOf(Engine::Layers::Furniture))
            .empty();
    });
    spawnedTrashs[piece]->Owner().SetPosition((free == places.end() ? usual : *free)->Position());
}

void HouseDirty::Receive(Trash& trash) {
    constexpr auto Ground = Engine::MaskOf(Engine::Layers::Ground);
    // The event reaches each enabled house, but only the entered one takes the rubbish.
    if (HouseEnterExitOpenUI_Trigger::entered != this) return;
    // The rooms are there only while the player is near. What falls on the doorstep or in the garage stays.
    const auto below =
        Engine::Physics::Raycast(trash.Owner().Position(), -Engine::Up, Engine::Physics::Endless, Ground);
    const bool isInRoom = below && (below->object == floor || below->object->IsBelow(*floor));
    if (isInRoom) trash.Owner().SetParent(trashSpawnPoints.front()->Parent());
    const auto free = std::ranges::find_if(spawnedTrashs, [](const auto& piece) { return !piece; });
    if (free == spawnedTrashs.end()) return;
    const auto piece = static_cast<std::size_t>(free - spawnedTrashs.begin());
    // The slot is filled before SetDirt, or ShowTrash would find it empty and make another piece.
    Count(piece, trash);
    SetDirt(Info().dirtyPlaces | HouseInfo::FirstTrash << piece);
}

/// The piece counts until somebody takes it away.
void HouseDirty::Count(std::size_t piece, Trash& trash) {
    spawnedTrashs[piece] = trash;
    // The slot is emptied before the bit is cleared, or ShowTrash would destroy the piece that was
    // just taken.
    trash.OnTaken.Add(this, [this, piece] {
        spawnedTrashs[piece] = nullptr;
        SetDirt(Info().dirtyPlaces & ~(HouseInfo::FirstTrash << piece));
    });
}

}  // namespace Hollwick
