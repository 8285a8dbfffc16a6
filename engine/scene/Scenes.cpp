/*
 * Holds the registered scene builders, the playing scene and a kept scene that survives changes,
 * in one state made on first use. Load only notes the wanted index. ChangeIfAsked, called once the
 * frame is over, destroys the playing scene's objects, runs the wanted builder on a fresh Scene
 * and then wakes all its roots together. Lookups go through the kept scene first and the playing
 * one second.
 */
#include "engine/scene/Scenes.h"

#include <algorithm>
#include <utility>

#include "engine/core/EqualsIgnoreCase.h"
#include "engine/core/Guard.h"
#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/LoopStages.h"

namespace Engine {
namespace {

struct Entry {
    std::string name;
    Scenes::Build build;
};

struct State {
    std::vector<Entry> list;
    Scene kept{"kept"};
    std::unique_ptr<Scene> active = std::make_unique<Scene>("");
    int activeIndex = -1;
    int wanted = -1;
};

State& Get() {
    static auto* state = [] {
        auto* made = new State;
        Statics::OnReset([made] { made->list.clear(); });  // a restarted game registers its own
        return made;
    }();
    return *state;
}

}  // namespace

Scene::Scene(std::string name) : name(std::move(name)) {}
Scene::~Scene() = default;

SceneObject& Scene::Add(std::string objectName) {
    auto object = std::make_unique<SceneObject>(std::move(objectName));
    auto& added = *object;
    added.scene = this;
    roots.push_back(std::move(object));
    // During a build nothing wakes yet, because ChangeIfAsked refreshes all roots at once
    // afterwards. An object added at any other time is refreshed right here.
    if (!building) Lifecycle::Refresh(added);
    return added;
}

void Scenes::Register(std::string name, Build build) {
    const int known = IndexOf(name);
    // Registering a known name again swaps only its builder. After "Menu" at index 0, registering
    // "menu" keeps both the index and the first spelling.
    if (known >= 0) {
        Get().list[known].build = std::move(build);
    } else {
        Get().list.push_back({std::move(name), std::move(build)});
    }
}

int Scenes::Count() { return static_cast<int>(Get().list.size()); }
std::string Scenes::NameOf(int index) { return index >= 0 && index < Count() ? Get().list[index].name : ""; }

int Scenes::IndexOf(std::string_view name) {
    const auto& list = Get().list;
    const auto found = std::ranges::find_if(list, [name](auto& entry) { return EqualsIgnoreCase(entry.name, name); });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

bool Scenes::Load(int index) {
    if (index < 0 || index >= Count()) {
        Log::Error("there is no scene number " + std::to_string(index));
        return false;
    }
    // A second Load before the change overwrites the first, so the last one asked for wins.
    Get().wanted = index;
    return true;
}

bool Scenes::Load(std::string_view name) {
    const int index = IndexOf(name);
    if (index >= 0) return Load(index);
    Log::Error("there is no scene named " + std::string(name));
    return false;
}

bool Scenes::IsLoading() { return Get().wanted >= 0; }
float Scenes::Progress() { return IsLoading() ? 0.0f : 1.0f; }
int Scenes::ActiveIndex() { return Get().activeIndex; }
const std::string& Scenes::ActiveName() { return Get().active->Name(); }
Scene& Scenes::Active() { return *Get().active; }
Scene& Scenes::Kept() { return Get().kept; }
std::vector<Scene*> Scenes::All() { return {&Get().kept, Get().active.get()}; }
SceneObject& Scenes::Add(std::string name) { return Active().Add(std::move(name)); }

// Unlike IndexOf, the comparison with a root's name is exact about letter case.
SceneObject* Scenes::FindObject(std::string_view name) {
    for (auto* scene : All()) {
        for (const auto& root : scene->Roots()) {
            if (root->name == name) return root.get();
            if (auto* found = root->FindDeep(name)) return found;
        }
    }
    return nullptr;
}

void Scenes::ChangeIfAsked() {
    auto& state = Get();
    if (state.wanted < 0) return;
    // The old scene is still the active one while its destroy steps run. A Load called from such a
    // step replaces the index that is read below.
    Lifecycle::DestroyAll(*state.active);
    Lifecycle::DestroyPending();
    RunStage(Stage::SceneChange);

    // A scene asked for while this one wakes is loaded at the end of the next frame.
    const int index = std::exchange(state.wanted, -1);
    const auto& entry = state.list[index];
    state.active = std::make_unique<Scene>(entry.name);
    state.activeIndex = index;
    auto& scene = *state.active;
    scene.building = true;
    Guarded(nullptr, entry.name.c_str(), [&] { entry.build(scene); });
    scene.building = false;

    // Waking code may add roots, which can move the storage of the scene's own list, so the
    // pointers are copied first. Such late roots are refreshed by Add, since building is already
    // false.
    std::vector<SceneObject*> roots;
    for (const auto& root : scene.roots) roots.push_back(root.get());
    Lifecycle::Refresh(roots);
    OnLoaded(index);
    RunStage(Stage::SceneReady);
}

void Scenes::Shutdown() {
    auto& state = Get();
    Lifecycle::DestroyAll(*state.active);
    Lifecycle::DestroyAll(state.kept);
    Lifecycle::DestroyPending();
    RunStage(Stage::SceneChange);
    state.kept.building = false;
    state.active = std::make_unique<Scene>("");
    state.activeIndex = -1;
    // Cleared last, so that a Load called from a destroy step doesn't outlive the shutdown.
    state.wanted = -1;
}

}  // namespace Engine
