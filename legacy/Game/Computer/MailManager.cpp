/*
 * Keeps the mailbox and turns events of the house market into letters. Each handler ends in Write,
 * which dates the letter, puts it in front and then raises NewMailArrived. Reading a letter raises
 * mailReaded, and with these two events the views keep up to date. The list is saved and loaded as
 * a whole.
 */
#include "legacy/Game/Computer/MailManager.h"

#include <algorithm>

#include "engine/storage/RecordList.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldManager;
using Velmora::EventManager;

void MailManager::OnWake() {
    Instance = this;
    // A default Letter is an unread Welcome of day 0, so a new game starts with one. LoadMembers
    // replaces the whole list.
    letters = {std::make_shared<Letter>()};
}

void MailManager::OnEnable() {
    // For events that carry only a house number; paid then stays 0.
    const auto tell = [this](auto& event, Letter::Kind kind) {
        WhileEnabled(event, [this, kind](int houseNo) { Write(kind, houseNo); });
    };
    tell(EventManager::PlayerPurchasedHouse, Letter::Kind::Bought);
    tell(CustomerSpawner::HouseWhenSoldToCustomer, Letter::Kind::Sold);
    WhileEnabled(HouseMarket::OnGivenBack,
                 [this](int houseNo, int paid) { Write(Letter::Kind::ContractEnded, houseNo, paid); });
    WhileEnabled(EventManager::OnEndHouseRent, [this](int houseNo) {
        if (HouseMarket::Instance->Find(houseNo))
            Write(Letter::Kind::TenantLeft, houseNo);  // otherwise the tenant has a new landlord
    });
    // The market listens first, and has counted the rents by then.
    WhileEnabled(WorldManager::ShopOpens, this, &MailManager::RemindOfRents);
}

void MailManager::Write(Letter::Kind kind, int houseNo, int paid) {
    constexpr std::size_t Most = 40;
    auto letter = std::make_shared<Letter>();
    letter->kind = kind;
    letter->houseNo = houseNo;
    letter->paid = paid;
    letter->day = WorldManager::Instance->TotalDays();
    letters.insert(letters.begin(), std::move(letter));
    // One letter is added at a time, so dropping one is enough: the 41st pushes out the oldest,
    // read or not.
    if (letters.size() > Most) letters.pop_back();
    // Raised last, because listeners such as MailNotice take the new letter from the front of the
    // list.
    EventManager::NewMailArrived();
}

void MailManager::RemindOfRents() {
    const int today = WorldManager::Instance->TotalDays();
    for (const auto& house : HouseMarket::Instance->Houses()) {
        // Unpaid rent alone is not enough: a house whose leasedDay is another day gets no letter
        // today.
        const bool isDue = house->unpaidRentCount && house->leasedDay == today;
        if (isDue && !house->givenToTheCase) Write(Letter::Kind::RentDue, house->houseInfo.houseNo);
    }
}

int MailManager::UnreadCount() const { return static_cast<int>(std::ranges::count(letters, false, &Letter::isRead)); }

void MailManager::Read(Letter& letter) {
    // Marks the letter and looks at its former state in one step, so the event is raised only the
    // first time.
    if (std::exchange(letter.isRead, true)) return;
    EventManager::mailReaded();
}

Engine::ValueList MailManager::SaveMembers() { return {Engine::ValueList(letters.begin(), letters.end())}; }

// The letters are taken from place 0, so the order here must match that of SaveMembers.
void MailManager::LoadMembers(const Engine::ValueList& members) { letters = Engine::RecordsOf<Letter>(members.at(0)); }

}  // namespace Hollwick
