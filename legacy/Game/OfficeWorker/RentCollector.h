#pragma once

#include <memory>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Static.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class PlayerHouses;
class RentCollectorData;

/// Visits the tenants, and brings the player their rents. They owe the money until the player takes it.
class RentCollector : public Talkable {
public:
    /// Numbers of the houses where nobody opened the door today. Other collectors leave these for last.
    inline static Engine::Static<std::vector<int>> activeTenantList;

    bool isMale = false;
    /// He leaves after any conversation.
    bool nightOn = false;
    Engine::Ref<Engine::SceneObject> indicator;  // over his head, while he has money for the player

    /// The index is his among the office's collectors.
    void SetupRentCollector(int newInPlayerDataIndex, Engine::SceneObject& exitPoint);
    Engine::Wording NameOf(int nameIndex) const;
    void ShowWhetherHeHasMoney();
    void GoToExit();
    /// Whether he is waiting for the player, not walking home.
    bool IsWaiting() const { return InteractionEnabled(); }

    void OnEnable() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;
    void OnConversationOver() override;

private:
    using Houses = std::vector<std::shared_ptr<PlayerHouses>>;
    /// The houses he has visited today.
    Houses Visited() const;
    /// Rascals don't open the door to him.
    static bool Pays(const std::shared_ptr<PlayerHouses>& house);
    void CollectRent();
    void RentCollectorCollectRent();
    void RentCollectorDismiss() { GoToExit(); }
    Engine::Sequence Leave();
    /// Removes him if he is still on his way home in the morning.
    void TurnOffIfActiveWhenWakeUp();
    static Engine::Wording Numbers(const Houses& houses, const Engine::Colour& colour);
    RentCollectorData& Data() const;

    int inPlayerDataIndex = 0;
    Engine::Ref<Engine::SceneObject> ExitPoint;
    Houses takedMoneyFromRentList, tenantNotGiveRentList;
    int totalCollectedRentPrice = 0;
};

}  // namespace Hollwick
