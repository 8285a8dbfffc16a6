/*
 * Turns its object by a sine of unscaled time, between -degrees and +degrees.
 */
#include "framework/UISystem/Swings.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont::UISystem {

void Swings::OnFrame() { Owner().SetLocalEuler({0, 0, degrees * std::sin(Engine::Time::UnscaledNow() * pace)}); }

}  // namespace Trekmont::UISystem
