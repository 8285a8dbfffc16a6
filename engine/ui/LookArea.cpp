/*
 * A drag's pixels become degrees: half the screen's height gives 70 at the default 140.
 */
#include "engine/ui/LookArea.h"

#include "engine/app/Window.h"

namespace Engine {

void LookArea::OnDrag(PointerEvent& event) { LookBy(event.delta * (sensitivity / Window::Pixels().y)); }

}  // namespace Engine
