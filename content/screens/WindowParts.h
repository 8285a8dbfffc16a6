#pragma once

#include <string_view>

#include "engine/core/Math.h"
#include "engine/text/Wording.h"

namespace Engine {
class Button;
class Image;
class Label;
class LongList;
class SceneObject;
class Template;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}

namespace Velmora {

/// The layouts of the light windows in the computer. Each fills the window that it is given; lists go into a column.
///
///     const auto sides = WindowParts::AddListAndPanel(window);
///     auto& brands = WindowParts::AddList(sides.list, "brands", BrandCard, {400, 92});
///     auto& unlock = WindowParts::AddMainButton(sides.panel, "unlock", {"Menu", "Unlock"});
class WindowParts {
public:
    /// Cards on one side, and a white panel about the chosen one on the other, with its main button at the bottom.
    struct ListAndPanel {
        Engine::SceneObject& list;
        Engine::SceneObject& panel;
    };
    enum class PanelSide { End, Start };
    static ListAndPanel AddListAndPanel(Engine::SceneObject& window, PanelSide side = PanelSide::End);

    /// Cards across the window, and a white bar below with what can be done with the chosen one.
    struct ListAndBar {
        Engine::SceneObject& list;
        Engine::SceneObject& bar;
        Engine::Label& name;  // of what is chosen; buttons come after it
    };
    static ListAndBar AddListAndBar(Engine::SceneObject& window);

    /// The middle of the window, for rows with their own button.
    static Engine::SceneObject& AddRows(Engine::SceneObject& window);

    /// As many entries as you like, in the rest of the column. Cells of at least that width, 0 for one column.
    static Engine::LongList& AddList(Engine::SceneObject& column, std::string_view name, const Engine::Template& row,
                                     Engine::Vec2 cell);

    /// Lies in the middle, for as long as there is nothing to list.
    static Engine::Label& AddEmptyMessage(Engine::SceneObject& parent, const Engine::Wording& text = {});

    /// The button at the bottom of a panel.
    static Engine::Button& AddMainButton(Engine::SceneObject& panel, std::string_view name,
                                         const Engine::Wording& text);

    /// A window of its own over the shop: light, with a dark head, which may have room for tabs.
    enum class SheetHead { Tabs, Title };
    struct Sheet {
        Engine::SceneObject& root;  // dims what is behind it
        Engine::Label& title;
        Engine::SceneObject& strip;  // for tabs
        Engine::SceneObject& page;
        Engine::Button& close;
    };
    static Sheet AddSheet(Engine::SceneObject& canvas, const char* name, std::string_view title, Engine::Vec2 size,
                          SheetHead kind = SheetHead::Tabs);

    // --- what lists are made of: recipes for templates ---
    /// Tile, name and note, and at the end a button of its own.
    static Trekmont::UISystem::CardRow& BuildCardRow(Engine::SceneObject& row, const Engine::Wording& action);
    /// A card that can be chosen as a whole; fill its row.
    static Engine::Button& BuildCard(Engine::SceneObject& cell);
    /// A picture that is a button.
    struct Picture {
        Engine::Button& button;
        Engine::Image& image;
    };
    static Picture BuildPicture(Engine::SceneObject& cell);
    /// For cells with a card or a picture, which also gets a tick.
    static void Choose(Engine::SceneObject& cell, bool isChosen);
};

}  // namespace Velmora
