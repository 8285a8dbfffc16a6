#pragma once

#include <string>

#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// In the town, where sums are large, and each day of the week has its own business.
class TopInfoUI : public PlayerTopInfoUI {
public:
    Engine::Ref<Engine::Label> currentDayText;
    Engine::Ref<Engine::SceneObject> timeParent, dayEndText;  // the clock, and what stands there when the day is over

    TopInfoUI() { writeMoney = Dollars; }
    /// How all of the town writes what the player has: a dollar that has been begun counts.
    static std::string Dollars(double money);

    void OpenTimeText() { ShowDayEnd(false); }
    void OpenDayEndText() { ShowDayEnd(true); }

    void OnEnable() override;

private:
    void UpdateDay();
    void ShowDayEnd(bool isOver);
};

}  // namespace Velmora::UI::TopUI
