#pragma once

#include "legacy/Game/Hotel/MotelTab.h"

namespace Engine {
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick::Motel {

/// The finished rooms, their guests, and how dirty they are.
class RoomsUI : public MotelTab {
public:
    Engine::Ref<Engine::LongList> roomUiList;
    Engine::Ref<Engine::Label> noHaveRoomText;

    void OnWake() override;

protected:
    void Refresh() override;
};

}  // namespace Hollwick::Motel
