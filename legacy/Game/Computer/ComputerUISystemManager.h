#pragma once

#include "store/UI/Computer/ComputerUI.h"

namespace Hollwick {

class TabletController;

/// The town's desktop, on a desk or on the tablet. Its applications and pages are those of any computer; the tablet
/// adds what only a thing in the hands can do.
///
/// An editor that fills the screen asks for room with GiveWayToEditor() and calls the result when it closes.
class ComputerUISystemManager : public Velmora::Game::Computer::UI::ComputerUI {
public:
    Engine::Ref<TabletController> tabletController;  // none on a desk

    /// What the player's office looks like. The tablet is put away before.
    void OpenOfficeCustomizePanel();
};

}  // namespace Hollwick
