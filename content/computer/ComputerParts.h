#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Ui.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Velmora::Game::PC {
class ProductFilter;
}

/// What the computer's windows have in common.
namespace Velmora::ComputerParts {

using Window = Game::Computer::UI::ComputerWindowTab;

/// Fills `parent`, and is closed.
template <class Kind = Window>
Kind& AddWindow(Engine::SceneObject& parent, const char* name) {
    auto& object = Engine::Ui::AddObject(parent, name);
    object.Get<Engine::Rect>()->Fill();
    object.SetActive(false);
    return object.Add<Kind>();
}

struct Tabs {
    Engine::SceneObject& strip;  // room for more at its end
    Engine::SceneObject& page;   // for the tabs' windows
};
/// A dark strip for the heads of the window's tabs, which goes on from the header above it.
Tabs AddTabs(Window& window);
/// Only the heads.
void AddTabHeads(Window& window, Engine::SceneObject& parent);
void AddTab(Window& window, const char* entry, Window& page, int unlockLevel = 0);

/// The texts of these windows are in the table "Computer".
inline Engine::Wording Text(const char* entry) { return {"Computer", entry}; }

/// Level, money and gems, as in the shop.
void AddBalance(Engine::SceneObject& row);
/// In the town there is only money, in large sums.
void AddTownBalance(Engine::SceneObject& row);
/// Behind a row along the top, and on to the screen's own edges beside a notch.
void AddDarkGround(Engine::SceneObject& row);
/// Dropdowns for whom and for what, in a row above a list.
Game::PC::ProductFilter& AddFilter(Engine::SceneObject& row);
/// A word on the left, its figure on the right.
Engine::Label& AddFigure(Engine::SceneObject& column, const Engine::Wording& word, const char* icon = "");
/// On the corner of what opens a window.
Engine::SceneObject& AddNewsDot(Engine::SceneObject& parent, Engine::Vec2 corner, Engine::Vec2 offset, float size);
/// In the middle of a page that has nothing else to show.
Engine::SceneObject& AddNotice(Window& page, const char* entry);
/// Empty, for a picture from the catalogue.
Engine::Image& AddPicture(Engine::SceneObject& parent, const char* name, float size);
Engine::Image& AddBrandMark(Engine::SceneObject& parent, const char* name, float size);

}  // namespace Velmora::ComputerParts
