#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

/// A desk with a computer, which its desktop's button or Escape leaves.
class OfficeComputer : public Device {
public:
    void OnEnable() override;
    /// The desktop looks for Escape itself: an editor may lie over it.
    void OnLateFrame() override {}

protected:
    void OnOpened() override;
};

}  // namespace Hollwick
