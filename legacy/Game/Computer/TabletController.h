#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Hollwick {

class ComputerUISystemManager;

/// The tablet in the player's hands: it comes up, is used, and goes down again. Its photo camera takes over the view.
class TabletController : public TownPage {
public:
    inline static Engine::Ref<TabletController> Instance;

    Engine::Ref<Engine::SceneObject> body;         // before the eyes at its own origin
    Engine::Ref<Engine::SceneObject> photoCamera;  // with a ScreenShotControls
    Engine::Ref<ComputerUISystemManager> computerUiSystemManager;

    /// The photo camera takes over the view, and gives it back.
    inline static Engine::StaticEvent<> OnCameraOpenAction, OnCameraCloseAction;

    bool TabletActive() const { return tabletActive; }

    /// Up or down. Nothing while it is on its way, or while the player is busy with something else.
    void ActiveTable();
    void OpenTablet();
    void CloseTablet();
    void ActiveCamera();
    void CloseCamera();
    void GoBack() override;

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void ActiveTabletScreen();
    void DisableTabletScreen();
    bool IsPhotographing() const;

    Trekmont::Focus::Hold activeTakePhotoCamera;
    bool isWanted = false;  // comes up as soon as it has been explained
    bool tabletActive = false;
    bool tabletAnimationPlaying = false;
};

}  // namespace Hollwick
