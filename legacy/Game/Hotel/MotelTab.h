#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick::Motel {

class MotelData;

/// A page of the motel's computer. It stays up to date while it is open.
class MotelTab : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    void OnEnable() override;

protected:
    virtual void Refresh() = 0;
    static MotelData& Data();
};

}  // namespace Hollwick::Motel
