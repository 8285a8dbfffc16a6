#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

/// The player's partner, wife or husband.
class Wife : public CityTalkable {
protected:
    const char* Actor() const override { return "Wife"; }
    const char* Counted() const override { return "WifeTalk"; }
    void SetDialogueVariables() override;
    void SetupDialogueEvents() override;
};

}  // namespace Hollwick
