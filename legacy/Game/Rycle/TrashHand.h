#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Hollwick {

class CheckHouseTrashStatus;

/// Holds the rubbish that the player picked up until he drops it, or throws it into the bin that he looks at.
class TrashHand : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> fist;  // holds the rubbish
    Engine::Wording dropText, binText;      // on the key

    void OnFrame() override;

protected:
    void BeginWork() override;

private:
    CheckHouseTrashStatus* BinInView() const;

    float pressedAt = -1;
    Engine::Vec2 pressedPlace{0};
};

}  // namespace Hollwick
