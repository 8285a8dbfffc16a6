/*
 * Passes a click on this object on to the handlers of closeButton.
 */
#include "legacy/Game/Computer/HologramCloseObject.h"

#include "engine/ui/Widgets.h"

namespace Hollwick {

void HologramCloseObject::OnPointerClick(Engine::PointerEvent&) { closeButton->OnClick(); }

}  // namespace Hollwick
