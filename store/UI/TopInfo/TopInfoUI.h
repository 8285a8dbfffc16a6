#pragma once

#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// In the town, where sums are large, and each day of the week has its own business.
class TopInfoUI : public PlayerTopInfoUI {
public:
    Engine::Ref<Engine::Label> currentDayText;
    Engine::Ref<Engine::SceneObject> timeParent, dayEndText;  // the clock, and what stands there when the day is over

    TopInfoUI() { moneyPattern = "$#,##0"; }

    void OpenTimeText() { ShowDayEnd(false); }
    void OpenDayEndText() { ShowDayEnd(true); }

    void OnEnable() override;

private:
    void UpdateDay();
    void ShowDayEnd(bool isOver);
};

}  // namespace Velmora::UI::TopUI
