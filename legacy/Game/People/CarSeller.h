#pragma once

#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

/// Opens the car dealer's showroom.
class CarSeller : public Talkable {
public:
    void OnWake() override;
    void StartTalk() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenShowRoom();
};

}  // namespace Hollwick
