/*
 * Dresses a list row for one of three uses, setting each part both ways so that a row can be shown
 * again with another use.
 */
#include "framework/UISystem/CardRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

using Engine::ControlState;
using Engine::ControlStyle;

void CardRow::Show(Use use) {
    const bool isLocked = use == Use::Locked;
    Owner().Get<Engine::Box>()->style =
        Engine::Theme::GetBox(ControlStyle::Card, isLocked ? ControlState::Disabled : ControlState::Normal);
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        // Fades the direct children, not the box behind them, which has its own disabled style.
        Owner().Child(i).Require<Engine::CanvasGroup>().alpha = isLocked ? 0.6f : 1;
    }
    lock->SetActive(isLocked);
    button->Owner().SetActive(!isLocked);
    // A locked row also gets the plain style, but its button is hidden.
    button->style = use == Use::First ? ControlStyle::Primary : ControlStyle::Plain;
}

}  // namespace Trekmont::UISystem
