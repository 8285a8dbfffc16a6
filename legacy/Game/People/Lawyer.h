#pragma once

#include <memory>
#include <vector>

#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/People/CaseData.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class HousePeopleController;
class PlayerHouses;

/// Takes tenants to court who neither pay nor go. After some days they are out, and who wins gets his rents as well.
class Lawyer : public Talkable, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<Lawyer> Instance;

    std::vector<CaseData> caseDatas;
    int selectedCaseHouseNo = 0;                 // what he is to be asked about next
    Engine::Ref<Engine::SceneObject> indicator;  // somebody waits for the player's decision

    /// Each house once.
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
    /// Judgement day.
    void CheckCompletedCase();
    /// Lets the tenant go; who has won gets his rents as well.
    static void CompletedCaseTakePrice(PlayerHouses& house);
    static void CompletedCaseNotGetPrice(PlayerHouses& house);
    void UpdateHudElement();
};

}  // namespace Hollwick
