#include "content/people/Workers.h"

#include "content/people/Customers.h"
#include "content/people/PersonLook.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Office/Workers/AisleWorker.h"
#include "store/Game/Office/Workers/StorageWorker.h"
#include "store/Game/Office/Workers/WorkerHands.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/Utility/BoneFollower.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

template <class Trade>
void BuildWorker(SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = StaffMovements();
    object.Add<OutlinableZumo>();
    auto& chest = object.AddChild("chest");
    auto& follower = chest.Add<BoneFollower>();
    follower.bone = "chest";
    follower.hangs = true;
    auto& pile = chest.AddChild("hands");
    pile.SetLocalPosition({0, -0.24f, 0.33f});
    object.Add<Game::WorkerHands>().stack.base = pile;
    object.Add<Trade>().customerSpeechBubble = AddSpeechBubble(object).Get<UI::CustomerSpeechBubble>();
}

}  // namespace

void BuildCashier(SceneObject& object, int look) {
    AddPerson(object, look);
    object.Get<Engine::Animator>()->states = StaffMovements();
}
void BuildStocker(SceneObject& object, int look) { BuildWorker<Game::AisleWorker>(object, look); }
void BuildStorageWorker(SceneObject& object, int look) { BuildWorker<Game::StorageWorker>(object, look); }

}  // namespace Velmora
