#pragma once

#include <memory>
#include <vector>

#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/People/CaseData.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class HousePeopleController;
class PlayerHouses;

/// Takes tenants to court who neither pay nor leave. After some days they are out; if the case is won, the player gets
/// the rents as well.
class Lawyer : public Talkable, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<Lawyer> Instance;

    std::vector<CaseData> caseDatas;
    int selectedCaseHouseNo = 0;                 // the case to discuss next
    Engine::Ref<Engine::SceneObject> indicator;  // shown while a case waits for the player's decision

    /// Adds the case, unless there is one about that house.
    void ActiveCourt(const std::shared_ptr<PlayerHouses>& house, const HousePeopleController& tenant);
    bool CanOpenCase() const;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& character) override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenSelectTenantUI();
    void ClickedTenantSelectButton(int houseNo);
    void LawyerOpenedCase();
    /// Ends the cases whose judgement is due.
    void CheckCompletedCase();
    /// The player has won: the tenant leaves, and the rents are paid.
    static void CompletedCaseTakePrice(PlayerHouses& house);
    static void CompletedCaseNotGetPrice(PlayerHouses& house);
    void UpdateHudElement();
};

}  // namespace Hollwick
