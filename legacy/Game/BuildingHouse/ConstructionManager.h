#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class HouseBuildController;

/// The site manager says how long the work will take, and hires more workers. Once the house stands he says so and
/// leaves.
class ConstructionManager : public CityTalkable {
public:
    ConstructionManager() { characterName = {"PlayerNameTable", "ConstructionManager"}; }
    Engine::Ref<HouseBuildController> houseBuildController;
    Engine::Ref<Engine::SceneObject> indicator;  // over his head, when the house stands

    /// A player who has sold the house needs no keys.
    void LeaveWithoutFarewell();
    void StopTalk() override;

protected:
    const char* Actor() const override { return "ConstructionManager"; }
    const char* Counted() const override { return "ConstructionManagerTalk"; }
    void SetDialogueVariables() override;
    void SetupDialogueEvents() override;
    bool TalksAgain() const override { return !disabled; }

private:
    void SayTimeLeft();
    void WorkerHired();
    void GotoExit();
    void WalkHome();

    bool disabled = false;  // on his way home
};

}  // namespace Hollwick
