#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class ComputerUISystemManager;

/// A desk with a computer.
class OfficeComputer : public Device {
public:
    Engine::Ref<ComputerUISystemManager> desktop;

    void GoBack() override;
    void OnEnable() override;

protected:
    void OnOpened() override;
};

}  // namespace Hollwick
