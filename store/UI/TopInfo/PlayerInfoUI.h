#pragma once

#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// The version with the time of day.
class PlayerInfoUI : public BaseTopInfoUI {
public:
    Engine::Ref<Engine::Label> timeText;

    /// Shows the new time when a minute has passed.
    void UpdatePlayerInfoTime();
    /// Shows the clock's time.
    virtual void UpdateTime();

    void OnEnable() override;
    void OnFrame() override { UpdatePlayerInfoTime(); }

protected:
    int lastMinuts = -1;  // the one on display
};

}  // namespace Velmora::UI::TopUI
