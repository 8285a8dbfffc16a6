/*
 * Turns a customer's disappointments into speech bubbles, reports and lost experience. Each
 * complaint first goes through TakesBlame(), which decides whether it still costs the player
 * anything, and is then kept as a message, whether or not it is spoken now. The messages kept here
 * are what he repeats when he leaves.
 */
#include "store/Game/Customer/CustomerOpinion.h"

#include "engine/core/Random.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game {

using Engine::Wording;

namespace {

float Chance() { return Engine::Random::Range(0.0f, 1.0f); }

Wording Text(const char* entry) { return {"CustomerMessages", entry}; }

Wording Complaint(const Data::Products::ProductData& product, const char* entry) {
    return Utility::ProductsLocalizationUtility::GetFullName(product) + " " + Text(entry);
}

}  // namespace

void CustomerOpinion::FindsTooExpensive(const Data::Products::ProductData& product) {
    if (TakesBlame(addedExpensiveXP, "Complaints: prices")) VelmoraReports::AddFindsProductExpensiveCustomerCount();
    disappointment = productExpensiveMessage = Complaint(product, "TooExpensive");
    Show(productExpensiveMessage);
}

void CustomerOpinion::CannotFind(const Data::Products::ProductData& product) {
    if (TakesBlame(addedNoFoundProductXP, "Complaints: stock")) VelmoraReports::AddCantFindCustomerCount();
    const int days = Trekmont::WorldManagement::WorldManager::Instance->TotalDays();
    // On day 12, for example, he keeps quiet three times out of four. The loss of experience above
    // doesn't depend on that.
    const float silent = days < 10 ? 0.2f : days < 15 ? 0.75f : 0.8f;
    disappointment = Complaint(product, "ThisProductIsNotAvailable");
    if (Chance() <= silent) return;
    notFoundProductMessage = disappointment;
    Show(notFoundProductMessage);
}

void CustomerOpinion::SaysGoodbye() const {
    // A missing product is repeated in about 40% of cases. Otherwise the price complaint gets its
    // turn, if there is one.
    if (!notFoundProductMessage.IsEmpty() && Chance() > 0.6f) Show(notFoundProductMessage);
    else if (!productExpensiveMessage.IsEmpty()) Show(productExpensiveMessage);
}

void CustomerOpinion::LeavesWithNothing() const {
    if (!disappointment.IsEmpty()) Show(disappointment);
}

void CustomerOpinion::Says(const char* entry) const {
    if (entry) Show(Text(entry));
}

void CustomerOpinion::Show(const Wording& message) const {
    if (bubble) bubble->ShowMessage(message);
}

// The flag belongs to one kind of complaint and is set only when experience is really lost, so a
// complaint that came while the daily limit was reached can still count later.
bool CustomerOpinion::TakesBlame(bool& alreadyTaken, const char* complaint) {
    auto* profile = PlayerDatabase::Instance();
    if (alreadyTaken || !profile || !profile->CanAddNegativeXp()) return false;
    alreadyTaken = true;
    OnComplaint(complaint);
    PlayerDatabase::AddNewSkillPoint(-1);
    ++profile->negativeXpCount;
    return true;
}

}  // namespace Velmora::Game
