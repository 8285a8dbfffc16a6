#pragma once

#include "legacy/Game/Devices/Device.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick::Motel {

/// The motel's books, on the desk before its office.
class MotelComputer : public Device {
public:
    Engine::Ref<Velmora::Game::Computer::UI::ComputerWindowTab> window;

protected:
    void OnOpened() override { window->OpenUI(); }
    void OnClosed() override { window->CloseUI(); }
};

}  // namespace Hollwick::Motel
