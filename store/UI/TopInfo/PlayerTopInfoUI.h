#pragma once

#include "store/UI/TopInfo/PlayerInfoUI.h"

namespace Velmora::UI::TopUI {

/// The version on the player's own screen, hidden at the computer. Everything visible is below its first child.
class PlayerTopInfoUI : public PlayerInfoUI {
public:
    inline static Engine::Ref<PlayerTopInfoUI> Instance;

    Engine::Ref<Engine::AudioSource> audioSource;  // the sound of coins; if not set, the one on the same object

    void UpdatePriceText(bool playSound, int value) override;
    void CloseUI();
    void OpenUI();

    void OnWake() override;
    void OnEnable() override;

private:
    void LastMinutsReset() { lastMinuts = -1; }
};

}  // namespace Velmora::UI::TopUI
