#pragma once

#include <memory>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Static.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class PlayerHouses;
class RentCollectorData;

/// Has been to the tenants, and brings the player what they owe him. Until the player takes it, they owe it still.
class RentCollector : public Talkable {
public:
    /// Numbers of the houses where nobody has opened the door today. His colleagues go to all others first.
    inline static Engine::Static<std::vector<int>> activeTenantList;

    bool isMale = false;
    Engine::Ref<Engine::SceneObject> indicator;  // over his head, while he has money for the player

    /// The number is his among the office's collectors.
    void SetupRentCollector(int newInPlayerDataIndex, Engine::SceneObject& exitPoint);
    Engine::Wording NameOf(int nameIndex) const;
    void ShowWhetherHeHasMoney();
    void GoToExit();
    /// Where he waits for the player, not on his way home.
    bool IsWaiting() const { return InteractionEnabled(); }

    void OnEnable() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    using Houses = std::vector<std::shared_ptr<PlayerHouses>>;
    /// The houses where he has been today.
    Houses Visited() const;
    /// Rascals don't open the door to him.
    static bool Pays(const std::shared_ptr<PlayerHouses>& house);
    void CollectRent();
    void RentCollectorCollectRent();
    void RentCollectorDismiss() { GoToExit(); }
    Engine::Sequence Leave();
    /// Who is still on his way home in the morning is simply gone.
    void TurnOffIfActiveWhenWakeUp();
    static Engine::Wording Numbers(const Houses& houses, const Engine::Colour& colour);
    RentCollectorData& Data() const;

    int inPlayerDataIndex = 0;
    Engine::Ref<Engine::SceneObject> ExitPoint;
    Houses takedMoneyFromRentList, tenantNotGiveRentList;
    int totalCollectedRentPrice = 0;
};

}  // namespace Hollwick
