/*
 * Builds the music player as a small panel over a dimmed desktop. Its column shows the current
 * track, a hint about a missing speaker, the volume, and a list of tracks that can be folded away.
 * The helpers below each add one section and store its controls in the MusicUI, so the order in
 * which AddMusicWindow calls them is the order on the panel. Track rows are not made here; MusicUI
 * gets their template and the parent for them.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/Template.h"
#include "settings/SliderValueSave.h"
#include "store/Game/Music/MusicManager.h"
#include "store/UI/Music/MusicTemplate.h"
#include "store/UI/Music/MusicUI.h"
#include "store/UI/Music/SoundBars.h"

namespace Velmora {

using namespace Game::Music::UI;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

namespace {

// One line of the track list. It has both a play and a pause button, and MusicTemplate holds
// references to the two. The name takes the spare width, which keeps the buttons at the end of the
// line.
const Engine::Template Track("MusicTrack", [](SceneObject& object) {
    object.Require<Rect>().Sized(0, 60);
    auto& row = Ui::Row(object, "row", 16);
    row.Get<Rect>()->Fill();
    row.Get<Engine::Stack>()->left = 18;
    auto& track = object.Add<MusicTemplate>();
    track.note = Ui::AddIcon(row, "note", "music", 26, "textOnDarkMuted");
    track.musicNameText = Ui::AddLabel(row, "name", "", 20, "textOnDark");
    track.musicNameText->Owner().Add<StackItem>().grow = 1;
    track.playButton = ScreenParts::AddIconButton(row, "play track", "play");
    track.pauseButton = ScreenParts::AddIconButton(row, "pause track", "pause");
});

void AddCurrent(SceneObject& column, MusicUI& music) {
    auto& row = Ui::Row(column, "current", 20);
    row.Get<Rect>()->Sized(0, 112);
    auto& tile = Ui::AddBox(row, "picture", {.fill = Engine::Colour::FromHex("#7C4480"), .radius = 18}).Owner();
    tile.Get<Rect>()->Sized(168, 112);
    auto& bars = Ui::AddObject(tile, "bars").Add<SoundBars>();
    bars.Owner().Get<Rect>()->Fill(12, 14, 12, 16);
    bars.colour = Theme::GetColour("accent");
    // The picture is a set of drawn bars on a coloured tile, and the field takes that SoundBars
    // component.
    music.videoPlayer = bars;
    auto& name = Ui::AddLabel(row, "track", "", 24, "textOnDark");
    name.wraps = true;
    name.Owner().Add<StackItem>().grow = 1;
    music.currentNameText = name;
    // Makes a large button of 84 by 84 with an icon of 40. The icon is looked up by its name among
    // the button's children, so an icon has to be passed in.
    const auto add = [&row](const char* button, const char* icon) {
        auto& added = Ui::AddButton(row, button, ControlStyle::Primary, "", icon);
        added.Owner().Get<Rect>()->Sized(84, 84);
        added.Owner().Find("icon")->Get<Rect>()->Sized(40, 40);
        ScreenParts::AddClickSound(added);
        return Engine::Ref<Engine::Button>(added);
    };
    music.playButton = add("play music", "play");
    music.pauseButton = add("pause music", "pause");
}

void AddVolume(SceneObject& column, MusicUI& music) {
    auto& row = Ui::Row(column, "volume", 18);
    row.Get<Rect>()->Sized(0, 48);
    Ui::AddIcon(row, "icon", "speaker", 26, "textOnDarkMuted");
    auto& slider = Ui::AddSlider(row, "music volume");
    slider.style = ControlStyle::Dark;
    // The slider has its starting volume before the component that deals with the saved value is
    // added to it.
    slider.SetQuietly(Game::Music::MusicManager::FirstVolume);
    slider.Owner().Add<StackItem>().grow = 1;
    // The key comes from MusicUI, so that the slider and the window mean the same preference.
    slider.Owner().Add<Tunewell::SliderValueSave>().key = MusicUI::VolumePreference;
    music.volumeSlider = slider;
    auto& seam = Ui::AddObject(column, "seam").Add<Engine::Stitches>();
    seam.Owner().Get<Rect>()->Sized(0, 3);
    seam.colour = Theme::GetColour("accent").WithAlpha(0.6f);
}

void AddTracks(SceneObject& column, MusicUI& music) {
    auto& list = Ui::AddObject(column, "tracks");
    // At most four whole tracks of 60 fit into this height: they take 240, and 25 is left over.
    list.Get<Rect>()->Sized(0, 265);
    // This is the outer frame of the list; content, on the next line, is the scrolling part inside
    // it to which rows belong.
    music.musicListParent = list.Get<Rect>();
    music.content = Ui::AddScrollArea(list, "list").content;
    music.content->Get<Engine::Stack>()->right = 18;  // clear of the scroll bar
    music.musicTemplatePrefab = Track;
    auto& row = Ui::Row(column, "foot");
    row.Get<Rect>()->Sized(0, 56);
    row.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    music.hideMusicListButton = ScreenParts::AddButton(row, ControlStyle::Dark, "Hide list", "up");
    music.openMusicListButton = ScreenParts::AddButton(row, ControlStyle::Dark, "Show list", "down");
    // The list starts open, so the button that would open it starts hidden. The two share the
    // middle of one row.
    music.openMusicListButton->Owner().SetActive(false);
}

}  // namespace

ComputerParts::Window& AddMusicWindow(SceneObject& desktop) {
    auto& window = ComputerParts::AddWindow<MusicUI>(desktop, "music");
    // A half-dark ground over the desktop, on which the small panel lies.
    window.Owner().Add<Engine::Box>().style = {.fill = Theme::GetColour("scrim")};
    const auto panel = ScreenParts::AddSmallPanel(window.Owner(), "music panel", "Music");
    panel.close.OnClick.Add(&window, &ComputerParts::Window::CloseUI);
    // From here on the calls follow the panel from top to bottom; moving one moves its section.
    AddCurrent(panel.content, window);
    auto& hint = ScreenParts::AddText(panel.content, "No speaker", 17, "accent", false);
    hint.wraps = true;
    window.nospeakerText = hint;
    AddVolume(panel.content, window);
    AddTracks(panel.content, window);
    return window;
}

}  // namespace Velmora
