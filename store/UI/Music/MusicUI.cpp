/*
 * Builds the music panel: a row for each of the shop's tracks, buttons for the current one, a
 * volume slider and a list that unfolds. Every press of play or pause goes to the music manager
 * and then to Refresh, which reads the manager's state back and updates all rows and buttons. The
 * manager alone knows what is playing, and its event brings in the tracks that it starts by
 * itself.
 */
#include "store/UI/Music/MusicUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/Game/Music/MusicManager.h"
#include "store/ScriptableObjects/Music/MusicDataScriptableObject.h"
#include "store/UI/Music/MusicTemplate.h"
#include "store/UI/Music/SoundBars.h"

namespace Velmora::Game::Music::UI {

void MusicUI::OnWake() {
    for (const auto& track : MusicManager::OfShop()->musicDataScriptableObject->musicList) AddTrack(track);
    // The current track is looked up at the press, not now. Without tracks it is null, which is
    // why Refresh disables this button.
    playButton->OnClick.Add(this, [this] { Play(*MusicManager::OfShop()->CurrentMusic()); });
    pauseButton->OnClick.Add(this, &MusicUI::Pause);
    openMusicListButton->OnClick.Add(this, [this] { ShowList(true); });
    hideMusicListButton->OnClick.Add(this, [this] { ShowList(false); });
    volumeSlider->OnChanged.Add(this, [](float volume) { MusicManager::OfShop()->SetMusicVolume(volume); });
}

void MusicUI::AddTrack(const Data::MusicData& track) {
    auto& row = *Trekmont::UISystem::RightToLeftMirror::Make(*musicTemplatePrefab, *content).Get<MusicTemplate>();
    row.Init(track);
    // The handler refers to the track itself, so the manager's list must not move or drop its
    // tracks while the rows exist.
    row.playButton->OnClick.Add(this, [this, &track] { Play(track); });
    row.pauseButton->OnClick.Add(this, &MusicUI::Pause);
    musicTemplates.emplace_back(row);
}

// The slider's listener hears only later changes, so its starting value is applied here.
void MusicUI::OnStart() { MusicManager::OfShop()->SetMusicVolume(volumeSlider->Value()); }

void MusicUI::OnEnable() {
    WhileEnabled(MusicManager::OnNextMusicStarted, this, &MusicUI::Refresh);
    // Checked only on enabling, not in Refresh.
    nospeakerText->Owner().SetActive(MusicManager::OfShop()->SpeakerAudioSources().empty());
    Refresh();
}

void MusicUI::Play(const Data::MusicData& track) {
    MusicManager::OfShop()->PlayMusic(track);
    Refresh();
}

void MusicUI::Pause() {
    MusicManager::OfShop()->PauseMusic();
    Refresh();
}

void MusicUI::Refresh() {
    const auto* current = MusicManager::OfShop()->CurrentMusic();
    if (!current) return playButton->SetInteractable(false);  // there are no tracks
    const bool playing = MusicManager::OfShop()->MusicPlaying();
    // Compares addresses, so two tracks with the same name stay apart. While paused, every row
    // offers play.
    for (const auto& row : musicTemplates) row->Show(playing && row->MusicData == current);
    playButton->Owner().SetActive(!playing);
    pauseButton->Owner().SetActive(playing);
    currentNameText->SetText(current->musicName);
    // The video follows the music, so it stops and goes on with it.
    if (playing) videoPlayer->Play();
    else videoPlayer->Pause();
}

void MusicUI::ShowList(bool show) {
    constexpr float OpenHeight = 265, Seconds = 0.3f;
    auto& shown = (show ? openMusicListButton : hideMusicListButton)->Owner();
    auto& other = (show ? hideMusicListButton : openMusicListButton)->Owner();
    // The pressed button goes at once, but its counterpart appears only when the list has finished
    // moving. In between neither can be pressed, so two opposite tweens don't compete for the
    // height.
    shown.SetActive(false);
    auto& list = *musicListParent;
    Engine::Tween::Value(
        list, [&list] { return list.size.y; }, [&list](float height) { list.size.y = height; }, show ? OpenHeight : 0,
        Seconds)
        .SetEase(Engine::Ease::BackInOut)
        .Unscaled()
        .OnComplete([&other] { other.SetActive(true); });
}

}  // namespace Velmora::Game::Music::UI
