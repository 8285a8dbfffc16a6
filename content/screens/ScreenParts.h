#pragma once

#include <string>
#include <string_view>

#include "engine/ui/Widgets.h"

namespace Engine {
class SceneObject;
}
namespace Trekmont {
class SoundPlayer;
}
namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora {

/// What the game's own screens are put together from. Texts are entries of the table "Menu", and follow the player when
/// he chooses another language.
class ScreenParts {
public:
    /// A canvas that turns round for right-to-left languages.
    static Engine::SceneObject& AddCanvas(Engine::SceneObject& parent, const char* name, int order);
    /// The whole screen but for notch and round corners.
    static Engine::SceneObject& AddPage(Engine::SceneObject& canvas);

    static Engine::Label& AddText(Engine::SceneObject& parent, std::string_view entry, float size,
                                  std::string_view colour = "textOnDark", bool bold = true);
    /// Its name in the scene is the entry in lower case.
    static Engine::Button& AddButton(Engine::SceneObject& parent, Engine::ControlStyle style, std::string_view entry,
                                     std::string_view icon = "");
    static Engine::Button& AddIconButton(Engine::SceneObject& parent, std::string name, std::string_view icon);
    static void AddClickSound(Engine::Button& button);
    /// The sound of anything that can be pressed, when the pointer comes to it.
    static Trekmont::SoundPlayer HoverSound();

    /// The view's own keys make room for a panel that covers the screen.
    static void HideWhileShown(Engine::SceneObject& hud, Trekmont::UISystem::PanelUI& panel);

    /// The stitched cloth along the side of a page, `frame`, and the column in which a menu stands on it.
    struct Side {
        Engine::SceneObject& frame;
        Engine::SceneObject& column;
    };
    static Side AddSide(Engine::SceneObject& page);

    /// A card in the middle of a dimmed screen.
    struct Card {
        Engine::SceneObject& root;
        Engine::SceneObject& content;
        Engine::Button& close;
    };
    static Card AddCard(Engine::SceneObject& canvas, const char* name, std::string_view title, Engine::Vec2 size);
    /// A dark panel as high as what it holds, over whatever is there.
    static Card AddSmallPanel(Engine::SceneObject& parent, const char* name, std::string_view title);
    /// A card as a panel, which its button closes.
    struct Dialog {
        Trekmont::UISystem::PanelUI& panel;
        Engine::SceneObject& content;
    };
    static Dialog AddDialog(Engine::SceneObject& canvas, const char* name, std::string_view title, Engine::Vec2 size);
    /// A dialog with one sentence.
    static Trekmont::UISystem::PanelUI& AddNotice(Engine::SceneObject& canvas, const char* name, std::string_view title,
                                                  std::string_view text);
    /// The same with two answers. Either of them closes it; so does the cross, which answers nothing.
    struct Question {
        Trekmont::UISystem::PanelUI& panel;
        Engine::Label& text;
        Engine::Button& no;
        Engine::Button& yes;
    };
    struct QuestionTexts {
        std::string_view title, text, no, yes;
    };
    static Question AddQuestion(Engine::SceneObject& canvas, const char* name, const QuestionTexts& texts);
};

}  // namespace Velmora
