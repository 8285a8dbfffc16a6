/*
 * Decides whether a passer-by in view is what the player means: he stands still between two calls,
 * or at least 0.8 seconds have gone by since he became the one watched.
 */
#include "framework/Interaction/PasserByInView.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Interaction/IPasserBy.h"

namespace Trekmont {

bool PasserByInView::PassesBy(const Engine::SceneObject& seen) {
    const auto* who = seen.Get<IPasserBy>();
    return who && who->PassesBy();
}

bool PasserByInView::IsMeant(const Engine::Collider& passerBy) {
    constexpr float Seconds = 0.8f;  // crossing the view takes less
    const auto place = passerBy.Owner().Position();
    // Someone new can't count as standing, since lastPlace still belongs to the one before.
    const bool isNew = person != &passerBy, stands = !isNew && place == lastPlace;
    if (isNew) since = Engine::Time::Now();
    person = passerBy;
    lastPlace = place;
    return stands || Engine::Time::Now() - since >= Seconds;
}

}  // namespace Trekmont
