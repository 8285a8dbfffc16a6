/*
 * Fills a scene with what play needs and gives its saved objects their identities. AddPlayMode
 * adds settings, data and input first, then the profile, the start points, a camera for the time
 * before the player appears, and lastly the game mode, which is handed that camera and the
 * templates for the player and the player's screen. Identities are made from names, not drawn at
 * random, so that a saved game can find the same objects again.
 */
#include "content/scenes/PlayMode.h"

#include <map>

#include "content/data/Catalogue.h"
#include "content/data/KeyBindings.h"
#include "content/people/PlayerTemplate.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/SoloSurvivalGameMode.h"
#include "framework/_Core/SpawnPoint.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Developer/QuantumConsoleHelper.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/StuckTeleport/StuckTeleportController.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/RemoteConfig/RemoteConfigSettings.h"
#include "store/ScriptableObjects/RemoteConfig/ClothingRemoteConfigScriptableObject.h"
#include "store/UI/BannerVisibility.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Vec3;

SceneObject& AddSaved(Engine::Scene& scene, const char* name) {
    auto& object = scene.Add(name);
    auto& saved = object.Add<Trekmont::SaveableObject>();
    // The name alone makes the identity, so two objects added under one name would claim the same
    // saved state, and renaming one cuts it off from older saves.
    saved.SetGuid(Trekmont::Guid::Of(name));
    saved.dontDestroy = true;
    return object;
}

void NameSaved(const std::string& scene) {
    std::map<std::string, int> count;
    for (auto* saved : Engine::Scenes::FindAll<Trekmont::SaveableObject>()) {
        const auto& kind = saved->Owner().name;
        // In a scene "town", two objects called "chair" become "town/chair 1" and "town/chair 2".
        // The numbers follow the order in which FindAll returns them, so that order must be the
        // same on each load. An identity given earlier is replaced.
        saved->SetGuid(Trekmont::Guid::Of(scene + "/" + kind + " " + std::to_string(++count[kind])));
    }
}

Trekmont::GameMode& AddPlayMode(Engine::Scene& scene, Vec3 start, float yaw) {
    AddGameSettings(scene);
    AddCatalogue(scene);
    scene.Add("remote configuration").Add<RemoteConfigSettings>().clothingRemoteConfigScriptableObject =
        std::make_shared<ClothingRemoteConfigScriptableObject>();
    scene.Add("console").Add<QuantumConsoleHelper>();
    scene.Add("banner room").Add<UI::BannerVisibility>();
    scene.Add("input").Add<Inputs::InputManager>().inputDataHolder = KeyBindings();

    auto& profile = AddSaved(scene, "profile");
    profile.Get<Trekmont::SaveableObject>()->mainScriptableObjectSave = true;
    // The database is used straight after ScriptableSaver is added, so the component must already
    // hold one by then.
    BeginProfile(*profile.Add<Game::ScriptableSaver>().playerDatabase);

    // Both points share one pose. They differ in the flag for the first start, and only that first
    // one doubles as the place where stuck players return.
    for (const bool first : {true, false}) {
        auto& point = scene.Add(first ? "first start" : "start");
        point.SetPose(start, Engine::FromEuler({0, yaw, 0}));
        point.Add<Trekmont::SpawnPoint>().firstSpawnPoint = first;
        if (first) point.Add<Game::TownSpawnPoint>();
    }
    scene.Add("stuck teleport").Add<Game::StuckTeleportController>();

    auto& view = scene.Add("waiting view");
    // Raised 1.65 above the start, about the height of a standing person's eyes, and turned the
    // way the player will face.
    view.SetPose(start + Vec3(0, 1.65f, 0), Engine::FromEuler({0, yaw, 0}));
    view.Add<Engine::Camera>();
    auto& mode = AddSaved(scene, "game mode").Add<Trekmont::SoloSurvivalGameMode>();
    mode.m_SceneCamera = view;
    mode.m_PlayerPrefab = PlayerTemplate;
    mode.m_PlayerUIPrefab = PlayerScreenTemplate;
    return mode;
}

}  // namespace Velmora
