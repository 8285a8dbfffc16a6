/*
 * Builds the splash, which moves on to the main menu by itself, and the menu. Both start from the
 * column that AddTitlePage returns: the splash hangs its timer on it, the menu its buttons. Both
 * also call AddLevelFlow, which adds the LevelManager that the menu's buttons reach through its
 * instance.
 */
#include "content/FrontScenes.h"

#include "content/SceneServices.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/GeneralSave.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::SceneObject;
using Engine::Ui;
using Trekmont::LevelManager;
using Trekmont::SaveLoadManager;

SceneObject& AddTitlePage(Engine::Scene& scene) {
    auto& screen = scene.Add("screen");
    screen.Add<Engine::Canvas>();
    Engine::BoxStyle ground;
    ground.fill = Engine::Theme::GetColour("surface");
    Ui::AddBox(screen, "ground", ground).Owner().Get<Engine::Rect>()->Fill();
    auto& column = Ui::Column(screen, "title page", 16);
    column.Get<Engine::Rect>()->At({0.5f, 0.5f}).Sized(320, 260);
    Ui::AddLabel(column, "title", "Velmora Tycoon", 36);
    return column;
}

}  // namespace

void AddLevelFlow(Engine::Scene& scene) {
    auto& levels = scene.Add("level manager");
    levels.Add<LevelManager>();
    levels.Add<Trekmont::GeneralSave>();
}

void BuildSplash(Engine::Scene& scene) {
    constexpr float ShownFor = 1.5f;
    AddLevelFlow(scene);
    AddTitlePage(scene).Get<Engine::Rect>()->AfterReal(ShownFor, [] { Engine::Scenes::Load("MainMenu"); });
}

void BuildMainMenu(Engine::Scene& scene) {
    AddLevelFlow(scene);
    AddSceneServices(scene);
    auto& page = AddTitlePage(scene);
    // The clicks are plain function pointers and can't capture anything, so none of them holds on
    // to page, which is referred to only while the menu is built.
    const auto addButton = [&page](const char* name, const char* text, ControlStyle style, void (*click)()) {
        auto& button = Ui::AddButton(page, name, style, Engine::Localisation::Text("General", text));
        // No component here could stand as the listener, hence nullptr.
        button.OnClick.Add(nullptr, click);
        return &button;
    };
    // HasSave is asked once, as the scene is built; without a save the button is there but can't
    // be pressed.
    addButton("continue", "Continue", ControlStyle::Primary, [] { LevelManager::Instance()->LoadGame(); })
        ->SetInteractable(SaveLoadManager::HasSave());
    addButton("new game", "New game", ControlStyle::Plain, [] {
        LevelManager::Instance()->LoadScene(LevelManager::NameFromIndex(LevelManager::StoreScene));
    });
    addButton("quit", "Quit", ControlStyle::Quiet, [] { LevelManager::Instance()->Quit(); });
}

}  // namespace Velmora
