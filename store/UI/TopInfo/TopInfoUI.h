#pragma once

#include <string>

#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// The version in the town, where sums are large, and each day of the week matters.
class TopInfoUI : public PlayerTopInfoUI {
public:
    Engine::Ref<Engine::Label> currentDayText;
    Engine::Ref<Engine::SceneObject> timeParent, dayEndText;  // the clock, and what replaces it after the day

    TopInfoUI() { writeMoney = Dollars; }
    /// The town's format for the player's money.
    static std::string Dollars(double money);

    void OpenTimeText() { ShowDayEnd(false); }
    void OpenDayEndText() { ShowDayEnd(true); }

    void UpdateTime() override;
    void OnEnable() override;

private:
    void UpdateDay();
    void ShowDayEnd(bool isOver);
};

}  // namespace Velmora::UI::TopUI
