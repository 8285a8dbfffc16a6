/*
 * Brings a level to the point where a player and his interface exist and know each other.
 * OnGameLoaded does the work, started by OnWake, by the player's onInitialized or by Resume. It
 * takes the local player or makes one from the template, listens to his health events, then
 * attaches the interface. Spawn data and positioning are there for derived modes, whose hooks are
 * called along the way.
 */
#include "framework/_Core/GameMode.h"

#include "engine/core/Log.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/IPlayerProfile.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/SpawnPoint.h"
#include "framework/_Core/SpawnPointData.h"

namespace Trekmont {

using Engine::Scenes;
using Engine::Vec3;

void GameMode::OnWake() {
    const auto* level = LevelManager::Instance();
    // While the level is loading, Resume starts the set-up at the Objects step instead.
    if (level && level->IsLoading()) return;
    auto* placed = Scenes::FindFirst<Player>();
    const bool wakesLater = placed && !placed->HasWoken();  // he comes after this in the scene
    // Before he wakes he has no modules, so HealthManager would return null and his death and
    // respawn would go unheard.
    if (wakesLater) placed->onInitialized.Add(this, &GameMode::OnGameLoaded);
    else OnGameLoaded();
}

void GameMode::Resume(LoadStep step) {
    if (step == LoadStep::Objects) OnGameLoaded();
}

void GameMode::OnGameLoaded() {
    const bool hasPlayer = TryGetPlayer();
    if (auto* health = hasPlayer ? m_Player->HealthManager() : nullptr) {
        // The set-up can run more than once; removing first keeps the handler from being added
        // twice.
        health->onRespawn.Remove(this, &GameMode::OnPlayerRespawn);
        health->onRespawn.Add(this, &GameMode::OnPlayerRespawn);  // so that he doesn't come back where he died
        health->onDeath.Remove(this, &GameMode::OnPlayerDeath);
        health->onDeath.Add(this, &GameMode::OnPlayerDeath);
    }
    if (hasPlayer) SetupPlayer();
    // The interface is looked up or made even without a player; only attaching needs both.
    if (TryGetPlayerUI() && hasPlayer) SetupUI();
    if (!m_SceneCamera) return;
    m_SceneCamera->SetActive(false);
    m_SceneCamera->Destroy();
}

Player* GameMode::GetPlayer() const { return m_Player.Get(); }

void GameMode::SetupUI() { m_PlayerUI->AttachToPlayer(m_Player.Get()); }

bool GameMode::TryGetPlayer() {
    m_Player = Player::LocalPlayer();
    if (m_Player) return true;
    if (!m_PlayerPrefab) {
        Engine::Log::Error("The player template is missing.", this);
        return false;
    }
    m_Player = m_PlayerPrefab->Make().GetInChildren<Player>();
    if (!m_Player) return false;
    // m_Player is already set, so an override can place the new player with SetPlayerPosition.
    OnPlayerRespawn();
    return true;
}

bool GameMode::TryGetPlayerUI() {
    m_PlayerUI = Scenes::FindFirst<UISystem::PlayerUIBehavioursManager>();
    if (!m_PlayerUI && m_PlayerUIPrefab) {
        m_PlayerUI = m_PlayerUIPrefab->Make().GetInChildren<UISystem::PlayerUIBehavioursManager>();
    }
    return static_cast<bool>(m_PlayerUI);
}

void GameMode::SetPlayerPosition(const SpawnPointData& data) {
    if (!m_Player || !m_Player->characterMotor) return;
    m_Player->characterMotor->Teleport(data.Position, data.Rotation);
    // Looks straight ahead, or a player who died looking at the ground would wake up to it.
    if (const auto look = m_Player->lookHandler) look->SetLook(look->LookAngle().y, 0);
}

SpawnPointData GameMode::GetSpawnData() const {
    SpawnPointData chosen;
    const auto& profile = IPlayerProfile::Current;
    // Read before the loop, because SetHasAppeared is called inside it. Without a profile this is
    // false, so points not marked as first are used.
    const bool firstStart = profile && !profile->HasAppeared();
    for (const auto* point : Scenes::FindAll<SpawnPoint>()) {
        if (point->firstSpawnPoint != firstStart) continue;
        // Later matches replace earlier ones, so among several fitting points the last one found
        // wins.
        chosen = point->GetSpawnPoint();
        if (profile) profile->SetHasAppeared();
    }
    if (!chosen.IsDefault()) return chosen;

    const Vec3 here = Owner().Position();
    // Starting above the object also catches ground at its own height. With the object at height
    // 2, the ray runs from 3 down to -7; ground at 0 gives a spawn height of 0.1, and a miss gives
    // 2.
    const auto ground = Engine::Physics::Raycast(here + Engine::Up, -Engine::Up, 10);
    return {ground ? ground->point + Engine::Up * 0.1f : here, Owner().Rotation()};
}

}  // namespace Trekmont
