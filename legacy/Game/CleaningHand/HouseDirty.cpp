#include "legacy/Game/CleaningHand/HouseDirty.h"

#include <cmath>
#include <span>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"

namespace Hollwick {

void HouseDirty::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &HouseDirty::Show);
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [this] {
        const bool isLivedIn = HouseMarket::Instance->Find(houseNo) != nullptr;
        if (isLivedIn && Engine::Random::Range(0, 2)) GetDirtier();
    });
}

void HouseDirty::OnStart() {
    for (std::size_t i = 0; i < stainCollides.size(); ++i)
        stainCollides[i]->OnCleaned.Add(this, [this, i] { SetDirt(Info().dirtyPlaces & ~(1 << i)); });
    if (bugs) bugs->OnCleared.Add(this, [this] { SetDirt(Info().dirtyPlaces & ~HouseInfo::Bugs); });
    Show();
}

const HouseInfo& HouseDirty::Info() const { return PurchasableHouseData::Instance->GetHouse(houseNo)->houseInfo; }

float HouseDirty::DirtyValue() const { return Info().Dirt(); }

bool HouseDirty::IsInside(Engine::Vec3 place) const {
    const auto local = Owner().PointToLocal(place);
    return std::abs(local.x) < floor.x / 2 && local.z < 0 && local.z > -floor.y;
}

void HouseDirty::CleanHouse() { SetDirt(0); }

void HouseDirty::GetDirtier() {
    const int places = Info().dirtyPlaces;
    std::vector<int> clean;
    for (int stain = 1; stain < HouseInfo::Bugs; stain <<= 1) {
        if (!(places & stain)) clean.push_back(stain);
    }
    SetDirt(places | (clean.empty() ? HouseInfo::Bugs : Engine::Random::Pick(std::span(clean))));
}

void HouseDirty::SetDirt(int places) {
    PurchasableHouseData::Instance->GetHouse(houseNo)->houseInfo.SetDirt(places);
    if (const auto own = HouseMarket::Instance->Find(houseNo)) own->EvinDegeri();
    Show();
}

void HouseDirty::Show() {
    const int places = Info().dirtyPlaces;
    for (std::size_t i = 0; i < stainCollides.size(); ++i) stainCollides[i]->Show(places >> i & 1);
    if (bugs) bugs->Show(places & HouseInfo::Bugs);
}

}  // namespace Hollwick
