/*
 * Raises and lowers the tablet and switches between its screen and the photo camera. OpenTablet
 * starts the movement, and ActiveTabletScreen makes the tablet usable when it ends; CloseTablet
 * and DisableTabletScreen do the same on the way down. The flags tabletActive and
 * tabletAnimationPlaying tell these stages apart, and guard closing and the camera. OnDisable can
 * cut in at any stage and resets them.
 */
#include "legacy/Game/Computer/TabletController.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Computer/ScreenShotControls.h"
#include "legacy/Game/Computer/TabletUISystemManager.h"

namespace Hollwick {

using Engine::Tween;
using Engine::Vec3;
using Trekmont::Focus;

namespace {

// The lowered pose, where opening starts and closing ends; the raised one is zero position and no
// rotation.
constexpr Vec3 Down{0.04f, -0.34f, 0.02f}, Tilted{55, 0, 8};

}  // namespace

void TabletController::OnWake() { Instance = this; }

/// On a narrow screen it is as much smaller as everything else.
void TabletController::OnFrame() { body->SetLocalScale(Engine::Canvas::Height / Engine::Canvas::ScreenSize().y); }

void TabletController::OpenTablet() {
    constexpr float Rise = 0.35f;
    // Without this, a second call would throw the tablet back to its lowered pose.
    if (IsOpen()) return;
    body->SetLocalPosition(Down);
    body->SetLocalEuler(Tilted);
    Open();
    tabletAnimationPlaying = true;
    Tween::RotateLocal(*body, Engine::NoRotation, Rise);
    // Both movements take equally long, so the end of this one stands for both.
    Tween::MoveLocal(*body, {}, Rise).OnComplete([this] { ActiveTabletScreen(); });
}

void TabletController::ActiveTabletScreen() {
    tabletActive = true;
    tabletAnimationPlaying = false;
}

void TabletController::CloseTablet() {
    constexpr float Fall = 0.25f;
    // Closing is ignored while the tablet is still rising or already going down.
    if (!tabletActive || tabletAnimationPlaying) return;
    // The camera goes first, since it hides the body that is about to be lowered.
    CloseCamera();
    computerUiSystemManager->CloseAllUI();
    // The flag tabletActive stays true on the way down, so this one must block a second closing
    // and the camera.
    tabletAnimationPlaying = true;
    Tween::KillAll(*body);
    Tween::RotateLocal(*body, Engine::FromEuler(Tilted), Fall).SetEase(Engine::Ease::QuadIn);
    Tween::MoveLocal(*body, Down, Fall).SetEase(Engine::Ease::QuadIn).OnComplete([this] { DisableTabletScreen(); });
}

void TabletController::DisableTabletScreen() {
    tabletActive = tabletAnimationPlaying = false;
    computerUiSystemManager->CloseAllUI();  // what the player opened while it went down
    // Only now does it count as closed, after the movement has been seen.
    Close();
}

void TabletController::GoBack() { computerUiSystemManager->GoBack(); }

void TabletController::OnDisable() {
    // This may come in the middle of a movement whose last step then won't tidy up, so the camera,
    // the tweens and both flags are dealt with here.
    CloseCamera();
    // The body may be gone before this component.
    if (body) Tween::KillAll(*body);
    tabletActive = tabletAnimationPlaying = false;
    TownPage::OnDisable();
}

// --- the photo camera ---------------------------------------------------------------------------------------------

bool TabletController::IsPhotographing() const {
    return screenShotControls && screenShotControls->Owner().ActiveSelf();
}

/// The player can walk about with the camera, but can't use anything.
void TabletController::ActiveCamera() {
    // Needs a tablet that is fully raised, and does nothing if the camera is already out.
    if (!tabletActive || tabletAnimationPlaying || IsPhotographing()) return;
    body->SetActive(false);
    screenShotControls->Owner().SetActive(true);
    // The focus is kept as long as the camera is out, and its callback puts the camera away.
    activeTakePhotoCamera = Focus::Take(Focus::Mode::Normal, {}, [this] { CloseCamera(); });
    Trekmont::Player::LocalPlayer()->interactionHandler->StopInteractHandlerNew(Focus::Mode::Pause);
    OnCameraOpenAction();
}

void TabletController::CloseCamera() {
    // Lets closing, disabling and the focus callback all call this, whether the camera is out or
    // not.
    if (!IsPhotographing()) return;
    screenShotControls->Owner().SetActive(false);
    body->SetActive(true);
    // Given up after the camera object is turned off, so if this leads back into CloseCamera, that
    // call returns at its first check.
    activeTakePhotoCamera = {};
    OnCameraCloseAction();
}

}  // namespace Hollwick
