#pragma once

#include "legacy/Game/Devices/WindowDevice.h"

namespace Hollwick::Motel {

/// Where the motel's books are kept. Only its owner can open them.
class MotelDesk : public WindowDevice {
public:
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
