/*
 * Swaps the text of another label while the pointer is on this object.
 */
#include "content/screens/LinkName.h"

#include "engine/ui/Label.h"

namespace Velmora {

void LinkName::OnPointerEnter(Engine::PointerEvent&) { words->SetText(name); }
void LinkName::OnPointerExit(Engine::PointerEvent&) { words->SetText(usual); }

}  // namespace Velmora
