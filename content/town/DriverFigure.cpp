/*
 * Puts the person the player has chosen into the car's seat, and rebuilds the figure on enabling
 * only if that choice has changed since.
 */
#include "content/town/DriverFigure.h"

#include <algorithm>

#include "content/people/PersonLook.h"
#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorStates.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Velmora {

void DriverFigure::OnEnable() {
    // No choice counts as look 0. As `shown` starts at -1, the first enabling still builds a
    // figure.
    const int look = std::max(Hollwick::PlayerCharacter::Traits().look, 0);
    if (look == shown) return;
    if (figure) figure->Destroy();
    shown = look;
    figure = Owner().AddChild("figure");
    figure->SetActive(false);  // it wakes with its clothes on
    AddPerson(*figure, look);
    auto states = std::make_shared<Engine::AnimatorStates>();
    states->Add("Drive", "Drive");
    figure->Get<Engine::Animator>()->states = states;
    figure->SetActive(true);
}

}  // namespace Velmora
