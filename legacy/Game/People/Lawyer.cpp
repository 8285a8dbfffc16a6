/*
 * Keeps the cases against tenants from the complaint to the judgement. ActiveCourt adds a case;
 * the player later picks it in the tenant selection and pays for it in the conversation, which
 * sets the day of the judgement. Whenever the shop opens, CheckCompletedCase settles what is due
 * and drops what no longer matters. Every change to the cases ends with UpdateHudElement, so that
 * the indicator agrees with CanOpenCase.
 */
#include "legacy/Game/People/Lawyer.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/RecordList.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/TenantSelectionUI.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "legacy/Utility/GameUtility.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Engine::Wording;
using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

namespace {

void Report(const char* result, const PlayerHouses& house) {
    MessageDisplayerUI::PushMessageByStringMessage({"Houses", result, {std::to_string(house.houseInfo.houseNo)}},
                                                   false);
}

}  // namespace

void Lawyer::OnWake() {
    Instance = this;
    Talkable::OnWake();
    SetDescriptionText({"PlayerNameTable", "Lawyer"});
}

void Lawyer::OnEnable() { WhileEnabled(WorldManager::ShopOpens, this, &Lawyer::CheckCompletedCase); }

void Lawyer::OnStart() {
    Talkable::OnStart();
    UpdateHudElement();
}

// --- cases --------------------------------------------------------------------------------------------------------

void Lawyer::ActiveCourt(const std::shared_ptr<PlayerHouses>& house, const HousePeopleController& tenant) {
    // The mark on the house keeps out a second case, so LawyerOpenedCase can find a case by its
    // house number alone.
    if (house->givenToTheCase) return;
    house->givenToTheCase = true;
    auto& data = caseDatas.emplace_back();
    data.houseNo = house->houseInfo.houseNo;
    data.avatarIndex = tenant.characterIndex;
    // The result is drawn now, with even odds, and CheckCompletedCase only reads it when the day
    // comes.
    data.winCase = Engine::Random::Range(0.0f, 1.0f) > 0.5f;
    UpdateHudElement();
}

bool Lawyer::CanOpenCase() const {
    return std::ranges::any_of(caseDatas, [](const auto& data) { return !data.caseStarted; });
}

void Lawyer::CheckCompletedCase() {
    const int today = WorldManager::Instance->TotalDays();
    std::erase_if(caseDatas, [today](const CaseData& data) {
        const auto house = HouseMarket::Instance->Find(data.houseNo);
        // This has to come first: it drops the case without a report, even one that was never
        // started, and makes sure that there is a house for the lines below.
        if (!house || !house->givenToTheCase) return true;  // it was settled out of court
        // A case that the player hasn't paid for waits here without limit. One that is due on day
        // 13 stays on day 12 and is settled at the first opening from day 13 on.
        if (!data.caseStarted || today < data.caseEndDay) return false;
        if (data.winCase) CompletedCaseTakePrice(*house);
        else CompletedCaseNotGetPrice(*house);
        return true;
    });
    UpdateHudElement();
}

void Lawyer::CompletedCaseTakePrice(PlayerHouses& house) {
    // The debt is read and paid while the rent still runs; EndTheRent must not come before it.
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(house.OwedRent(), true);
    house.EndTheRent();
    Report("Case won", house);
}

void Lawyer::CompletedCaseNotGetPrice(PlayerHouses& house) {
    house.EndTheRent();
    Report("Case lost", house);
}

void Lawyer::UpdateHudElement() {
    if (indicator) indicator->SetActive(CanOpenCase());
}

// --- the conversation ---------------------------------------------------------------------------------------------

void Lawyer::OnInteract(Trekmont::ICharacter& who) {
    // Without the skill there is neither a talk nor an event.
    if (!SkillTree::MayUse(&SkillTree::SkillHolder::lawyerSkill)) return;
    Talkable::OnInteract(who);
    Velmora::GAZumo::SendEvent("LawyerTalk");
}

void Lawyer::SetupDialogueEvents() {
    Offer("LawyerOpenedCase", this, &Lawyer::LawyerOpenedCase);
    Offer("LawyerSelectTenantUiOpen", this, &Lawyer::OpenSelectTenantUI);
}

void Lawyer::SetDialogueVariables() {
    const auto& settings = *GameSettings::Instance;
    Dialogue().actors["Lawyer"] = {"PlayerNameTable", "Lawyer"};
    auto& variables = Dialogue().variables;
    // This is 0 when the player comes by himself, and the number of the house when he has just
    // picked a case.
    variables.Set("LawyerCaseHouseNo", selectedCaseHouseNo);
    variables.Set("LawyerCanOpenCase", CanOpenCase());
    variables.Set("PlayerMoney", PlayerDatabase::Instance()->money);
    variables.Set("LawyerCasePrice", settings.lawyerCasePrice);
    const auto price = Velmora::GameUtility::ConvertToDialoguePriceText(static_cast<float>(settings.lawyerCasePrice));
    variables.Set("LawyerCasePriceText", Wording(price));
}

void Lawyer::OpenSelectTenantUI() {
    // The talk ends before the selection opens, and ClickedTenantSelectButton begins it again
    // after a choice.
    StopTalk();
    std::vector<CaseData> open;
    // The selection gets copies, so a change to them doesn't reach caseDatas; only the house
    // number comes back.
    std::ranges::copy_if(caseDatas, std::back_inserter(open), [](const auto& data) { return !data.caseStarted; });
    TenantSelectionUI::Instance->Open(std::move(open), [this](int houseNo) { ClickedTenantSelectButton(houseNo); });
}

void Lawyer::ClickedTenantSelectButton(int houseNo) {
    selectedCaseHouseNo = houseNo;
    // The number is set before this call, because SetDialogueVariables reads it, and cleared after
    // it, so that the next ordinary talk starts without a case. Calling the base class passes over
    // the skill check and the LawyerTalk event, and character must still be set from the first
    // talk.
    Talkable::OnInteract(*character);  // continues the same conversation
    selectedCaseHouseNo = 0;
}

void Lawyer::LawyerOpenedCase() {
    constexpr int DaysInCourt = 3;
    // The number comes from the dialogue, as selectedCaseHouseNo is back at 0 by now.
    const int houseNo = Dialogue().variables.Int("LawyerCaseHouseNo");
    const auto data = std::ranges::find(caseDatas, houseNo, &CaseData::houseNo);
    const auto house = HouseMarket::Instance->Find(houseNo);
    // All of this is checked before TryBuy, so that nobody pays for a case that is missing or
    // already in court.
    if (data == caseDatas.end() || data->caseStarted || !house) return;
    if (!PlayerDatabase::Instance()->TryBuy(GameSettings::Instance->lawyerCasePrice, true)) return;
    house->amountSpend += static_cast<float>(GameSettings::Instance->lawyerCasePrice);
    data->caseStarted = true;
    // The house and the case must share the same day: opened on day 10, both say 13.
    data->caseEndDay = house->caseEndDay = WorldManager::Instance->TotalDays() + DaysInCourt;
    UpdateHudElement();
}

// --- saved --------------------------------------------------------------------------------------------------------

Engine::ValueList Lawyer::SaveMembers() {
    Engine::ValueList cases;
    // Each record is a copy, so what is saved doesn't change along with caseDatas.
    for (const auto& data : caseDatas) cases.emplace_back(std::make_shared<CaseData>(data));
    return {cases};
}

void Lawyer::LoadMembers(const Engine::ValueList& members) {
    caseDatas.clear();
    // Index 0 is the one list that SaveMembers returns, so the two must change together.
    for (const auto& data : Engine::RecordsOf<CaseData>(members.at(0))) caseDatas.push_back(*data);
    UpdateHudElement();
}

}  // namespace Hollwick
