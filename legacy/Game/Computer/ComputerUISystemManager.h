#pragma once

#include "store/UI/Computer/ComputerUI.h"

namespace Hollwick {

class TabletController;

/// The town's desktop, on a desk or on the tablet. An editor that fills the screen asks for room with
/// GiveWayToEditor(), and calls the result when it closes.
class ComputerUISystemManager : public Velmora::Game::Computer::UI::ComputerUI {
public:
    Engine::Ref<TabletController> tabletController;  // none on a desk

    void CloseComputerUI() override;
};

}  // namespace Hollwick
