#pragma once

#include "legacy/Game/Devices/Device.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick {

/// A device whose screen is a window like those of the computer.
class WindowDevice : public Device {
public:
    Engine::Ref<Velmora::Game::Computer::UI::ComputerWindowTab> window;

protected:
    void OnOpened() override { window->OpenUI(); }
    void OnClosed() override { window->CloseUI(); }
};

}  // namespace Hollwick
