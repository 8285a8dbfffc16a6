#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Template;
}
namespace Trekmont::UISystem {
class PlayerUIBehavioursManager;
}

namespace Trekmont {

class Player;
struct SpawnPointData;

/// Makes sure, once a level is loaded, that it has a player and the player's interface, and brings the two together.
class GameMode : public Engine::Component, public ISaveableComponent, public IResumable {
public:
    Engine::Ref<Engine::SceneObject> m_SceneCamera;  // until there is a player
    Engine::Ref<const Engine::Template> m_PlayerPrefab;
    Engine::Ref<const Engine::Template> m_PlayerUIPrefab;

    void OnWake() override;
    void Resume(LoadStep step) override;

    Engine::ValueList SaveMembers() override { return {}; }
    void LoadMembers(const Engine::ValueList&) override {}

protected:
    /// A player was made, or comes back to life; one that stands in the scene already keeps its place.
    virtual void OnPlayerRespawn() {}
    virtual void OnPlayerDeath() {}
    /// The scene has its player, whether it was there or was made.
    virtual void SetupPlayer() {}
    virtual void SetupUI();
    virtual SpawnPointData GetSpawnData() const;
    void SetPlayerPosition(const SpawnPointData& data);
    Player* GetPlayer() const;

private:
    void OnGameLoaded();
    bool TryGetPlayer();
    bool TryGetPlayerUI();

    Engine::Ref<Player> m_Player;
    Engine::Ref<UISystem::PlayerUIBehavioursManager> m_PlayerUI;
};

}  // namespace Trekmont
