/*
 * Prepares the file browser for loading or saving a picture and passes the chosen path to the
 * caller's function. Load and Save differ only in their settings; both go through Open, which adds
 * the shared shortcuts and holds the studio's exit flag while the browser is open.
 */
#include "store/UI/ProductPaint/PictureDialog.h"

#include "engine/ui/FileBrowser.h"
#include "store/Game/ProductPaint/PaintScene.h"

namespace Velmora::Game::ProductPaint::UI {
namespace {

using Engine::FileBrowser;

void Open(FileBrowser::Settings settings, const Engine::Component& asker, PictureDialog::Use use) {
    settings.hiddenEndings = {".lnk", ".tmp", ".zip", ".rar", ".exe"};
    const auto home = Engine::Folder::Home();
    settings.shortcuts.push_back({{"Files", "Home"}, "home", home});
    std::error_code error;
    // With the error argument the check does not throw; a missing or unreadable folder just leaves
    // out its shortcut.
    if (std::filesystem::is_directory(home / "Pictures", error)) {
        settings.shortcuts.push_back({{"Files", "Pictures"}, "picture", home / "Pictures"});
    }
    auto& studio = *PaintScene::Instance;
    studio.StopExitButton = true;
    auto& browser = FileBrowser::Open(std::move(settings));
    browser.OnChosen.Add(&asker, std::move(use));
    // The flag is cleared on closing rather than on choosing, so that cancelling also gives the
    // back key its function again.
    browser.OnClosed.Add(&studio, [&studio] { studio.StopExitButton = false; });
}

}  // namespace

void PictureDialog::Load(const Engine::Component& asker, Use use) {
    FileBrowser::Settings settings;
    settings.title = {"Files", "Select Files"};
    settings.action = {"General", "Load"};
    settings.filters = {{{"Files", "Pictures"}, {".jpg", ".jpeg", ".png"}}, {{"Files", "All files"}, {}}};
    Open(std::move(settings), asker, std::move(use));
}

void PictureDialog::Save(const Engine::Component& asker, std::string name, Use use) {
    FileBrowser::Settings settings;
    settings.title = {"Files", "Save As"};
    settings.action = {"General", "Save"};
    settings.filters = {{{"Files", "Pictures"}, {".png"}}};
    settings.newName = std::move(name);
    Open(std::move(settings), asker, std::move(use));
}

}  // namespace Velmora::Game::ProductPaint::UI
