#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class HouseBuildController;

/// Tells how long it still takes, and hires more people.
class ConstructionManager : public CityTalkable {
public:
    ConstructionManager() { characterName = {"PlayerNameTable", "ConstructionManager"}; }
    Engine::Ref<HouseBuildController> houseBuildController;

protected:
    const char* Actor() const override { return "ConstructionManager"; }
    const char* Counted() const override { return "ConstructionManagerTalk"; }
    void SetDialogueVariables() override;
    void SetupDialogueEvents() override;

private:
    void WorkerHired();
};

}  // namespace Hollwick
