/*
 * Gathers houses, cars and marked places of the scene into `entries`, from which both the list
 * rows and the marks on the picture are filled, and keeps the one goal that the player is led to.
 * Opening the page rebuilds the entries before it shows them. A click on the picture goes through
 * LeadTo, which looks for a named place nearby, while list rows and LeadHome set their goal
 * directly; both ways end in SetGoal and PinGoal. World positions become anchors through `area`,
 * so marks keep their places whatever the picture's size.
 */
#include "legacy/Game/NavigationMap/NavigationMap.h"

#include <algorithm>
#include <map>
#include <string>
#include <utility>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/City/Dollar.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/NavigationMap/MapMark.h"
#include "legacy/Game/NavigationMap/MapPlace.h"
#include "legacy/Game/NavigationMap/NavigationMapImage.h"
#include "legacy/Game/People/Customer.h"

namespace Hollwick {

using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;
using Engine::Wording;

namespace {

Wording HomeName() { return {"TownMap", "Your home"}; }
Wording HouseName(int number) { return {"Houses", "House number", {std::to_string(number)}}; }

/// For each house: true if somebody is waiting at the door, false if he is still on his way.
std::map<int, bool> ExpectedCustomers() {
    std::map<int, bool> expected;
    // A new house starts as false, and one waiting customer makes it true for good: false then
    // true gives true, and true then false stays true.
    for (const auto* customer : Engine::Scenes::FindAll<Customer>())
        if (customer->IsExpected()) expected[customer->houseNo] |= customer->IsWaiting();
    return expected;
}

}  // namespace

void NavigationMap::OnWake() {
    Instance = this;
    imageNavigationMap->OnPicked.Add(this, &NavigationMap::Pick);
    imageNavigationMap->OnCleared.Add(this, &NavigationMap::RemoveGoal);
    removeButton->OnClick.Add(this, &NavigationMap::RemoveGoal);
    // The list asks for a row by its index in `entries`; an index beyond the end throws instead of
    // reading stray memory.
    places->fill = [this](SceneObject& row, int entry) { Fill(row, entries.at(static_cast<std::size_t>(entry))); };
}

void NavigationMap::OnOpened() {
    FindPlaces();
    ShowPlaces();
    PinPlayerPosition();
    // The goal isn't new here, so its pin appears at full size instead of growing.
    PinGoal(false);
}

void NavigationMap::FindPlaces() {
    entries.clear();
    const Wording coming("TownMap", "Customer coming");
    const auto expected = ExpectedCustomers();
    for (const auto& house : HouseMarket::Instance->Houses()) {
        const int number = house->houseInfo.houseNo;
        const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(number);
        if (!plot) continue;
        const Wording name = HouseName(number);
        const bool isHome = number == HouseMarket::Instance->homeNo;
        entries.push_back({{isHome ? HomeName() : name, plot->Owner().Position()}, "home", houseColour, {}});
        // The home is called "Your home" and has its house number as a note; other houses have the
        // number as their name.
        if (isHome) entries.back().note = name;
        // Call overwrites the note, so at the home the house number gives way to the news about
        // customers.
        if (const auto customer = expected.find(number); customer != expected.end())
            Call(entries.back(), customer->second ? Wording("TownMap", "Customers waiting") : coming);
    }
    for (const auto& car : CarStore::Instance->PlayersCars()) {
        const bool isTruck = car->Model().isTruck || car->Model().isFarmTruck;
        const auto& icon = isTruck ? truckIndicatorSprite : carIndicatorSprite;
        entries.push_back({{car->Model().carName, car->spawnedCarObject->Owner().Position()}, icon, orangeColor, {}});
    }
    for (const auto* place : Engine::Scenes::FindAll<MapPlace>()) {
        Entry entry{{place->name, place->Owner().Position()}, place->icon, place->colour, {}};
        if (place->isOffice && !expected.empty()) {
            // The map is sorted by house number, so with customers waiting at houses 4 and 7 the
            // office names 4. If all are still on their way, no number is given.
            const auto there = std::ranges::find_if(expected, [](const auto& customer) { return customer.second; });
            Call(entry, there == expected.end()
                            ? coming
                            : Wording("TownMap", "Customers at a house", {std::to_string(there->first)}));
        }
        entries.push_back(std::move(entry));
    }
}

void NavigationMap::Call(Entry& entry, Wording why) const {
    entry.colour = greenColor;
    entry.note = std::move(why);
    entry.calls = true;
}

void NavigationMap::ShowPlaces() {
    places->SetCount(entries.size());
    for (std::size_t i = 0; i < locationsParent->ChildCount(); ++i) locationsParent->Child(i).Destroy();
    for (const auto& entry : entries) {
        auto& mark = locationTemplate->Make(&*locationsParent);
        Fill(mark, entry);
        Pin(mark, entry.goal.place);
        // Half a second up to 1.3 times its size and half a second back, without end. Unscaled,
        // because the page stops time while it is open.
        if (entry.calls)
            Engine::Tween::Scale(mark, Vec3(1.3f), 0.5f)
                .SetEase(Engine::Ease::SineInOut)
                .SetLoops(-1, Engine::Loops::Yoyo)
                .Unscaled();
    }
}

void NavigationMap::Fill(SceneObject& row, const Entry& entry) {
    const auto& mark = *row.Get<MapMark>();
    mark.disc->style.fill = entry.colour;
    mark.icon->icon = entry.icon;
    // A mark on the picture has no button, name or note, so only list rows go on from here.
    if (!mark.button) return;
    mark.name->SetText(entry.goal.name);
    mark.note->SetText(entry.note);
    mark.note->Owner().SetActive(!entry.note.IsEmpty());
    // The handler holds its own copy of the goal: LeadTo clears and rebuilds `entries`, so a
    // reference into them could dangle.
    mark.button->OnClick.Set(this, [this, goal = entry.goal] { SetGoal(goal); });
}

/// Places beyond the map are shown at its edge.
void NavigationMap::Pin(SceneObject& mark, Vec3 place) const {
    constexpr float Edge = 0.02f;
    auto& rect = *mark.Get<Engine::Rect>();
    // A share of 1.4 becomes 0.98 and one of -0.2 becomes 0.02. Both anchors are the same point,
    // so the mark isn't stretched.
    rect.anchorMin = rect.anchorMax = glm::clamp(area.ShareOf(place), Edge, 1 - Edge);
}

void NavigationMap::PinPlayerPosition() {
    Pin(*userLocationIndicator, Trekmont::Player::LocalPlayer()->ViewTransform()->Position());
    // The picture stays still and the marker turns. The camera's angle is negated because it runs
    // the opposite way to the picture's.
    if (const auto* camera = Engine::Camera::Main())
        userLocationIndicator->SetLocalEuler({0, 0, -Engine::ToEuler(camera->Owner().Rotation()).y});
}

void NavigationMap::Pick(Vec2 share) { LeadTo(area.WorldAt(share)); }

std::vector<NavigationMap::Goal> NavigationMap::NamedPlaces() {
    // Rebuilt here too, so that a goal can be named before the map has been opened, as when a
    // saved game is resumed.
    FindPlaces();
    std::vector<Goal> named;
    for (const auto& entry : entries) named.push_back(entry.goal);
    for (const auto& plot : HouseOwnerSpawnManager::Instance->houseOwnerSpawnPoints)
        named.push_back({HouseName(plot->houseNo), plot->Owner().Position()});
    for (const auto* money : Engine::Scenes::FindAll<Dollar>())
        named.push_back({{"TownMap", "Treasure"}, money->Owner().Position()});
    return named;
}

void NavigationMap::LeadTo(Vec3 place) {
    constexpr float Near = 3.5f;  // metres
    // Height is left out, because a place picked on the picture has a y of 0.
    const auto distance = [place](const Goal& named) {
        return glm::distance(Vec2(named.place.x, named.place.z), Vec2(place.x, place.z));
    };
    const auto named = NamedPlaces();
    // The first of equally near places wins, and listed ones come first. A listed house can appear
    // again among the plots, so this order keeps "Your home" from being replaced by its house
    // number.
    const auto nearest = std::ranges::min_element(named, {}, distance);
    const bool meansIt = nearest != named.end() && distance(*nearest) < Near;
    // A named place also replaces the position: a click 3 metres from a car leads to the car
    // itself, while one 4 metres from everything stays where it was made.
    SetGoal(meansIt ? *nearest : Goal{{"TownMap", "Your goal"}, place});
}

void NavigationMap::SetGoal(Goal value) {
    goal = std::move(value);
    PinGoal(true);
}

void NavigationMap::LeadHome() {
    const int homeNo = HouseMarket::Instance->homeNo;
    const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(homeNo);
    // Without a plot for the home, the earlier goal stays and no message is shown.
    if (!plot) return;
    SetGoal({HomeName(), plot->Owner().Position()});
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"TownMap", "A house is yours", {std::to_string(homeNo)}}, false);
}

void NavigationMap::RemoveGoal() {
    goal.reset();
    PinGoal(false);
}

void NavigationMap::PinGoal(bool isNew) {
    auto& pin = *orangeLocationIndicator;
    pin.SetActive(goal.has_value());
    removeButton->SetInteractable(goal.has_value());
    if (!goal) return;
    Pin(pin, goal->place);
    auto& where = *pin.Get<Engine::Rect>();
    // Half the pin's size as a share of the picture, so that the whole pin stays inside. A pin 40
    // wide on a picture 800 wide gives 0.025, and its anchor is held between 0.025 and 0.975.
    const Vec2 rim = pin.Child(0).Get<Engine::Rect>()->size / 2.0f / pin.Parent()->Get<Engine::Rect>()->LayoutSize();
    where.anchorMin = where.anchorMax = glm::clamp(where.anchorMin, rim, Vec2(1) - rim);
    // An earlier growth may still be running, and would overwrite the scale set next.
    Engine::Tween::KillAll(pin);
    pin.SetLocalScale(isNew ? 0.0f : 1.0f);
    if (isNew) Engine::Tween::Scale(pin, Vec3(1), 1).SetEase(Engine::Ease::ElasticOut).Unscaled();
}

}  // namespace Hollwick
