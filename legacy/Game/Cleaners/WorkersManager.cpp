/*
 * Keeps the player's hired cleaners and runs their jobs. Unlock trades experience for a new
 * record, and SendToHouse takes the money and writes the house and the end time into it. OnFrame
 * or the next opening of the shop then calls Finish, which cleans the house, frees the cleaner and
 * tells the page. Whether somebody is busy depends on the house number alone; the end time means
 * something only while one is set.
 */
#include "legacy/Game/Cleaners/WorkersManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/storage/RecordList.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Cleaners/CleanerData.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::PlayerWorkers {

using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

namespace {

int RoundToNearestMultiple(float number, int multiple) {
    // Works in units of the multiple: 42 with a multiple of 5 is 8.4, rounded to 8, which gives
    // 40. The multiple must not be zero.
    return Engine::RoundToInt(number / static_cast<float>(multiple)) * multiple;
}

HouseDirty* DirtOf(int houseNo) {
    const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo);
    return plot ? plot->Owner().Get<HouseDirty>() : nullptr;
}

}  // namespace

// The records are held by shared pointers, so hiring another cleaner doesn't move them. Loading
// replaces the whole list, so don't keep the result beyond that.
CleanerData* WorkersManager::Find(int ID) const {
    const auto found = std::ranges::find(CleanersData, ID, [](const auto& cleaner) { return cleaner->cleanerID; });
    return found == CleanersData.end() ? nullptr : found->get();
}

const CleanerData* WorkersManager::GetCleanerData(int ID) const { return Find(ID); }

const CleanerSetting* WorkersManager::GetCleanerSettingSO(int ID) const {
    const auto found = std::ranges::find(cleanerSettingSO, ID, &CleanerSetting::ID);
    return found == cleanerSettingSO.end() ? nullptr : &*found;
}

bool WorkersManager::IsHouseCleaning(int houseNo) const {
    return std::ranges::any_of(CleanersData, [=](const auto& cleaner) { return cleaner->cleaningHouseNo == houseNo; });
}

int WorkersManager::GetHouseCleanPrice(const CleanerSetting& cleaner, int houseNo) {
    const auto* dirt = DirtOf(houseNo);
    const float price = dirt ? dirt->DirtyValue() * static_cast<float>(cleaner.priceBase) : 0;
    // The interval is also the lowest price: a house with hardly any dirt, or none on record,
    // still costs one interval.
    return std::max(cleaner.priceInterval, RoundToNearestMultiple(price, cleaner.priceInterval));
}

bool WorkersManager::CanHireCleaner() const { return CleanersData.size() < 4; }

bool WorkersManager::Unlock(const CleanerSetting& cleaner) {
    // Checked before the experience is spent, so a second click can't pay twice for the same
    // cleaner.
    if (Find(cleaner.ID)) return false;
    if (PlayerDatabase::Instance()->skillPoint < cleaner.unlockXP) {
        constexpr int TooLittleExperience = 15;
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(TooLittleExperience, true);
        return false;
    }
    PlayerDatabase::AddNewSkillPoint(-cleaner.unlockXP);
    auto& hired = *CleanersData.emplace_back(std::make_shared<CleanerData>());
    hired.cleanerID = cleaner.ID;
    Velmora::GAZumo::SendEvent("CleanerUnlocked");
    return true;
}

bool WorkersManager::SendToHouse(const CleanerSetting& cleaner, int houseNo) {
    auto* sent = Find(cleaner.ID);
    // Whatever can be refused without paying comes before TryBuy. Once the money is taken, nothing
    // below may fail.
    if (!sent || !sent->IsIdle() || IsHouseCleaning(houseNo)) return false;
    const int price = GetHouseCleanPrice(cleaner, houseNo);
    if (!PlayerDatabase::Instance()->TryBuy(price, true, MoneyPurpose::Wages)) return false;
    if (const auto house = HouseMarket::Instance->Find(houseNo)) house->amountSpend += static_cast<float>(price);
    constexpr float MinutesADay = 24 * 60;
    sent->cleaningHouseNo = houseNo;
    // The end is a fraction of the day and isn't wrapped: 90 minutes are 0.0625, so a start at 0.5
    // ends at 0.5625, and one at 0.98 ends at 1.0425.
    sent->cleaningHouseEndNormalizedTime =
        WorldManager::Instance->GetNormalizedTime() + static_cast<float>(cleaner.cleanTimeMinutes) / MinutesADay;
    Velmora::GAZumo::SendEvent("CleanerSentToHouse");
    return true;
}

/// A cleaner who began late works on after closing time, and has finished by the morning.
void WorkersManager::OnEnable() {
    WhileEnabled(WorldManager::ShopOpens, [this] {
        for (const auto& cleaner : CleanersData) Finish(*cleaner);
    });
}

void WorkersManager::OnFrame() {
    const float now = WorldManager::Instance->GetNormalizedTime();
    for (const auto& cleaner : CleanersData) {
        // Idle cleaners have an end time of 0 and pass this test as well; it is Finish that skips
        // them, and without its check the refresh event would be raised in every frame.
        if (now >= cleaner->cleaningHouseEndNormalizedTime) Finish(*cleaner);
    }
}

void WorkersManager::Finish(CleanerData& cleaner) {
    if (cleaner.IsIdle()) return;
    // He is freed even if the house has no dirt component to clean. The event comes last, so that
    // listeners see the cleaner as idle.
    if (auto* dirt = DirtOf(cleaner.cleaningHouseNo)) dirt->CleanHouse();
    cleaner.cleaningHouseNo = CleanerData::Idle;
    cleaner.cleaningHouseEndNormalizedTime = 0;
    RefreshCleanerUiEvent();
}

Engine::ValueList WorkersManager::SaveMembers() {
    // The records form one nested list, the first and only member, which is where LoadMembers
    // looks for them.
    return {Engine::ValueList(CleanersData.begin(), CleanersData.end())};
}

void WorkersManager::LoadMembers(const Engine::ValueList& members) {
    CleanersData = Engine::RecordsOf<CleanerData>(members.at(0));
    RefreshCleanerUiEvent();
}

}  // namespace Hollwick::PlayerWorkers
