#include "legacy/Game/City/GeneralTrigger.h"

#include <utility>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/Tutorial/VisualTutorialUI.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::GAZumo;

void GeneralTrigger::OnEnable() {
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &GeneralTrigger::RestoreHud);
}

void GeneralTrigger::RestoreHud() {
    const bool shows = Velmora::Game::PlayerDatabase::Instance()->lastHudActiveStatus;
    if (closeHUD || activeHUD) Velmora::Inputs::InputManager::Instance->SetHudShown(shows);
}

/// The map may lead the player here too late to find anybody, or any sign. Told once an evening at most: he may own
/// houses here.
void GeneralTrigger::SayWhenOwnersCome() {
    const int today = Trekmont::WorldManagement::WorldManager::Instance->TotalDays();
    if (ShopHours::AreOpen() || std::exchange(toldOnDay, today) == today) return;
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"Houses", "Nobody sells"}, false);
}

void GeneralTrigger::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    if (repairCityAI) CityAiManager::Instance->Repair();
    if (playerHomeEnterTrigger) GAZumo::SendEvent("HomeEnter");
    if (playerOfficeEnterTrigger) GAZumo::SendEvent("OfficeEnter");
    if (furnitureStoreEnter) GAZumo::SendEvent("FurnitureStoreEnter");
    if (housesForSale) SayWhenOwnersCome();
    if (closeHUD || activeHUD) {
        profile.lastHudActiveStatus = activeHUD;
        Velmora::Inputs::InputManager::Instance->SetHudShown(activeHUD);
    }
    // A saved game may begin inside it, before there are any screens.
    const bool isAboutHouses = playerOfficeEnterTrigger || housesForSale;
    if (isAboutHouses && profile.tutorialData.tutorialCompleted && VisualTutorialUI::Instance)
        VisualTutorialUI::Instance->OpenUI(VisualTutorialType::EvKiralama);  // shown once per game
}

}  // namespace Hollwick
