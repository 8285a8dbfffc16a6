#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Velmora::Game::Computer::UI {

/// Rents and invoices, a tab for each. The desktop marks this window's icon while there is something to pay.
class BillskUI : public ComputerWindowTab {};

}  // namespace Velmora::Game::Computer::UI
