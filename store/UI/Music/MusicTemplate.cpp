/*
 * Shows a track's name and whether it is playing. It starts and stops nothing itself; the owner
 * passes in the state.
 */
#include "store/UI/Music/MusicTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "store/ScriptableObjects/Music/MusicData.h"

namespace Velmora::Game::Music::UI {

void MusicTemplate::Init(const Data::MusicData& track) {
    // Keeps the address, not a copy, so the track must outlive the row.
    MusicData = &track;
    musicNameText->SetText(track.musicName);
}

void MusicTemplate::Show(bool playing) {
    // Exactly one of the two buttons is active after this.
    playButton->Owner().SetActive(!playing);
    pauseButton->Owner().SetActive(playing);
    note->colour = Engine::Theme::GetColour(playing ? "accent" : "textOnDarkMuted");
}

}  // namespace Velmora::Game::Music::UI
