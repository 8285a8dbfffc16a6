#pragma once

#include <vector>

#include "engine/physics/Layers.h"
#include "legacy/Game/Devices/Device.h"

namespace Engine {
class AudioSource;
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Hollwick {

class Dvd_Controller;

/// A player who sits down in front of it chooses one of his films and watches it.
class TV_Controller : public Device {
public:
    std::vector<Engine::Ref<Dvd_Controller>> Dvd_List;
    std::vector<Engine::Ref<Engine::SceneObject>> Dvd_Positions;  // where films are laid out, in the same order
    Engine::LayerMask dvdLayer = Engine::MaskOf(Engine::Layers::Interactable);
    Engine::Ref<Engine::SceneObject> dvdPlayer;
    Engine::Ref<Engine::MeshRenderer> meshRenderer;
    Engine::Ref<Engine::AudioSource> sound;
    Engine::Ref<Engine::SceneObject> hint;  // shown while choosing
    float framesASecond = 7;

    TV_Controller() { m_InteractionText = {"General", "Watch"}; }
    bool TvOpened() const { return dvdSelectionActive; }
    bool IsPlaying() const { return WatchingThisDVD != nullptr; }
    void SelectedDVD(Dvd_Controller& box);

    void OnFrame() override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    Engine::Sequence LayOut();
    void Dvds_MoveDvdSelectPosition();
    void Dvds_MoveDefaultPosition(const Dvd_Controller& chosen);
    void Point();
    void PlayFilm();
    /// Turns the screen dark.
    void VideoEnd();

    Engine::SequenceHandle layingOut;
    std::shared_ptr<Engine::Material> dark;  // the screen while it is off
    Engine::Ref<Dvd_Controller> lastHitDVD, pressedDVD, WatchingThisDVD;
    float watchedSeconds = 0;
    bool dvdSelectionActive = false;
};

}  // namespace Hollwick
