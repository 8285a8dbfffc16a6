/*
 * Each time the component is enabled, one mesh from humans is drawn at random.
 */
#include "legacy/Game/Car/ChooseHumanCar.h"

#include <span>

#include "engine/core/Random.h"
#include "engine/render/MeshRenderer.h"

namespace Hollwick {

void ChooseHumanCar::OnEnable() { humanTransform->mesh = Engine::Random::Pick(std::span(humans)); }

}  // namespace Hollwick
