#include "legacy/Game/Tv/TV_Controller.h"

#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Tv/Dvd_Controller.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Wording;
using Velmora::EventManager;

namespace {

constexpr float OneAfterTheOther = 0.05f;
const Wording Choose("Films", "Tap a film to watch it");

}  // namespace

void TV_Controller::OnOpened() {
    EventManager::tvScreenEnter();
    hint->SetText("");
    layingOut = StartSequence(LayOut());
}

Engine::Sequence TV_Controller::LayOut() {
    co_await Engine::Seconds(1.1f);  // until he sits
    Dvds_MoveDvdSelectPosition();
    hint->SetText(Choose);
    dvdSelectionActive = true;
}

void TV_Controller::Dvds_MoveDvdSelectPosition() {
    for (std::size_t i = 0; i < Dvd_List.size(); ++i)
        Dvd_List[i].box->GoTo(*Dvd_List[i].choice, static_cast<float>(i) * OneAfterTheOther);
}

/// The chosen one into the player, the others back where they belong.
void TV_Controller::Dvds_MoveDefaultPosition(const Dvd_Controller& chosen) {
    for (std::size_t i = 0; i < Dvd_List.size(); ++i) {
        const auto& film = Dvd_List[i];
        film.box->GoTo(film.box == &chosen ? *dvdPlayer : *film.shelf, static_cast<float>(i) * OneAfterTheOther);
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
    const auto hit = Engine::Physics::Raycast(ray.origin, ray.direction, Reach,
                                              Engine::MaskOf(Engine::Layers::Interactable), Engine::Triggers::Hit);
    auto* box = hit ? hit->object->Get<Dvd_Controller>() : nullptr;
    if (!box) return;
    if (lastHitDVD != box) {
        if (lastHitDVD) lastHitDVD->RayExit();
        box->RayEnter();
        hint->SetText(box->title);
        lastHitDVD = box;
    }
    if (pointer.wentUp) SelectedDVD(*box);
}

void TV_Controller::SelectedDVD(Dvd_Controller& chosen) {
    Dvds_MoveDefaultPosition(chosen);
    dvdSelectionActive = false;
    lastHitDVD = nullptr;
    hint->SetText("");
    WatchingThisDVD = chosen;
    watchedSeconds = 0;
    dark = meshRenderer->SharedMaterials().front();
    sound->Play();
    Velmora::GAZumo::SendEvent("WatchedTV");
}

void TV_Controller::PlayFilm() {
    const auto frame = static_cast<std::size_t>(watchedSeconds * framesASecond);
    if (frame >= WatchingThisDVD->videoClip.size()) return Close();
    meshRenderer->SetSharedMaterial(WatchingThisDVD->videoClip[frame]);
    watchedSeconds += Engine::Time::Delta();
}

void TV_Controller::OnClosed() {
    StopSequence(layingOut);
    dvdSelectionActive = false;
    if (WatchingThisDVD) meshRenderer->SetSharedMaterial(dark);
    WatchingThisDVD = lastHitDVD = nullptr;
    sound->Stop();
    for (const auto& film : Dvd_List) film.box->PutAt(*film.shelf);
    EventManager::tvScreenExit();
}

}  // namespace Hollwick
