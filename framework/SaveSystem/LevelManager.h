#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/app/Application.h"
#include "engine/core/Static.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/Utilities/Singleton.h"

namespace Trekmont {

class GameData;
class SaveableObject;
class SceneData;

/// Leads from scene to scene, and saves and restores the game in between. It lives for the whole run.
class LevelManager : public Singleton<LevelManager>, public LevelEvents {
public:
    /// The store, whatever a saved game calls its scene.
    static constexpr int StoreScene = 2;
    std::string m_MainMenuScene = "MainMenu";
    /// Of a game that hasn't been saved yet.
    int m_DefaultSaveId = 0;
    /// Opens the developers' screens, when the game was started with --admin.
    inline static Engine::Static<bool> isAdmin{false};

    // While a scene is being changed, requests to load or to save are ignored. What is asked for while a game is being
    // saved, be it a further save or a change of scene, follows it.
    void SaveGame() { SaveCurrentGame(); }
    void SaveCurrentGame();
    /// The store has been played since it was last saved or entered; a moment more or less doesn't count.
    bool HasUnsavedWork() const;
    /// Counts as unsaved work at once. For pages on which game time stands still.
    void NotePurchase() { ++m_Purchases; }
    /// Whether to save without asking when the game ends. A new game replaces an older one only when the player saves,
    /// or the next morning.
    bool MaySaveUnasked() const;
    void LoadGame();
    /// The game of that slot, from the menu.
    void LoadGame(int slot);
    void LoadScene(const std::string& sceneName);
    /// Works from a paused game, too.
    void QuitToMenu();
    /// Waits for a running save.
    void Quit();
    void RemoveGame(int saveId);

    bool IsLoading() const { return m_IsLoading; }
    /// 0..1 of the change of scene under way.
    float LoadingProgress() const { return m_LoadingProgress; }
    void SetIsLoading(bool value);
    /// What is being loaded is a saved game.
    bool IsContinuing() const { return m_IsContinuing; }
    /// The objects of a saved game are in the scene, but nobody has picked up again what he held.
    bool IsRestoring() const { return m_IsRestoring; }
    bool IsSaving() const { return m_IsSaving; }
    void SetIsSaving(bool value);
    GameData* CurrentGame() const { return m_CurrentGame.get(); }

    void RegisterSaveable(SaveableObject& saveable);
    void UnregisterSaveable(SaveableObject& saveable);
    /// For one that is being destroyed; false when it was out of play already.
    bool Forget(const SaveableObject& saveable);
    /// Registers an object that is restored before all others.
    void RegisterMainScriptableSaveable(SaveableObject& saveable);
    /// Brings the scene's objects into their saved state: restores those that are there, removes those that the game
    /// doesn't know, and makes those that are missing.
    void LoadSaveables(const GameData& game);

    static bool DoesSceneExist(const std::string& name);
    static std::string NameFromIndex(int buildIndex);

    void OnStart() override;
    void OnLateFrame() override;

protected:
    void OnAwake() override;

private:
    struct Progress {
        float time = 0;
        int purchases = 0;
    };

    Engine::Sequence ChangeScene(std::string sceneName);
    Engine::Sequence Continue(int slot);
    Engine::Sequence Save();
    Engine::Sequence EnterScene(std::string sceneName);
    Engine::Sequence QuitWhenSaved();
    void OnQuitRequested(Engine::Application::QuitRequest& request);
    void OnEnterBackground();
    bool HoldsGame() const;
    /// Hands over the game as it is now, and returns how far it has got.
    Progress WriteGame();
    void EndSaving(const Progress& written);
    bool IsRegistered(const SaveableObject& saveable) const;
    void RestorePresent(const SceneData& saved);
    void AddMissing(const SceneData& saved);

    std::vector<Engine::Ref<SaveableObject>> m_CurrentSceneSaveables;
    std::shared_ptr<GameData> m_CurrentGame;
    Engine::SequenceHandle sceneChange, save;
    Progress saved;  // everything up to then
    int m_Purchases = 0;
    float m_LoadingProgress = 0;
    bool m_OwnsFile = false;  // the file holds this game, or the player has tried to save it there
    bool m_IsSaving = false;
    bool m_SavesAgain = false;  // another save was requested meanwhile
    bool m_IsLoading = false;
    bool m_IsContinuing = false;
    bool m_IsRestoring = false;
};

}  // namespace Trekmont
