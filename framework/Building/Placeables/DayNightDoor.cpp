/*
 * Ties a door to shop hours through events. At closing time a short sequence shuts it and sets
 * closedShop, unless the player is near. While closedShop is set, OnInteract only plays the locked
 * sound; opening time clears it without swinging the door.
 */
#include "framework/Building/Placeables/DayNightDoor.h"

#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldEvents.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"

namespace Trekmont {

using WorldManagement::WorldEvents;

void DayNightDoor::OnEnable() {
    WhileEnabled(WorldEvents::ShopIsClosing, this, &DayNightDoor::ShopsClosed);
    WhileEnabled(WorldEvents::ShopOpens, this, &DayNightDoor::ShopsOpened);
    // If it was night when the game was saved, no event says so again.
    WhileEnabled(LevelEvents::onGameLoaded, [this] {
        const auto& world = WorldManagement::WorldManager::Instance;
        if (world && world->GetTimeOfDay() == WorldManagement::TimeOfDay::Night) ShopsClosed();
    });
}

void DayNightDoor::OnInteract(ICharacter& character) {
    if (!closedShop) Door::OnInteract(character);
    else if (!IsOnCooldown()) m_DoorLocked.Play(m_AudioSource.Get());
}

Engine::Sequence DayNightDoor::CloseUnlessNear() {
    co_await Engine::Frames(4);
    const auto* player = Player::LocalPlayer();
    // With no local player the door stays usable too, as it does for one 20 metres away when
    // m_Near is 30.
    if (!player || glm::distance(player->Owner().Position(), Owner().Position()) < m_Near) co_return;
    closedShop = true;
    SetDescriptionText(closedDescriptiontext);
    Shut();
}

void DayNightDoor::ShopsOpened() {
    closedShop = false;
    SetDescriptionText("");
}

}  // namespace Trekmont
