#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

/// Whoever lives with the player: a husband just as well.
class Wife : public CityTalkable {
protected:
    const char* Actor() const override { return "Wife"; }
    const char* Counted() const override { return "WifeTalk"; }
    void SetDialogueVariables() override;
    void SetupDialogueEvents() override;
};

}  // namespace Hollwick
