#pragma once

#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// In the town, where sums are large, and each day of the week has its own business.
class TopInfoUI : public PlayerTopInfoUI {
public:
    Engine::Ref<Engine::Label> currentDayText;

    TopInfoUI() { moneyPattern = "$#,##0"; }

    void OnEnable() override;

private:
    void UpdateDay();
};

}  // namespace Velmora::UI::TopUI
