/*
 * Makes a house dirty and shows how dirty it is. AddHouseDirt puts stains, a nest of bugs and
 * places for rubbish into a room, and records them in one HouseDirty on the plot. AddDirtPanel
 * builds the display for the HUD: it takes the meter from AddDirtMeter, adds a row with the counts
 * of what is left, and hands the parts to LevelManagerUIController.
 */
#include "content/town/HouseDirt.h"

#include <array>
#include <cmath>
#include <string>

#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/screens/HudParts.h"
#include "content/town/Rubbish.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/BugSpray/Bug.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/CleaningHand/LevelManagerUIController.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "legacy/Game/Rycle/TrashType.h"
#include "store/UI/HidesWithHud.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Ui;
using Engine::Vec3;
using Hollwick::TrashType;

// Height of the room's floor, in the room's own coordinates.
constexpr float Floor = 0.31f;

Hollwick::StainCollide& AddStain(SceneObject& room, int shape, Vec3 place, Vec3 turn) {
    auto& object = AddModel(room, "rubbish/dirt_" + std::to_string(shape), place);
    object.SetLocalEuler(turn);
    // Keeps the stain out of the way of rays, while its trigger can still be touched.
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& reach = object.Add<Engine::BoxCollider>();
    // Flat in the stain's own axes, so it turns along with it: at 90 degrees about x it stands
    // upright against a wall.
    reach.SetSize({0.85f, 0.06f, 0.65f});
    reach.SetTrigger(true);
    return object.Add<Hollwick::StainCollide>();
}

Hollwick::BugHouseDirty& AddBugs(SceneObject& room) {
    constexpr int Bugs = 10, Points = 9;
    constexpr float Wide = 0.6f;
    auto& object = room.AddChild("bugs");
    object.SetLocalPosition({1.15f, Floor, -3.05f});
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& reach = object.Add<Engine::SphereCollider>();
    // Reaches 0.15 beyond the outermost point for bugs.
    reach.SetRadius(Wide + 0.15f);
    reach.SetTrigger(true);
    AddModel(object, "rubbish/dirt_1", {0, -0.004f, 0}, 70);
    auto& nest = object.Add<Hollwick::BugHouseDirty>();
    for (int i = 0; i < Points; ++i) {
        // A turn of 2.4 radians, about 137.5 degrees, keeps neighbours apart, and the square root
        // spreads the points evenly over the disc. The distance is 0.2 for i = 0, 0.4 for i = 3
        // and the full 0.6 for i = 8.
        const float angle = 2.4f * static_cast<float>(i), away = Wide * std::sqrt(static_cast<float>(i + 1) / Points);
        nest.bugsPoint.emplace_back(std::cos(angle) * away, 0, std::sin(angle) * away);
    }
    for (int i = 0; i < Bugs; ++i) {
        auto& body = object.AddChild("bug");
        AddModel(body, "rubbish/bug").SetLocalScale(0.7f);
        auto& bug = body.Add<Hollwick::Bug>();
        // Linked both ways: the bug knows its nest, and the nest lists its bugs. They all start at
        // the centre, not on the points.
        bug.bugsParent = nest;
        nest.bugs.emplace_back(bug);
    }
    return nest;
}

}  // namespace

void AddHouseDirt(SceneObject& plot, int houseNo, SceneObject& room, SceneObject& floor) {
    auto& dirt = plot.Add<Hollwick::HouseDirty>();
    dirt.houseNo = houseNo;
    dirt.floor = floor;
    // Three stains hang upright on the walls, and the two at Floor height lie flat.
    dirt.stainCollides = {
        AddStain(room, 0, {0.35f, 1.65f, -5.87f}, {90, 0, 0}), AddStain(room, 2, {2.37f, 1.5f, -3.5f}, {90, 0, 90}),
        AddStain(room, 1, {-2.37f, 1.45f, -1.5f}, {90, 0, -90}), AddStain(room, 2, {-0.7f, Floor, -4.5f}, {0, 30, 0}),
        AddStain(room, 0, {-0.9f, Floor, -1.2f}, {0, 100, 0})};
    dirt.bugParent = AddBugs(room);
    for (const auto type : {TrashType::Glass, TrashType::Metal, TrashType::Paper, TrashType::Plastic})
        dirt.trashPrefabList.emplace_back(Rubbish(type));
    // These three places come first in the list, and the twelve of the grid below follow, which
    // makes 15. Multiplying a coordinate by 90 gives a varied but repeatable turn: 0.9 becomes 81.
    for (const Vec3 place : {Vec3(0.9f, Floor, -1.1f), Vec3(-0.9f, Floor, -3.9f), Vec3(0.2f, Floor, -5.2f)})
        dirt.trashSpawnPoints.emplace_back(AddPoint(room, "rubbish", place, place.x * 90));
    for (const float x : {-0.9f, 0.4f})  // for when furniture stands there; clear of what the first home has
        for (const float z : {-1.5f, -2.3f, -3.1f, -3.9f, -4.7f, -5.5f})
            dirt.trashSpawnPoints.emplace_back(AddPoint(room, "rubbish", {x, Floor, z}, z * 90));
}

// Builds the part that every dirt display shares: heading, percentage and bar. The caller picks
// the height and can add more below the bar.
DirtMeter AddDirtMeter(SceneObject& place, float height) {
    place.Get<Engine::Rect>()
        ->At({0, 1}, {Engine::Theme::GetSize("space.screenEdge"), -TopBarFoot - 16})
        .Sized(250, height);
    // Sits on the place, while the panel inside has its own active state, so hiding the HUD and
    // hiding the meter don't get mixed up.
    place.Add<UI::HidesWithHud>();
    auto& panel = Ui::AddBox(place, "dirt", HudBox("hud")).Owner();
    panel.Get<Engine::Rect>()->Fill();
    auto& row = Ui::Row(panel, "row", 10);
    row.Get<Engine::Rect>()->Across(1, 32, 8).size.x = -36;
    Ui::AddIcon(row, "icon", "broom", 24, "accent");
    Ui::AddLabel(row, "text", {"Houses", "Dirt"}, 18, "textOnDark").Owner().Add<Engine::StackItem>().grow = 1;
    auto& percent = Ui::AddLabel(row, "percent", "", 18, "textOnDark");
    auto& bar = Ui::AddProgress(panel, "bar", 0, "accent");
    // Moves the bar's parent, which is the whole track. The heading ends at 8 + 32 = 40, so 46
    // leaves a gap of 6, and 214 is the heading's width, 250 - 36.
    bar.Owner().Parent()->Get<Engine::Rect>()->At({0.5f, 1}, {0, -46}).Sized(214, 10);
    // Hidden until whoever holds the returned panel shows it.
    panel.SetActive(false);
    return {panel, percent, bar};
}

void AddDirtPanel(SceneObject& hud) {
    auto& place = Ui::AddObject(hud, "house dirt");
    auto& ui = place.Add<Hollwick::LevelManagerUIController>();
    const auto [panel, percent, bar] = AddDirtMeter(place, 108);
    ui.panel = panel;
    ui.dirtyValueText = percent;
    ui.dirtyFloatImage = bar;
    auto& left = Ui::Row(panel, "left", 18);
    // In a panel 108 high this row begins 66 from the top, clear of the bar, which ends at 56.
    left.Get<Engine::Rect>()->Across(0, 28, 14).size.x = -36;
    for (std::size_t i = 0; i < ui.leftTexts.size(); ++i) {
        // Goes by the index of leftTexts, so both must keep the same order. A fourth text would
        // need a fourth icon, or `at` throws.
        constexpr std::array Icons{"item-sponge", "item-spray", "trash"};  // what each kind is removed with
        auto& kind = Ui::Row(left, Icons.at(i), 6);
        // Three of 56 with two gaps of 18 make 204, which fits the row's 214.
        kind.Get<Engine::Rect>()->Sized(56, 0);
        Ui::AddIcon(kind, "icon", Icons.at(i), 26, "textOnDark");
        ui.leftTexts.at(i) = Ui::AddLabel(kind, "count", "", 18, "textOnDark");
    }
}

}  // namespace Velmora
