#pragma once

#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora::UI::TopUI {

/// The version on the shop's computer.
class ComputerTopInfoUI : public BaseTopInfoUI {};

}  // namespace Velmora::UI::TopUI
