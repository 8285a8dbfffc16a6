/*
 * Builds the bus stops, the page of tickets and the picture shown during a ride, all joined by one
 * TeleportHolder. A single pass over a table of stops fills its lists of stations, fares,
 * interactive stops and tickets, so the same index means the same stop in each of them. The page
 * has to exist before that pass, because the stops need its close button and the tickets need its
 * content.
 */
#include "content/town/BusLine.h"

#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/TownMap.h"
#include "content/town/TownPlan.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/City/InteractiveButton.h"
#include "legacy/Game/City/StationUIButton.h"
#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/Game/City/TeleportPlayerBehaviour.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;

struct Stop {
    // Serves as the key of the wording in "General", for the ticket and for the mark on the map,
    // so a new name needs an entry there.
    const char* name;
    Vec3 place;
    float yaw;
};

// Shared by the tickets and the thread behind their marks. If a ticket used measures of its own,
// the thread would no longer run through the middle of the marks.
constexpr float StopHeight = 84, StopMark = 30, StopPadding = 26;
constexpr int Fare = 10;  // the same there and back

/// A stop's ticket, and its place on the line.
void AddStop(SceneObject& panel, const char* name, Hollwick::TeleportHolder& line) {
    auto& button = Ui::AddButton(panel, name, ControlStyle::Tool, {"General", name});
    button.cornerRadius = 20;
    auto& row = button.Owner();
    row.Get<Rect>()->Sized(0, StopHeight);
    auto& stack = *row.Get<Stack>();
    stack.along = Stack::Place::Start;
    stack.spacing = 22;
    stack.left = stack.right = StopPadding;
    ScreenParts::AddClickSound(button);
    auto& entry = row.Add<Hollwick::StationUIButton>();
    entry.button = button;
    entry.mark = Ui::AddBox(row, "mark", {.fill = {}, .radius = StopMark / 2});
    // The label came with the button, so the mark is moved to the front of the row, where the
    // thread passes.
    entry.mark->Owner().SetSiblingIndex(0);
    entry.mark->Owner().Get<Rect>()->Sized(StopMark, StopMark);
    entry.core = Ui::AddBox(entry.mark->Owner(), "core", {.fill = {}, .radius = 7});
    entry.core->Owner().Get<Rect>()->Sized(14, 14);
    auto& label = Ui::LabelOf(row);
    label.fontSize = 24;
    label.smallestSize = 16;
    // The name takes up the spare width, which pushes the price to the far end of the row.
    label.Owner().Require<Engine::StackItem>().grow = 1;
    entry.priceText = Ui::AddLabel(row, "price", "", 22);
    line.StationButtons.emplace_back(entry);
}

/// Where the player chooses a stop, with a thread from the first to the last.
ScreenParts::Card AddLinePage(SceneObject& object, Hollwick::TeleportHolder& line) {
    auto& canvas = ScreenParts::AddCanvas(object, "bus screen", 12);
    canvas.SetActive(false);
    line.stationGroup = canvas;
    const auto card = ScreenParts::AddSmallPanel(canvas, "bus", "Where to?");
    auto& header = *card.close.Owner().Parent();
    AddMoney(header);
    // The money was added after the close button, so the button is moved back to the end of the
    // header.
    card.close.Owner().SetSiblingIndex(header.ChildCount() - 1);
    auto& bus = Ui::AddIcon(header, "bus", "bus", 34, "accent").Owner();
    bus.SetSiblingIndex(0);
    card.root.Get<Rect>()->size.x = 620;
    auto& thread = Ui::AddObject(card.content, "thread").Add<Engine::Stitches>();
    thread.colour = Theme::GetColour("accent");
    thread.Owner().Add<Engine::StackItem>().ignored = true;
    // Half a ticket is left out above and below, so the thread starts and ends at the middle of
    // the first and the last mark, 42 from the edges.
    auto& course = thread.Owner().Get<Rect>()->Fill(0, StopHeight / 2, 0, StopHeight / 2);
    // Fill stretches the thread over the whole width. Pulling the right anchor to the left edge
    // makes size.x a plain width of 3, and the position comes to 26 + 30 / 2 = 41, the middle of a
    // mark.
    course.anchorMax.x = 0;
    course.size.x = 3;
    course.anchoredPosition.x = StopPadding + StopMark / 2;
    return card;
}

SceneObject& AddShelter(SceneObject& object, const Stop& stop) {
    constexpr float Seat = 0.44f, Knees = 0.5f, BelowTheRoof = 2.2f;
    auto& shelter = AddModel(object, "pavement/bus_stop", stop.place, stop.yaw, Print("poster"));
    MakeSolidAsSeen(shelter);  // people can step in, and the player can aim past its posts
    const auto& mesh = *shelter.Get<Engine::MeshRenderer>()->mesh;
    // The slice up to 0.5 is for keeping the ground free, the one from 0.44 to 2.2 for aiming.
    // Both are cut from the mesh, so they follow the model if its outline changes.
    KeepFree(shelter, SliceOf(mesh, 0, Knees));
    BlockCarCamera(shelter);
    MakeUsable(shelter);
    AddAimCollider(shelter, SliceOf(mesh, Seat, BelowTheRoof));  // or the player would have to find the bench
    MarkOnMap(shelter, {"General", stop.name}, "bus", "selected");
    return shelter;
}

// Turns a shelter into a stop of the line. Its three lists must grow together here, as a station
// without a fare would shift the fares of the stops after it.
void MakeStop(SceneObject& shelter, Hollwick::TeleportHolder& line, Engine::Button& close) {
    constexpr float AlongTheStreet = 90;
    auto& station = shelter.Add<Hollwick::TeleportPlayerBehaviour>();
    // The point belongs to the shelter and turns with it: 1.5 in front, slightly above the ground,
    // and looking along the street instead of away from the bench.
    station.teleportPosition = AddPoint(shelter, "arrival", {0, 0.1f, 1.5f}, AlongTheStreet);
    line.TeleportPoints.emplace_back(station);
    line.teleportPrices.push_back(Fare);
    auto& stop = shelter.Add<Hollwick::InteractiveButton>();
    stop.m_PressAudio = {"tab"};
    stop.SetInteractionText({"General", "BusStopInteract"});
    stop.SetDescriptionText({"General", "BusStopInteractDescription"});
    // There is one page for the whole line, so the stops share its close button.
    stop.closeButton = close;
    line.interactiveButtons.emplace_back(stop);
}

/// What the player sees on the way.
void AddRide(SceneObject& object, Hollwick::TeleportHolder& line) {
    auto& ride = ScreenParts::AddCanvas(object, "ride", 14);
    // Off until a ride begins, as it covers the whole screen.
    ride.SetActive(false);
    line.portImage = ride;
    Ui::AddBox(ride, "ground", {.fill = Theme::GetColour("surfaceDark")}).Owner().Get<Rect>()->Fill();
    auto& words = Ui::Column(ride, "words", 18);
    words.Get<Rect>()->Sized(500, 150);
    words.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(words, "bus", "bus", 84, "accent");
    Ui::AddLabel(words, "text", {"General", "Traveling"}, 26, "textOnDark");
}

}  // namespace

void AddBusLine(Engine::Scene& scene) {
    using namespace TownPlan;
    constexpr float Away = FrontAway + 0.75f;  // out of the way of people who walk
    // The order here is the order of the tickets on the page and of the entries in the line's
    // lists.
    constexpr Stop Stops[] = {{"Casino", {-37.6f, 0, MainStreet + Away}, FacingSouth},
                              {"Main Street", {22.5f, 0, MainStreet + Away}, FacingSouth},
                              {"Motel", {14.7f, 0, MainStreet - Away}, FacingNorth},
                              {"Garden Street", {52.8f, 0, BackStreet - Away}, FacingNorth},
                              {"Back Street", {-52.8f, 0, BackStreet + Away}, FacingSouth}};
    auto& object = scene.Add("bus line");
    auto& line = object.Add<Hollwick::TeleportHolder>();
    const auto page = AddLinePage(object, line);
    for (const auto& stop : Stops) {
        // The stop and its ticket are added in the same pass, which keeps their indices equal.
        MakeStop(AddShelter(object, stop), line, page.close);
        AddStop(page.content, stop.name, line);
    }
    AddRide(object, line);
}

}  // namespace Velmora
