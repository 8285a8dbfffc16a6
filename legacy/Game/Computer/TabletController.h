#pragma once

#include "engine/core/Event.h"
#include "legacy/Game/UI/TownPage.h"

namespace Hollwick {

class ComputerUISystemManager;

/// The tablet in the player's hands: it comes up, is used, and goes down again.
class TabletController : public TownPage {
public:
    inline static Engine::Ref<TabletController> Instance;
    /// The photo camera takes over the view, and gives it back.
    inline static Engine::StaticEvent<> OnCameraOpenAction, OnCameraCloseAction;

    Engine::Ref<ComputerUISystemManager> computerUiSystemManager;

    bool TabletActive() const { return tabletActive; }
    bool TabletAnimationPlaying() const { return tabletAnimationPlaying; }
    /// Up or down, as the tool wheel's tablet does it. Nothing while it is on its way, or while something else has the
    /// player.
    void ActiveTable();
    void OpenTablet();
    void CloseTablet();
    void ActiveCamera();
    void CloseCamera();

private:
    bool tabletActive = false;
    bool tabletAnimationPlaying = false;
};

}  // namespace Hollwick
