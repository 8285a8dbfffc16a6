#pragma once

#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

/// Shows the furniture to whoever asks for it.
class FurnitureStoreGirl : public Talkable {
public:
    void StartTalk() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenFurnitureStoreUI();
};

}  // namespace Hollwick
