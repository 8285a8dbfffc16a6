#pragma once

#include "framework/UISystem/InteractionPanelUI.h"

namespace Trekmont::UISystem {

/// For a computer that is put together piece by piece. The scene that brings one names its class here.
class ComputerSetupInteractionUI : public InteractionPanelUI {};

}  // namespace Trekmont::UISystem
