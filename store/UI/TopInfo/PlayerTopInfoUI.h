#pragma once

#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// On the player's own screen: with the clock, and out of the way at the computer. All that it shows lies below its
/// first child.
class PlayerTopInfoUI : public BaseTopInfoUI {
public:
    Engine::Ref<Engine::Label> timeText;
    Engine::Ref<Engine::AudioSource> audioSource;  // the coins; on the same object, unless set

    void UpdatePriceText(bool playSound, int value) override;
    void CloseUI();
    void OpenUI();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override { UpdateTime(); }

private:
    void UpdateTime();
    void LastMinutsReset() { lastMinuts = -1; }

    int lastMinuts = -1;  // as shown
};

}  // namespace Velmora::UI::TopUI
