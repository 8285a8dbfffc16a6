#include "content/people/Workers.h"

#include "content/people/PersonLook.h"
#include "content/people/Uniform.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/Cashier/CashierWorker.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

std::shared_ptr<const Engine::AnimatorStates> CashierMovements() {
    static const auto states = [] {
        auto made = std::make_shared<Engine::AnimatorStates>();
        made->Add("Stand", "Stand");
        made->Add("Scan", "Scan").On("Scan").Then("Stand");
        made->Add("CashierButtonAnim", "Pay").On("CashierButtonAnim").Then("Stand");
        return made;
    }();
    return states;
}

}  // namespace

void BuildCashier(SceneObject& object, int look) {
    AddPerson(object, look);
    PutOnUniform(object);
    object.Get<Engine::Animator>()->states = CashierMovements();
    auto& cashier = object.Add<Game::CashierWorker>();
    cashier.scannerSound = {"scan_beep"};
    cashier.soldSound = {"cash_drawer"};
}

void BuildStocker(SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    PutOnUniform(object);
}
void BuildStorageWorker(SceneObject& object, int look) { BuildStocker(object, look); }

}  // namespace Velmora
