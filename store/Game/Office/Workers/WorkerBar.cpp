/*
 * Updates a worker's energy each frame and shows it on a small bar near his face. The energy
 * changes whether or not the bar is visible; the face, the fill and the position are only worked
 * out while it's seen. Without save data nothing happens.
 */
#include "store/Game/Office/Workers/WorkerBar.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkerSaveData.h"

namespace Velmora::Game {

void WorkerBar::OnWake() {
    worker = Owner().GetInParents<WorkerBase>();
    place = Owner().LocalPosition();
}

void WorkerBar::OnFrame() {
    if (!worker->saveData) return;
    UpdateWorkerBar();
    constexpr float InTheFace = 1;  // any nearer, and it would hide the shop
    const auto* camera = Engine::Camera::Main();
    // Without a camera the distance is 0, which hides the bar, so StayInPicture can count on a
    // main camera.
    const float distance = camera ? glm::distance(camera->Owner().Position(), Owner().Position()) : 0;
    const bool isSeen = worker->HoverActive() && distance > InTheFace;
    panel->SetActive(isSeen);
    if (!isSeen) return;
    UpdateFatigue();
    StayInPicture();
}

/// When he is near, his face is at the upper edge of the screen, where there are other texts.
void WorkerBar::StayInPicture() {
    using namespace Trekmont::UISystem;
    auto& board = Owner();
    // Starts from the usual place every frame, or the shifts would add up.
    board.SetLocalPosition(place);
    if (!Engine::Camera::WorldToScreen(board.Position())) return;  // behind the camera
    const auto bar = AreaOnScreen(*panel->Get<Engine::Rect>());
    const auto free = ReservedScreenArea::NearestFree(bar.Centre(), bar.Size(), ReservedScreenArea::Rank::Last);
    if (!free) return;
    const auto home = board.Position();
    const Engine::Vec2 move = (*free - bar.Centre()) / PixelsPerMetre(home);
    const auto& eye = Engine::Camera::Main()->Owner();
    // Turns pixels into metres: 120 pixels at 400 a metre are 0.3 m. Screen y grows downwards,
    // hence the minus before Up.
    board.SetPosition(home + eye.Right() * move.x - eye.Up() * move.y);
}

// Resting from 0.4 to 1 in a chair takes 0.6 * 60 = 36 seconds. Walk sets the status as he sets
// out, so energy already rises on the way there.
void WorkerBar::UpdateWorkerBar() {
    const auto perSecond = [this] {
        switch (worker->LastWalkStatus()) {
            case AisleWalkStatus::WorkerChair: return 1 / fatigueIncreasingSpeed_Sit;
            case AisleWalkStatus::IdlePoint_Rest: return 1 / fatigueIncreasingSpeed_Idle;
            default: return -1 / fatigueDownSpeed;
        }
    };
    float& energy = worker->saveData->fatigue;
    energy = std::clamp(energy + perSecond() * Engine::Time::Delta(), 0.0f, 1.0f);
}

void WorkerBar::UpdateFatigue() {
    constexpr std::array UpTo{0.2f, 0.4f, 0.6f, 0.7f};
    const float energy = worker->saveData->fatigue;
    slider->fillAmount = energy;
    // Takes the first limit that isn't below the energy: 0.5 gives index 2, exactly 0.2 still
    // gives 0, and anything above 0.7 gives 4, the last face.
    emojiImage->icon = emojies[static_cast<std::size_t>(std::ranges::lower_bound(UpTo, energy) - UpTo.begin())];
}

}  // namespace Velmora::Game
