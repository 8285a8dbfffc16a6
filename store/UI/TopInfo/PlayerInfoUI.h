#pragma once

#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// With the time of day.
class PlayerInfoUI : public BaseTopInfoUI {
public:
    Engine::Ref<Engine::Label> timeText;

    /// Each new minute.
    void UpdatePlayerInfoTime();
    /// Writes what the clock says.
    void UpdateTime();

    void OnEnable() override;
    void OnFrame() override { UpdatePlayerInfoTime(); }

protected:
    int lastMinuts = -1;  // as shown
};

}  // namespace Velmora::UI::TopUI
