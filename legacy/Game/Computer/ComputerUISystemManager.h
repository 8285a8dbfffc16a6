#pragma once

#include "store/UI/Computer/ComputerUI.h"

namespace Hollwick {

class TabletController;

/// The town's desktop, on a desk or on the tablet.
class ComputerUISystemManager : public Velmora::Game::Computer::UI::ComputerUI {
public:
    Engine::Ref<TabletController> tabletController;  // none on a desk

    std::function<void()> GiveWayToEditor() override;
    /// From a window to the desktop, and from there away.
    void GoBack() override;
    void CloseComputerUI() override;
};

}  // namespace Hollwick
