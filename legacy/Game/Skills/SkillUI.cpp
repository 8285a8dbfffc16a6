/*
 * Colours a skill's box, icon and thread for its state and swaps its two badges; the mark of the
 * chosen skill is drawn over that.
 */
#include "legacy/Game/Skills/SkillUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Theme.h"

namespace Hollwick {

using Engine::Theme;

void SkillUI::Show(State state) {
    struct Look {
        const char *fill, *border, *icon, *thread;
    };
    constexpr Look Looks[] = {{"surfaceRaised", "surfaceRaised", "text", "accent"},
                              {"surfaceDarkControl", "lineDark", "textOnDark", "accent"},
                              {"surfaceDarkRaised", "surfaceDarkRaised", "lineStrong", "lineDark"}};
    // The rows stand in the order of State: Next is 1 and takes the second row. A new state needs
    // a row at its own number.
    const auto& look = Looks[static_cast<int>(state)];
    face->style.fill = Theme::GetColour(look.fill);
    face->style.border = Theme::GetColour(look.border);
    face->style.borderWidth = 2;
    icon->colour = Theme::GetColour(look.icon);
    thread->colour = Theme::GetColour(look.thread);
    lockImage->SetActive(state != State::Unlocked);
    unlockedImage->SetActive(state == State::Unlocked);
}

// Must come after Show, which sets the border back to its own colour and a width of 2.
void SkillUI::MakeSelected() {
    face->style.border = Theme::GetColour("selectedOnDark");
    face->style.borderWidth = 4;
}

}  // namespace Hollwick
