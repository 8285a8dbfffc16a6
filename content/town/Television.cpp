/*
 * Builds a shelf with a television and a row of films to choose from. The controller sits on the
 * shelf and gets the set's renderer, its sound, the view, the hint and, for each film, the box and
 * the place where it is held up for choosing. A film is a list of printed frames, put together
 * from a few shots that the films share.
 */
#include "content/town/Television.h"

#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/WideView.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Tv/Dvd_Controller.h"
#include "legacy/Game/Tv/TV_Controller.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Ui;
using Engine::Vec3;

// The frames are numbered from 0 to 23 within each of the six shots.
constexpr int Films = 5, Shots = 6, FramesAShot = 24;

/// On the lower part of its cover.
void WriteTitle(SceneObject& box, const char* title) {
    // The board is 220 * 0.0005 = 0.11 wide and 0.06 high, a little narrower than the box's 0.13.
    // It lies 0.0005 before the front of the cover.
    constexpr float Unit = 0.0005f;
    auto& board = box.AddChild("title");
    board.SetLocalPosition({0.0015f, 0.046f, 0.0105f});
    board.SetLocalEuler({0, 180, 0});
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {220, 120};
    canvas.worldScale = Unit;
    auto& text = Ui::AddLabel(board, "text", {"Films", title}, 28, "textOnDark");
    text.align = Engine::Align::Centre;
    text.wraps = true;
    text.smallestSize = 18;
    text.Owner().Get<Engine::Rect>()->Fill();
}

/// Along the bottom, while they can be chosen.
SceneObject& AddHint(SceneObject& page) {
    auto& hint = Ui::Row(page, "hint", 10);
    hint.Get<Engine::Rect>()->Across(0, 44, 18);
    hint.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    Ui::AddIcon(hint, "play", "play", 20, "textOnDark");
    Ui::AddLabel(hint, "text", {"Films", "Choose a film to watch"}, 20, "textOnDark");
    // Off at first; the controller gets it to show while a film is being chosen.
    hint.SetActive(false);
    return hint;
}

Hollwick::Dvd_Controller& AddFilm(SceneObject& television, int number, const char* title) {
    auto& box = AddModel(television, "tv/film", {}, 0, Print("cover_" + std::to_string(number)));
    box.SetLayer(Engine::Layers::Interactable);
    auto& reach = box.Add<Engine::BoxCollider>();
    reach.SetSize({0.13f, 0.185f, 0.02f});
    // The box stands on its origin, so the middle of the collider is half its height up.
    reach.SetCentre({0, 0.0925f, 0});
    reach.SetTrigger(true);
    auto& film = box.Add<Hollwick::Dvd_Controller>();
    WriteTitle(box, title);
    box.Add<OutlinableZumo>();
    // Five shots of 24 frames make 120, and a film ends with the shot it began with. The remainder
    // keeps the numbers below six: film 4 asks for 4, 6, 7, 9 and 4, and gets 4, 0, 1, 3 and 4.
    for (const int shot : {number, number + 2, number + 3, number + 5, number}) {
        const std::string start = "film_" + std::to_string(shot % Shots) + "_";
        for (int frame = 0; frame < FramesAShot; ++frame)
            film.videoClip.push_back(Print(start + std::to_string(frame)));
    }
    return film;
}

}  // namespace

void AddTelevision(SceneObject& room, Vec3 place, float yaw) {
    auto& object = AddModel(room, "tv/shelf", place, yaw, Cloth("accent", "cream"));
    // Takes two opposite corners: the shelf's own box becomes 1.7 by 0.5 by 0.4 with its middle at
    // a height of 0.25.
    const auto addBox = [&object](Vec3 from, Vec3 to) {
        auto& box = object.Add<Engine::BoxCollider>();
        box.SetSize(to - from);
        box.SetCentre((from + to) * 0.5f);
    };
    addBox({-0.85f, 0, -0.2f}, {0.85f, 0.5f, 0.2f});  // the first one makes way for the films in it
    addBox({-0.65f, 0.5f, -0.03f}, {0.65f, 1.35f, 0.03f});
    MakeUsable(object);
    auto& set = AddModel(object, "tv/television", {0, 0.5f, 0}, 0, Cloth("accent", "cream"));

    auto& device = object.Add<Hollwick::TV_Controller>();
    device.meshRenderer = set.Get<Engine::MeshRenderer>();
    auto& tray = AddPoint(object, "player", {-0.06f, 0.33f, -0.08f});
    tray.SetLocalEuler({90, 0, 0});
    device.dvdPlayer = tray;
    auto& music = set.Add<Engine::AudioSource>();
    music.clip = Engine::AudioClip::Load("music_waltz");
    music.loop = true;
    music.volume = 0.4f;
    device.sound = music;
    AddDeviceView(device, {0, 1.12f, 2.45f}, {0, 0.72f, 0}, 52);
    // The held-up films spread from 0.31 to -0.31 and stand nearer to the view than the set does,
    // so a narrow window could cut off the outer ones.
    device.view->Add<WideView>().neededWidth = 1.7f;  // for the first and the last film

    device.hint = AddHint(AddDeviceScreen(device, "television screen").page);

    const char* titles[Films] = {"A Stitch in the Heart", "The Night Shift", "Only a Fig Leaf",
                                 "The Queen's New Clothes", "Last Bus Home"};
    for (int i = 0; i < Films; ++i) {
        const auto number = static_cast<float>(i);
        auto& film = AddFilm(object, i, titles[i]);
        // A step of 0.145 leaves 0.015 between boxes that are 0.13 wide; the middles run from 0.20
        // to -0.38.
        film.Owner().SetLocalPosition({0.20f - number * 0.145f, 0.105f, 0.12f});  // its ends are inside the boards
        film.tvController = device;
        device.Dvd_List.emplace_back(film);
        // Added in the same turn as the film, so the same index in both lists means the same film.
        device.Dvd_Positions.emplace_back(AddPoint(object, "choice", {0.31f - number * 0.155f, 0.79f, 1.55f}));
    }
}

}  // namespace Velmora
