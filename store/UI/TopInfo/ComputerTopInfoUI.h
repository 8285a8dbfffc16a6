#pragma once

#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// On the store computer's screen.
class ComputerTopInfoUI : public BaseTopInfoUI {};

}  // namespace Velmora::UI::TopUI
