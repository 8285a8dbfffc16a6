/*
 * Passes the events of the day on to the paths of people and cars. The flag `open` holds whether
 * the streets are busy: opening and closing time set it, and OpenClose applies it to each path.
 * Populate replaces everybody, and Repair only limits how often that happens through Repair
 * itself.
 */
#include "legacy/Game/CityAI/CityAiManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldEvents;

void CityAiManager::OnEnable() {
    WhileEnabled(Velmora::EventManager::GenerateCityAI_Action, this, &CityAiManager::GenerateCityAI);
    WhileEnabled(WorldEvents::ShopOpens, [this] { SetOpen(true); });
    WhileEnabled(WorldEvents::ShopIsClosing, this, &CityAiManager::GoHome);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, [this] { StartSequence(ShowAfterLoading()); });
}

/// No event says that it was night when the game was saved.
Engine::Sequence CityAiManager::ShowAfterLoading() {
    co_await Engine::Frames(4);
    SetOpen(ShopHours::AreOpen());
}

std::vector<WalkPath*> CityAiManager::Paths() const {
    std::vector<WalkPath*> all;
    for (const auto* paths : {&peopleWalkPath, &carWalkPath})
        for (const auto& path : *paths) all.push_back(path.Get());
    return all;
}

void CityAiManager::SetOpen(bool value) {
    open = value;
    OpenClose();
}

void CityAiManager::GoHome() {
    // Only the flag changes, so that a later OpenClose agrees with it; the paths get GoHome here
    // in place of Show(false).
    open = false;
    for (auto* path : Paths()) path->GoHome();
}

void CityAiManager::OpenClose() {
    for (auto* path : Paths()) path->Show(open);
}

void CityAiManager::Populate() {
    for (auto* path : Paths()) path->Clear();
    Engine::Tween::After(*this, 1, [this] {
        for (auto* path : Paths()) path->Spawn();
        // The flag may have changed during the second of waiting, so it is applied to the
        // newcomers only now.
        OpenClose();
    });
}

void CityAiManager::Repair() {
    const auto now = std::chrono::system_clock::now();
    // A new manager holds the clock's epoch here, so the first call goes through.
    if (now - lastTriggerTime < std::chrono::minutes(2)) return;
    lastTriggerTime = now;
    Populate();
}

void CityAiManager::GenerateCityAI() {
    for (auto* path : Paths()) path->Scatter();
}

}  // namespace Hollwick
