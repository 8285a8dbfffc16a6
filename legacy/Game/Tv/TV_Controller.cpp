/*
 * Runs an evening at the television: the films are laid out, one is chosen by pointing, and its
 * frames are played on the screen. OnOpened starts a delayed sequence that ends by allowing the
 * choice; OnFrame then calls Point until a box reports itself through SelectedDVD, and PlayFilm
 * from then on. The end of the film closes the device, and OnClosed undoes whatever stage had been
 * reached.
 */
#include "legacy/Game/Tv/TV_Controller.h"

#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Pointing.h"
#include "legacy/Game/Tv/Dvd_Controller.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

namespace {
constexpr float DelayBetween = 0.05f;
}  // namespace

void TV_Controller::OnOpened() {
    EventManager::tvScreenEnter();
    hint->SetActive(false);
    // The handle is kept for OnClosed. Without it, a player who leaves within 1.1 seconds would
    // still have the films laid out behind him.
    layingOut = StartSequence(LayOut());
}

Engine::Sequence TV_Controller::LayOut() {
    co_await Engine::Seconds(1.1f);  // until he has sat down
    Dvds_MoveDvdSelectPosition();
    hint->SetActive(true);
    dvdSelectionActive = true;
}

void TV_Controller::Dvds_MoveDvdSelectPosition() {
    // The boxes set off one by one: the fourth, with i = 3, waits 0.15 seconds. There must be at
    // least as many positions as films, or at() throws.
    for (std::size_t i = 0; i < Dvd_List.size(); ++i)
        Dvd_List[i]->GoTo(*Dvd_Positions.at(i), static_cast<float>(i) * DelayBetween);
}

/// Moves the chosen film into the player, and the others back to the shelf.
void TV_Controller::Dvds_MoveDefaultPosition(const Dvd_Controller& chosen) {
    for (std::size_t i = 0; i < Dvd_List.size(); ++i) {
        const float delay = static_cast<float>(i) * DelayBetween;
        if (Dvd_List[i] == &chosen) Dvd_List[i]->GoTo(*dvdPlayer, delay);
        else Dvd_List[i]->GoBack(delay);
    }
}

void TV_Controller::OnFrame() {
    if (WatchingThisDVD) PlayFilm();
    else if (dvdSelectionActive) Point();
}

void TV_Controller::Point() {
    constexpr float Reach = 3;
    const auto& pointer = Engine::Input::MainPointer();
    const auto ray = Engine::Camera::ScreenRay(pointer.position);
    const auto hit = Engine::Physics::Raycast(ray.origin, ray.direction, Reach, dvdLayer, Engine::Triggers::Hit);
    auto* box = hit && Engine::Pointing::IsAtWorld(pointer) ? hit->object->Get<Dvd_Controller>() : nullptr;
    // Also set to null by a press beside the boxes, so that dragging onto a box and letting go
    // there doesn't choose it.
    if (pointer.wentDown) pressedDVD = box;  // a thumb that leaves the stick doesn't count
    if (!box) return;
    if (lastHitDVD != box) {
        if (lastHitDVD) lastHitDVD->RayExit();
        box->RayEnter();
        lastHitDVD = box;
    }
    if (pointer.wentUp && pressedDVD == box) box->SelectDVD();
}

void TV_Controller::SelectedDVD(Dvd_Controller& chosen) {
    Dvds_MoveDefaultPosition(chosen);
    // TvOpened is false from here on, so boxes ignore the pointer and no second film can be
    // selected during this one.
    dvdSelectionActive = false;
    lastHitDVD = pressedDVD = nullptr;
    hint->SetActive(false);
    WatchingThisDVD = chosen;
    watchedSeconds = 0;
    // Must be read before PlayFilm puts the first frame on the screen; VideoEnd restores it.
    dark = meshRenderer->SharedMaterials().front();
    sound->Play();
    Velmora::GAZumo::SendEvent("WatchedTV");
}

void TV_Controller::PlayFilm() {
    // The fraction is cut off: at 7 frames a second, 1.5 seconds give 10.5 and so frame 10. The
    // speed of the film doesn't depend on the game's frame rate.
    const auto frame = static_cast<std::size_t>(watchedSeconds * framesASecond);
    // A film without frames closes at once.
    if (frame >= WatchingThisDVD->videoClip.size()) return Close();
    meshRenderer->SetSharedMaterial(WatchingThisDVD->videoClip[frame]);
    watchedSeconds += Engine::Time::Delta();
}

void TV_Controller::VideoEnd() {
    // OnClosed also comes here when no film was chosen, and then there is no stored material to
    // restore.
    if (!WatchingThisDVD) return;
    meshRenderer->SetSharedMaterial(dark);
    sound->Stop();
    WatchingThisDVD = nullptr;
}

void TV_Controller::OnClosed() {
    StopSequence(layingOut);
    VideoEnd();
    dvdSelectionActive = false;
    lastHitDVD = pressedDVD = nullptr;
    // Brings back every box at once, including the one in the player and those still waiting for
    // their delay.
    for (const auto& box : Dvd_List) box->Reset();
    EventManager::tvScreenExit();
}

}  // namespace Hollwick
