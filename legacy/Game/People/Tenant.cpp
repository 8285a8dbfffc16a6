/*
 * Runs the tenant's side of the rent: which conversation he holds, how the price is haggled over,
 * what is paid and when he leaves. StartTalk copies the rent of the house into rentalPrice, the
 * bargaining functions change only that copy, and TheTenantHasPaid collects it once for each
 * unpaid rent. The end of the lease or of the day may come in the middle of a conversation; it is
 * then only noted in a flag, and OnConversationOver sends him away.
 */
#include "legacy/Game/People/Tenant.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/Lawyer.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Random;
using Engine::Wording;
using Velmora::GAZumo;

namespace {

Wording AsText(float price) { return Engine::FormatNumber(price, "#,##0"); }

}  // namespace

void Tenant::Setup() {
    HouseTalkable::Setup();
    // Whoever sets playerHouse later has to call Setup again, or the interaction, the conversation
    // and the sign stay as they were.
    if (!playerHouse) return;  // his house isn't known yet
    ListenAgain();
    SetRandomDialogueConversation();
    housePeopleController->ShowIndicator(playerHouse->CanBeAskedForRent());
}

void Tenant::ListenAgain() { SetInteractionEnabled(!playerHouse->IsGivenTime()); }

// Picks one of the numbered conversations for his type, both ends of the range included: a greedy
// woman gets TenantFemale01 or TenantFemale02.
void Tenant::SetRandomDialogueConversation() {
    const bool isMale = housePeopleController->isMale;
    auto& conversation = dialogueSystemTrigger->conversation;
    switch (housePeopleController->tenantType) {
        case TenantType::Normal: conversation = "TenantNormal0" + std::to_string(Random::RangeInclusive(1, 3)); break;
        case TenantType::Rascal:
            conversation = "TenantMaleRascal0" + std::to_string(Random::RangeInclusive(1, 2));
            break;
        case TenantType::Greedy:
            conversation = (isMale ? "TenantMale0" : "TenantFemale0") + std::to_string(Random::RangeInclusive(1, 2));
            break;
        // For other types, such as None, the trigger keeps the conversation it has.
        default: break;
    }
}

void Tenant::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopIsClosing, this, &Tenant::CloseTenant);
    // Also raised when the lawyer has evicted him.
    WhileEnabled(Velmora::EventManager::OnEndHouseRent, [this](int number) {
        // The event carries the number of the house whose rent has ended, and those of other
        // tenants are ignored.
        if (number != houseNo) return;
        endedRent = true;
        DisableAfterConversion();
    });
}

// --- the conversation ---------------------------------------------------------------------------------------------

void Tenant::StartTalk() {
    // Set before the base class starts the talk, since SetDialogueVariables reads it. This also
    // drops a price agreed in an earlier conversation that wasn't paid.
    rentalPrice = playerHouse->tenantPrice;
    HouseTalkable::StartTalk();
    GAZumo::SendEvent("RentRequested");
}

void Tenant::SetupDialogueEvents() {
    Offer("TheTenantHasPaid", this, &Tenant::TheTenantHasPaid);
    Offer("TenantEndTheLease", this, &Tenant::EndTheRent);
    Offer("TenantDelayTheRent", this, &Tenant::DelayTheRent);
    Offer("GiveTenantToCourt", this, &Tenant::GiveTenantToCourt);
    Offer("TenantBargain", this, &Tenant::TenantMakeBargain);
    Offer("TenantMakeFirstBargain", this, &Tenant::TenantMakeBargain);
    Offer("BargainAcceptedAndTenantPaid", this, &Tenant::BargainAcceptedAndTenantPaid);
    Offer("TenantForgetBargain", this, &Tenant::ForgetBargain);
    Offer("TenantHearPrice", this, &Tenant::HearPrice);
}

void Tenant::SetDialogueVariables() {
    constexpr float More = 1.1f;  // which he may or may not accept
    Introduce(playerHouse->houseInfo);
    auto& variables = Dialogue().variables;
    variables.Set("TenantRentPrice", AsText(rentalPrice));
    // A rent of 500 gives 550 as the next price to ask.
    SetPrice("TenantNextPrice", Engine::ToInt(rentalPrice * More));
    variables.Set("TenantUnpaidRents", playerHouse->unpaidRentCount);
    variables.Set("TenantPays", playerHouse->unpaidRentCount > 1 ? "Pays several" : "Pays");
    variables.Set("TenantDaysToRent", playerHouse->TimeLeftOnLease());
    variables.Set("TenantIsInCourt", playerHouse->givenToTheCase);
    variables.Set("TenantIsRascal", housePeopleController->tenantType == TenantType::Rascal);
    variables.Set("TenantIsGreedy", housePeopleController->tenantType == TenantType::Greedy);
    // Once the promised day has come he no longer counts as not paying, even if the house still
    // says so.
    variables.Set("TenantNotPaying", playerHouse->tenantNotPaying && !playerHouse->PromisedDayHasCome());
    variables.Set("TenantLeaveTheHouseAgress", playerHouse->tenantAgressToLeaveTheHouse);
}

int Tenant::PriceNow() const { return Engine::ToInt(rentalPrice); }

// Starts from the price now agreed, not from the rent of the house, so bargaining twice adds up.
// With a bargainRndValue of -0.1, a rent of 500 becomes 450 and then 405.
void Tenant::TenantMakeBargain() { Settle(rentalPrice + rentalPrice * playerHouse->bargainRndValue + 0.05f); }
void Tenant::BargainAcceptedAndTenantPaid() { Settle(HighestPrice()); }

// The share is subtracted here, where TenantMakeBargain adds it: with -0.1 and a rent of 500 the
// limit is 550.
float Tenant::HighestPrice() const { return rentalPrice - rentalPrice * playerHouse->bargainRndValue; }

void Tenant::HearPrice() {
    const int asked = Dialogue().variables.Int("TenantAskedPrice");
    SetPrice("TenantAskedPrice", asked);
    // With a limit of 550 he accepts 540, and also 550 itself, but refuses 560, which leaves
    // rentalPrice alone. An accepted price becomes the base of the next limit.
    const bool agrees = static_cast<float>(asked) <= HighestPrice();
    Dialogue().variables.Set("TenantAgreesToPrice", agrees);
    if (agrees) Settle(static_cast<float>(asked));
}

void Tenant::Settle(float price) {
    // Rounded to a whole number before it is kept, so that the price in the dialogue is the same
    // as the one collected.
    rentalPrice = static_cast<float>(Engine::ToInt(price));
    Dialogue().variables.Set("TenantRentOfferPrice", AsText(rentalPrice));
}

void Tenant::ForgetBargain() { rentalPrice = playerHouse->tenantPrice; }

void Tenant::TheTenantHasPaid() {
    // Read before PaidAllRent settles the debt, as the payment below depends on it: three unpaid
    // rents at 450 bring 1350. If nothing is owed, there is neither money nor a skill point.
    const int owed = playerHouse->unpaidRentCount;
    playerHouse->PaidAllRent();
    DisableInteractable();
    if (owed) {
        Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(rentalPrice * owed, true);
        SkillTree::AddNewSkillPoint(SkillPointType::CollectedRent);
    }
    GAZumo::SendEvent("RentCollected");
}

void Tenant::EndTheRent() {
    playerHouse->EndTheRent();
    DisableInteractable();
}

void Tenant::DelayTheRent() {
    playerHouse->tenantType = TenantType::None;
    playerHouse->PromiseRentForTomorrow();
    DisableInteractable();
    GAZumo::SendEvent("RentDelayed");
}

void Tenant::GiveTenantToCourt() {
    // Without the skill no lawyer takes the case. Until it is decided, the tenant neither pays nor leaves.
    if (!SkillTree::MayUse(&SkillTree::SkillHolder::lawyerSkill)) return ForgetBargain();
    Lawyer::Instance->ActiveCourt(playerHouse, *housePeopleController);
    // The variable was set when the talk began, so it is brought up to date for the rest of this
    // conversation.
    Dialogue().variables.Set("TenantIsInCourt", true);
    DisableInteractable();
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(0, false);
}

// The interaction stays off only until the conversation is over, when ListenAgain decides anew
// from the state of the house. The sign isn't touched there and stays hidden.
void Tenant::DisableInteractable() {
    DisableInteract();
    housePeopleController->ShowIndicator(false);
}

void Tenant::OnConversationOver() {
    // StopTalk comes first, because DisableAfterConversion does nothing while he is still talking.
    // ListenAgain has to come before the last step too, or it could make him usable again when he
    // is already leaving.
    StopTalk();
    ListenAgain();
    DisableAfterConversion();
}

// --- leaving ------------------------------------------------------------------------------------------------------

void Tenant::CloseTenant() {
    nightOn = true;
    DisableAfterConversion();
}

void Tenant::DisableAfterConversion() {
    // Called whenever one of the conditions may have changed: at closing time, at the end of the
    // lease and after a conversation. Whichever comes last sets him walking.
    if (!IsTalking() && (nightOn || endedRent)) GoToExitWithNavmesh();
}

void Tenant::GoToExitWithNavmesh() {
    DisableInteractable();
    // True if he goes only for the night. An ended lease takes precedence, so if both flags are
    // set, Leave gets false.
    Leave(!endedRent);
}

void Tenant::CloseTenant2() {
    housePeopleController->ShowIndicator(false);
    Owner().SetActive(false);
}

void Tenant::FightEnded() {
    PlayerCamChange::Instance->OpenNormalCamera();
    Owner().SetActive(true);
}

}  // namespace Hollwick
