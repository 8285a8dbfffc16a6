#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class Rect;
class Slider;
class Template;
}  // namespace Engine
namespace Velmora::Data {
struct MusicData;
}

namespace Velmora::Game::Music::UI {

class MusicTemplate;
class SoundBars;

/// Plays the shop's music: chooses the track, the volume, and what comes next.
class MusicUI : public Computer::UI::ComputerWindowTab {
public:
    /// The player's last choice on this device.
    static constexpr const char* VolumePreference = "SpeakerVolume";

    Engine::Ref<const Engine::Template> musicTemplatePrefab;
    Engine::Ref<Engine::SceneObject> content;  // of the list
    Engine::Ref<SoundBars> videoPlayer;
    Engine::Ref<Engine::Slider> volumeSlider;
    Engine::Ref<Engine::Label> nospeakerText, currentNameText;
    Engine::Ref<Engine::Button> playButton, pauseButton, openMusicListButton, hideMusicListButton;
    Engine::Ref<Engine::Rect> musicListParent;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;

private:
    void AddTrack(const Data::MusicData& track);
    void Play(const Data::MusicData& track);
    void Pause();
    void ShowList(bool show);
    /// Shows the music manager's current state.
    void Refresh();

    std::vector<Engine::Ref<MusicTemplate>> musicTemplates;
};

}  // namespace Velmora::Game::Music::UI
