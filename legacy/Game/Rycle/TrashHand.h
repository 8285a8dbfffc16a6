#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Hollwick {

class CheckHouseTrashStatus;

/// Holds what the player picked up, until he lets go of it: into the waste bin that he looks at, or where he stands.
class TrashHand : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> fist;  // what is held is in there
    Engine::Wording dropText, binText;      // on the key

    void OnEquip() override;
    void OnFrame() override;

protected:
    void BeginWork() override;

private:
    CheckHouseTrashStatus* BinInView() const;

    float pressedAt = -1;
    Engine::Vec2 pressedPlace{0};
};

}  // namespace Hollwick
