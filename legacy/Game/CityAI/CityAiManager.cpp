#include "legacy/Game/CityAI/CityAiManager.h"

#include "framework/World/WorldManager.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldManager;

void CityAiManager::OnEnable() {
    WhileEnabled(Velmora::EventManager::GenerateCityAI_Action, this, &CityAiManager::Populate);
    const auto show = [this](bool value) {
        for (const auto& path : peopleWalkPath) path->Show(value);
    };
    WhileEnabled(WorldManager::ShopOpens, [show] { show(true); });
    WhileEnabled(WorldManager::ShopIsClosing, [show] { show(false); });
}

void CityAiManager::Populate() {
    for (const auto& path : peopleWalkPath) path->Spawn();
    for (const auto& path : carWalkPath) path->Spawn();
}

}  // namespace Hollwick
