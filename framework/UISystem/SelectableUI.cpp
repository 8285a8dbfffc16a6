/*
 * Passes presses and releases of its button on to the group, but only while the button is
 * interactable, and shows the choice on that button, which its object must have.
 */
#include "framework/UISystem/SelectableUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void SelectableUI::OnPointerDown(Engine::PointerEvent&) {
    if (Owner().Get<Engine::Button>()->IsInteractable()) onPointerDown(*this);
}
void SelectableUI::OnPointerUp(Engine::PointerEvent&) {
    if (Owner().Get<Engine::Button>()->IsInteractable()) onPointerUp(*this);
}

void SelectableUI::Show(bool selected) const { Owner().Get<Engine::Button>()->SetSelected(selected); }

}  // namespace Trekmont::UISystem
