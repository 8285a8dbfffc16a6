/*
 * Follow compares the chosen language's direction with `turned` and mirrors only when they differ,
 * since the same Mirror call turns things round and back again.
 */
#include "framework/UISystem/RightToLeftMirror.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Ui.h"

namespace Trekmont::UISystem {

void RightToLeftMirror::OnEnable() {
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Follow(); });
    // The language may have changed while this was disabled.
    Follow();
}

void RightToLeftMirror::Follow() {
    if (turned == Engine::Localisation::Selected().rightToLeft) return;
    turned = !turned;
    for (const auto& part : parts) Engine::Ui::Mirror(*part);
    if (!parts.empty()) return;
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) Engine::Ui::Mirror(Owner().Child(i));
}

Engine::SceneObject& RightToLeftMirror::Make(const Engine::Template& row, Engine::SceneObject& list) {
    auto& made = row.Make(&list);
    const auto* side = list.GetInParents<RightToLeftMirror>();
    // Follow has already passed over the children by then, so a new row would stay unturned. If
    // nothing is turned yet, the row is left for Follow.
    if (side && side->turned) Engine::Ui::Mirror(made);
    return made;
}

}  // namespace Trekmont::UISystem
