#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

/// What the player owns, on the label beside it.
class MoneyUI : public PlayerUIBehaviour {
public:
    void OnInterfaceUpdate() override;

private:
    double shown = -1;
};

}  // namespace Trekmont::UISystem
