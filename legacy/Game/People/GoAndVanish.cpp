#include "legacy/Game/People/GoAndVanish.h"

#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/Walker.h"

namespace Hollwick {

Engine::Sequence GoAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> exit) {
    constexpr float Patience = 120;
    person->Get<Engine::NavAgent>()->SetEnabled(true);
    auto* walker = person->Get<Trekmont::Walker>();
    walker->GoTo(exit.Get());
    const float latest = Engine::Time::Now() + Patience;
    // The sequence ends with the person, and so before the walker.
    co_await Engine::While([walker, latest] { return walker->Target() && Engine::Time::Now() < latest; });
    person->Destroy();
}

}  // namespace Hollwick
