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

/// Nobody says again that it was night when the game was saved.
Engine::Sequence CityAiManager::ShowAfterLoading() {
    co_await Engine::Frames(4);
    SetOpen(ShopHours::AreOpen());
}

void CityAiManager::SetOpen(bool value) {
    open = value;
    OpenClose();
}

void CityAiManager::GoHome() {
    open = false;
    for (const auto& path : peopleWalkPath) path->GoHome();
    for (const auto& path : carWalkPath) path->GoHome();
}

void CityAiManager::OpenClose() {
    for (const auto& path : peopleWalkPath) path->Show(open);
    for (const auto& path : carWalkPath) path->Show(open);
}

void CityAiManager::Populate() {
    for (const auto& path : peopleWalkPath) path->Clear();
    for (const auto& path : carWalkPath) path->Clear();
    Engine::Tween::After(*this, 1, [this] {
        for (const auto& path : peopleWalkPath) path->Spawn();
        for (const auto& path : carWalkPath) path->Spawn();
        OpenClose();
    });
}

void CityAiManager::Repair() {
    const auto now = std::chrono::system_clock::now();
    if (now - lastTriggerTime < std::chrono::minutes(2)) return;
    lastTriggerTime = now;
    Populate();
}

void CityAiManager::GenerateCityAI() {
    for (const auto& path : peopleWalkPath) path->Scatter();
    for (const auto& path : carWalkPath) path->Scatter();
}

}  // namespace Hollwick
