/*
 * Links the desk to its screen: opening it raises computerScreenEnter, and computerScreenExit
 * closes it. Going back is left to the desktop, which decides whether to leave a window or the
 * computer.
 */
#include "legacy/Game/Computer/OfficeComputer.h"

#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void OfficeComputer::OnEnable() {
    Device::OnEnable();
    WhileEnabled(EventManager::computerScreenExit, [this] { Close(); });
}

void OfficeComputer::GoBack() { desktop->GoBack(); }

void OfficeComputer::OnOpened() { EventManager::computerScreenEnter(); }

}  // namespace Hollwick
