/*
 * Turns bare scene objects into staff and sets out the places where they appear. A recipe first
 * adds a person, then the uniform, then the movements, because the later steps use the Animator
 * that the first one brings. Stockers and storage workers share one template and differ in their
 * trade component, while cashiers get movements and sounds of their own. The spawner receives its
 * points separately, in AddWorkers.
 */
#include "content/people/Workers.h"

#include "content/people/Customers.h"
#include "content/people/PersonLook.h"
#include "content/people/Sign.h"
#include "content/people/Uniform.h"
#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/StepsAsideForFurniture.h"
#include "store/Game/Office/Cashier/CashierWorker.h"
#include "store/Game/Office/Workers/AisleWorker.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/CustomerPoint.h"
#include "store/Game/Office/Workers/StorageWorker.h"
#include "store/Game/Office/Workers/WorkerBar.h"
#include "store/Game/Office/Workers/WorkerSpawner.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/Utility/BoneFollower.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Ui;

// Built at the first call and then shared by the cashiers, so it is handed out as const. Scan and
// the paying movement each start on a trigger of their own name and go back to Stand.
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

void AddEnergy(SceneObject& figure) {
    auto& face = figure.AddChild("face");  // beside it: from nearby, anything higher up can't be seen
    auto& follower = face.Add<BoneFollower>();
    follower.bone = "head";
    follower.hangs = true;
    auto& object = AddSign(face, "energy", 0.1f, {640, 76});
    object.Get<Engine::Canvas>()->maxSizeDistance = 2.5f;
    auto& panel = Ui::Row(object, "panel", 12);
    panel.Get<Engine::Rect>()->At({1, 0.5f}).Sized(240, 76);
    panel.Get<Engine::Stack>()->Padding(12);
    // The radius is half the panel's height of 76, which makes the ends round. A padding of 12
    // above and below leaves 52, the size of the icon.
    panel.Add<Engine::Box>().style = {.fill = Engine::Theme::GetColour("surfaceDark"), .radius = 38};
    // The bar sits on the sign and not on the panel, so it stays active while the panel is hidden,
    // as it is from the start.
    auto& bar = object.Add<Game::WorkerBar>();
    bar.panel = panel;
    bar.emojiImage = Ui::AddIcon(panel, "face", "face-happy", 52, "surfaceRaised");
    bar.slider = Ui::AddProgress(panel, "progress", 1, "positiveOnDark");
    bar.slider->Owner().Parent()->Require<Engine::StackItem>().grow = 1;
    panel.SetActive(false);
}

// Trade must have a customerSpeechBubble, which is filled in here.
template <class Trade>
void BuildWorker(SceneObject& object, int look) {
    constexpr float Brisk = 1.6f;
    AddWalkingPerson(object, look);
    // The agent comes from AddWalkingPerson, so the speed can't be set before that call.
    object.Get<Engine::NavAgent>()->speed = Brisk;
    PutOnUniform(object);
    object.Get<Engine::Animator>()->states = StaffMovements();
    object.Add<OutlinableZumo>();
    object.Add<Game::StepsAsideForFurniture>();
    auto& chest = object.AddChild("chest");
    auto& follower = chest.Add<BoneFollower>();
    follower.bone = "chest";
    follower.hangs = true;
    auto& pile = chest.AddChild("hands");
    // Carried products are piled at a point below and in front of the chest. As a child of the
    // follower, it moves along with the bone.
    pile.SetLocalPosition({0, -0.24f, 0.33f});
    object.Add<Game::CarryProductToShelfData>().stack.productsPoint = pile;
    object.Add<Trade>().customerSpeechBubble = AddSpeechBubble(object).Get<UI::CustomerSpeechBubble>();
    AddEnergy(object);
}

}  // namespace

void BuildCashier(SceneObject& object, int look) {
    AddSolidPerson(object, look);
    PutOnUniform(object);
    object.Get<Engine::Animator>()->states = CashierMovements();
    auto& cashier = object.Add<Game::CashierWorker>();
    cashier.scannerSound = {"scan_beep"};
    cashier.soldSound = {"cash_drawer"};
}
void BuildStocker(SceneObject& object, int look) { BuildWorker<Game::AisleWorker>(object, look); }
void BuildStorageWorker(SceneObject& object, int look) { BuildWorker<Game::StorageWorker>(object, look); }
void BuildStaffFigure(SceneObject& object, int look) {
    AddPerson(object, look);
    PutOnUniform(object);
    object.Get<Engine::Animator>()->states = StaffMovements();
}

void AddWorkers(Engine::Scene& scene, const std::vector<Engine::Vec3>& places, Engine::Vec3 heap) {
    auto& object = scene.Add("workers");
    auto& spawner = object.Add<Game::WorkerSpawner>();
    // The return type is written out because a lambda would otherwise deduce a plain SceneObject
    // and try to copy the point.
    const auto add = [&](const char* name, Engine::Vec3 place) -> SceneObject& {
        auto& point = object.AddChild(name);
        point.SetPosition(place);
        return point;
    };
    for (const auto place : places) {
        auto& point = add("waiting place", place);
        // The difference is the direction from the place to the heap: from x = 1 to a heap at x =
        // 4 it is 3 along x. A place must not coincide with the heap, or no direction is left.
        point.SetRotation(Engine::LookRotation(heap - place));  // into the room
        spawner.spawnPoints.emplace_back(point);
        // One object serves both lists, so equal indices mean the same spot.
        spawner.idlePoints.emplace_back(point.Add<Game::CustomerPoint>());
    }
    spawner.trowProductsPoint = add("heap", heap);
}

}  // namespace Velmora
