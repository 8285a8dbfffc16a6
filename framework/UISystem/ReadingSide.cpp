/*
 * Mirrors the object's children when the reading direction changes, also if that happened while it
 * was disabled.
 */
#include "framework/UISystem/ReadingSide.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Ui.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Trekmont::UISystem {

void ReadingSide::OnEnable() {
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Follow(); });
    Follow();
}

void ReadingSide::Follow() {
    // turned records the direction in place, so choosing another language of the same direction
    // moves nothing.
    if (turned == Velmora::ReverseHelperZumo::IsRightToLeft()) return;
    turned = !turned;
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) Engine::Ui::Mirror(Owner().Child(i));
}

}  // namespace Trekmont::UISystem
