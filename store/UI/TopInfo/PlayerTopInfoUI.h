#pragma once

#include "store/UI/TopInfo/PlayerInfoUI.h"

namespace Velmora::UI::TopUI {

/// On the player's own screen, and out of the way at the computer. All that it shows lies below its first child.
class PlayerTopInfoUI : public PlayerInfoUI {
public:
    inline static Engine::Ref<PlayerTopInfoUI> Instance;

    Engine::Ref<Engine::AudioSource> audioSource;  // the coins; on the same object, unless set

    void UpdatePriceText(bool playSound, int value) override;
    void CloseUI();
    void OpenUI();

    void OnWake() override;
    void OnEnable() override;

private:
    void LastMinutsReset() { lastMinuts = -1; }
};

}  // namespace Velmora::UI::TopUI
