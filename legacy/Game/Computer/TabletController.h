#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Hollwick {

class ScreenShotControls;
class TabletUISystemManager;

/// The tablet in the player's hands: it comes up, is used, and goes down again. Its photo camera takes over the view.
class TabletController : public TownPage {
public:
    inline static Engine::Ref<TabletController> Instance;

    Engine::Ref<Engine::SceneObject> body;  // in front of the eyes when at its own origin
    Engine::Ref<ScreenShotControls> screenShotControls;
    Engine::Ref<TabletUISystemManager> computerUiSystemManager;

    /// The photo camera takes over the view, and gives it back.
    inline static Engine::StaticEvent<> OnCameraOpenAction, OnCameraCloseAction;

    using FullScreen::IsViewFree;
    bool TabletActive() const { return tabletActive; }
    /// Moving up or down.
    bool TabletAnimationPlaying() const { return tabletAnimationPlaying; }

    void OpenTablet();
    void CloseTablet();
    void ActiveCamera();
    void CloseCamera();
    void GoBack() override;

    void OnWake() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void ActiveTabletScreen();
    void DisableTabletScreen();
    bool IsPhotographing() const;

    Trekmont::Focus::Hold activeTakePhotoCamera;
    bool tabletActive = false;
    bool tabletAnimationPlaying = false;
};

}  // namespace Hollwick
