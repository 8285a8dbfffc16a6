/*
 * Swaps the renderer's mesh whenever the darkness changes, and once on enabling, because changes
 * aren't heard while this is disabled.
 */
#include "legacy/Game/City/ShinesInTheDark.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void ShinesInTheDark::OnEnable() {
    WhileEnabled(DayNightCycle::OnDarknessChanged, this, &ShinesInTheDark::Show);
    Show(DayNightCycle::CurrentDarkness());
}

void ShinesInTheDark::Show(Darkness darkness) {
    auto& renderer = *Owner().Get<Engine::MeshRenderer>();
    // By day this picks the evening mesh, but the renderer is then switched off.
    const auto& mesh = darkness == Darkness::Night ? night : evening;
    renderer.mesh = mesh;
    renderer.SetEnabled(mesh && darkness != Darkness::None);
}

}  // namespace Hollwick
