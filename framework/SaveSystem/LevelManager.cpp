#include "framework/SaveSystem/LevelManager.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

#include "engine/core/Guard.h"
#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/input/KeyLock.h"
#include "engine/navigation/Navigation.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"

namespace Trekmont {
namespace {

using Engine::Log;
using Engine::Scenes;

constexpr float SettleTime = 0.3f;
constexpr LoadStep Steps[] = {LoadStep::Objects, LoadStep::Goods, LoadStep::People};

/// It will be gone at the end of this frame.
bool IsGoing(const SaveableObject& saveable) {
    const auto* object = &saveable.Owner();
    while (object && !object->IsBeingDestroyed()) object = object->Parent();
    return object;
}

void Tell(LoadStep step) {
    for (auto* resumable : Scenes::FindAll<IResumable>()) {
        Engine::Guarded(dynamic_cast<Engine::Component*>(resumable), "resume", [&] { resumable->Resume(step); });
    }
}

Engine::Sequence Resume() {
    for (const auto step : Steps) {
        co_await Engine::NextFrame();  // what was destroyed is gone only then
        // Nobody should set out through furniture that has only just appeared.
        if (step == LoadStep::People) Engine::Navigation::UpdateNow();
        Tell(step);
    }
}

}  // namespace

void LevelManager::OnAwake() {
    Owner().KeepAcrossScenes();
    Engine::Application::OnQuitRequested.Add(this, &LevelManager::OnQuitRequested);
    Engine::Application::OnEnterBackground.Add(this, &LevelManager::OnEnterBackground);
}

void LevelManager::OnStart() {
    if (!m_CurrentGame) m_CurrentGame = std::make_shared<GameData>(m_DefaultSaveId, Scenes::ActiveName(), nullptr);
    if (m_IsLoading) return;  // this scene is about to go
    for (const auto step : Steps) Tell(step);
    onGameLoaded();
}

/// B saves at any time, unless a screen has used that press.
void LevelManager::OnLateFrame() {
    if (Engine::Input::WentDown(Engine::KeyCode::B) && Scenes::ActiveIndex() == StoreScene &&
        !Engine::InputField::IsTyping()) {
        SaveCurrentGame();
    }
}

void LevelManager::SetIsLoading(bool value) {
    if (m_IsLoading == value) return;
    m_IsLoading = value;
    constexpr float Arrival = 3;  // the cover lifts, and the player looks round
    saved = {Engine::Time::Now() + Arrival, m_Purchases};
    if (value) m_LoadingProgress = 0;
    else sceneChange = {};  // a listener of onGameLoaded may ask for the next scene
    if (!value) Log::Debug("IS GAME LOADED CALISTI");
    (value ? onGameLoadStart : onGameLoaded)();
}

void LevelManager::SetIsSaving(bool value) {
    if (m_IsSaving == value) return;
    m_IsSaving = value;
    (value ? onGameSaveStart : onGameSaved)();
}

// --- scenes ---------------------------------------------------------------------------------------------------

void LevelManager::LoadScene(const std::string& sceneName) {
    if (sceneChange.IsRunning()) return;
    if (!DoesSceneExist(sceneName)) return Log::Error("there is no scene named " + sceneName, this);
    sceneChange = StartSequence(ChangeScene(sceneName));
}

void LevelManager::LoadGame() { LoadGame(SaveLoadManager::slot); }

void LevelManager::LoadGame(int slot) {
    if (!sceneChange.IsRunning()) sceneChange = StartSequence(Continue(slot));
}

void LevelManager::QuitToMenu() {
    Engine::Time::SetScale(1);
    LoadScene(m_MainMenuScene);
}

void LevelManager::Quit() { StartSequence(QuitWhenSaved()); }

Engine::Sequence LevelManager::QuitWhenSaved() {
    if (m_IsSaving) co_await Engine::While([this] { return m_IsSaving; });
    Engine::Application::Quit();
}

/// The player can't be asked, so the game is saved, unless that would cost him an older one.
void LevelManager::OnQuitRequested(Engine::Application::QuitRequest& request) {
    if (request.canAsk) return;
    request.isHandled = true;
    if (HasUnsavedWork() && MaySaveUnasked()) SaveCurrentGame();
    Quit();
}

Engine::Sequence LevelManager::ChangeScene(std::string sceneName) {
    SetIsLoading(true);
    const Engine::KeyLock untilItIsReady;
    co_await Engine::Frames(3);  // the cover closes, and says why: nothing is drawn while the scene is made
    co_await EnterScene(sceneName);
    co_await Resume();
    newGameStarted();
    SetIsLoading(false);
}

Engine::Sequence LevelManager::Continue(int slot) {
    if (m_IsSaving) co_await Engine::While([this] { return m_IsSaving; });
    auto game = SaveLoadManager::LoadSave(slot);
    if (!game || !DoesSceneExist(game->Scene().Name)) co_return onGameUnreadable();
    SaveLoadManager::slot = slot;
    SaveLoadManager::NoteLastSlot(slot);
    m_CurrentGame = game;
    SetIsLoading(true);
    const Engine::KeyLock untilItIsReady;  // anything done to a half restored scene would be lost, or worse
    m_IsContinuing = true;
    co_await Engine::Seconds(SettleTime);
    std::string scene = NameFromIndex(StoreScene);
    if (slot != SaveLoadManager::ShopSlot) scene = game->Scene().Name;
    co_await EnterScene(scene);
    m_IsRestoring = true;
    LoadSaveables(*m_CurrentGame);
    co_await Resume();
    m_IsContinuing = m_IsRestoring = false;
    SetIsLoading(false);
}

Engine::Sequence LevelManager::EnterScene(std::string sceneName) {
    // Otherwise the objects that are being saved would go with their scene.
    if (m_IsSaving) co_await Engine::While([this] { return m_IsSaving; });
    Scenes::Load(sceneName);
    while (Scenes::IsLoading()) co_await Engine::NextFrame();
    m_LoadingProgress = Scenes::Progress();
    m_OwnsFile = m_IsContinuing;
    co_await Engine::Seconds(SettleTime);
}

void LevelManager::RemoveGame(int saveId) { SaveLoadManager::DeleteSaveFile(saveId); }

bool LevelManager::DoesSceneExist(const std::string& name) { return !name.empty() && Scenes::IndexOf(name) >= 0; }
std::string LevelManager::NameFromIndex(int buildIndex) { return Scenes::NameOf(buildIndex); }

// --- saving ---------------------------------------------------------------------------------------------------

/// A menu has nothing to save, and would replace the store with nothing.
bool LevelManager::HoldsGame() const { return m_CurrentGame && !m_CurrentSceneSaveables.empty(); }

void LevelManager::SaveCurrentGame() {
    if (!HoldsGame()) return;
    if (m_IsSaving) m_SavesAgain = true;  // what has happened since it began would be missing
    else if (!m_IsLoading) save = StartSequence(Save());
}

/// Phones kill apps in the background without warning, and no frame runs there: all is written when this returns.
void LevelManager::OnEnterBackground() {
    if (!Engine::Input::UsesTouch()) return;
    SaveLoadManager::FinishSaving();
    if (m_IsLoading || !HoldsGame() || !HasUnsavedWork() || !MaySaveUnasked()) return;
    StopSequence(save);  // it would save an earlier moment
    m_SavesAgain = false;
    SetIsSaving(true);
    const auto written = WriteGame();
    SaveLoadManager::FinishSaving();
    EndSaving(written);
}

bool LevelManager::HasUnsavedWork() const {
    constexpr float Moment = 1.5f;  // in more than that, a driver gets to another street
    const bool isPlaying = Scenes::ActiveIndex() == StoreScene || SaveLoadManager::slot != SaveLoadManager::ShopSlot;
    return isPlaying && (m_Purchases != saved.purchases || Engine::Time::Now() - saved.time > Moment);
}

/// A save that is already running was asked for.
bool LevelManager::MaySaveUnasked() const { return m_OwnsFile || m_IsSaving || !SaveLoadManager::HasSave(); }

Engine::Sequence LevelManager::Save() {
    SetIsSaving(true);
    Progress written;
    do {
        co_await Engine::EndOfFrame();
        m_CurrentGame->SetScreenshot(Engine::Renderer::Capture());
        written = WriteGame();
        co_await Engine::While([] { return SaveLoadManager::IsSaving(); });
    } while (std::exchange(m_SavesAgain, false));
    EndSaving(written);
}

LevelManager::Progress LevelManager::WriteGame() {
    m_CurrentGame->SetSaveId(SaveLoadManager::slot);
    m_CurrentGame->SetDateTime(Engine::DateTime::Now());
    auto& scene = m_CurrentGame->Scene();
    scene.Name = Scenes::ActiveName();
    scene.Clear();
    // All in one frame: a shirt that is sold, or carried to another shelf, between two frames would be saved twice or
    // not at all. Five thousand objects take about as long as one frame.
    for (const auto& saveable : m_CurrentSceneSaveables) {
        if (saveable && !IsGoing(*saveable) && !scene.Find(saveable->GetGuid())) scene.Add(saveable->Save());
    }
    SaveLoadManager::SaveToFile(m_CurrentGame);
    return {Engine::Time::Now(), m_Purchases};
}

void LevelManager::EndSaving(const Progress& written) {
    const bool failed = SaveLoadManager::HasFailed();
    if (!failed) saved = written;
    m_OwnsFile = true;  // even if it failed: the player has chosen this game
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General", failed ? "Not saved" : "Saved"}, failed);
    SetIsSaving(false);
}

// --- the scene's objects --------------------------------------------------------------------------------------

bool LevelManager::IsRegistered(const SaveableObject& saveable) const {
    return std::ranges::any_of(m_CurrentSceneSaveables, [&](const auto& known) { return known == &saveable; });
}

void LevelManager::RegisterSaveable(SaveableObject& saveable) {
    if (IsRegistered(saveable)) return Log::Warning("Savable is already registered!", &saveable);
    m_CurrentSceneSaveables.push_back(saveable);
}

void LevelManager::RegisterMainScriptableSaveable(SaveableObject& saveable) {
    if (IsRegistered(saveable)) return Log::Warning("Savable is already registered!", &saveable);
    m_CurrentSceneSaveables.insert(m_CurrentSceneSaveables.begin(), saveable);
    Log::Debug("DATABASE INDEXOF : 0");
}

void LevelManager::UnregisterSaveable(SaveableObject& saveable) {
    if (!Forget(saveable)) Log::Warning("Savable is not registered, no need for un-registering!", &saveable);
}

bool LevelManager::Forget(const SaveableObject& saveable) {
    const auto known = std::ranges::find_if(m_CurrentSceneSaveables, [&](const auto& one) { return one == &saveable; });
    if (known == m_CurrentSceneSaveables.end()) return false;
    m_CurrentSceneSaveables.erase(known);
    return true;
}

void LevelManager::LoadSaveables(const GameData& game) {
    RestorePresent(game.Scene());
    AddMissing(game.Scene());
}

void LevelManager::RestorePresent(const SceneData& saved) {
    const auto restore = [&](SaveableObject& saveable) {
        if (const auto* data = saved.Find(saveable.GetGuid())) saveable.Load(*data);
        else if (!saveable.dontDestroy && !saveable.dontSaveTransform) saveable.Owner().Destroy();
    };
    // Restoring an object may add others, or remove some, so this goes through copies.
    const auto first = m_CurrentSceneSaveables;
    for (const auto& saveable : first) {
        if (saveable && saveable->mainScriptableObjectSave) restore(*saveable);
    }
    auto rest = m_CurrentSceneSaveables;
    std::ranges::reverse(rest);
    for (const auto& saveable : rest) {
        if (saveable && !saveable->mainScriptableObjectSave) restore(*saveable);
    }
}

void LevelManager::AddMissing(const SceneData& saved) {
    std::unordered_set<Guid> present;
    for (const auto& saveable : m_CurrentSceneSaveables) {
        if (saveable) present.insert(saveable->GetGuid());
    }
    // An object that exists only once finds its saved data by name, even if an update has changed its id.
    const auto findOnly = [&](const ObjectData& data) {
        return std::ranges::find_if(m_CurrentSceneSaveables, [&](const auto& saveable) {
            return saveable && saveable->dontSaveTransform && saveable->Owner().name == data.Name &&
                   !saved.Find(saveable->GetGuid());
        });
    };
    for (const auto& data : saved.Objects()) {
        if (present.contains(data.SceneID)) continue;
        if (const auto only = findOnly(data); only != m_CurrentSceneSaveables.end()) {
            (*only)->Load(data);
            continue;
        }
        const auto* source = SaveLoadManager::GetPrefabWithID(data.PrefabID);
        const bool canBeMany = source && !source->Prototype().Get<SaveableObject>()->dontSaveTransform;
        if (canBeMany) source->Make().Get<SaveableObject>()->Load(data);
    }
}

}  // namespace Trekmont
