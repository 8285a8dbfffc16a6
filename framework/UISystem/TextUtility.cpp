/*
 * Puts beginningText before the label's current text, so each further call adds it once more.
 */
#include "framework/UISystem/TextUtility.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"

namespace Trekmont::UISystem {

void TextUtility::AddTextAtTheBeginning() {
    if (auto* label = Owner().Get<Engine::Label>()) label->SetText(beginningText + label->Text());
}

}  // namespace Trekmont::UISystem
