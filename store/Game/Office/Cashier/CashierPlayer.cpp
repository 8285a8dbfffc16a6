/*
 * Runs a register while the player sits at it. Entering stores the register, takes the focus and
 * brings the goods within reach; from then on each frame turns a tap into a ray, the ray into a
 * product and the product into a scan. Once nothing is left to scan, listeners are told, and the
 * button for completing the order takes the money. Leaving undoes the steps of entering. Scans and
 * sales share one short pause.
 */
#include "store/Game/Office/Cashier/CashierPlayer.h"

#include <algorithm>
#include <optional>

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Pointing.h"
#include "framework/Input/KeyboardEvents.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/Cashier/CashierInteract.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game {

using Engine::Input;
using Trekmont::KeyboardEvents;

namespace {

bool IsTapOnTheShop(const Engine::Pointer& pointer) {
    return pointer.wentDown && pointer.button == 0 && Engine::Pointing::IsAtWorld(pointer);
}

std::optional<Engine::Vec2> TappedPoint() {
    const auto& pointers = Input::Pointers();
    const auto tap = std::ranges::find_if(pointers, IsTapOnTheShop);
    if (tap != pointers.end()) return tap->position;
    // A captured mouse always points at the middle of the screen.
    const bool clicks = Input::IsMouseCaptured() && Input::WentDown(Engine::KeyCode::Mouse0);
    return clicks ? std::optional(Engine::Application::ScreenPixels() * 0.5f) : std::nullopt;
}

}  // namespace

void CashierPlayer::OnEnable() {
    WhileEnabled(KeyboardEvents::CashierBackButtonClickEvent, this, &CashierPlayer::PlayerExitOnCashier);
    WhileEnabled(KeyboardEvents::CashierCompleteOrderButtonClickEvent, this, &CashierPlayer::CompleteOrderButtonClick);
    WhileEnabled(EventManager::StuckTeleportEvent, this, &CashierPlayer::PlayerExitOnCashier);
    // Claims the point for the world if a product lies under it. The |= keeps a claim that another
    // listener has already made.
    WhileEnabled(Engine::Pointing::OnNearMiss,
                 [this](Engine::Vec2 point, bool& isForTheWorld) { isForTheWorld |= ProductAt(point) != nullptr; });
}

void CashierPlayer::PlayerEnteredCashier(CashierController& cashier) {
    cashierBase = cashier;
    focus = Trekmont::Focus::Take(Trekmont::Focus::Mode::ManageCashRegister);
    OnPlayerSit(*this);
    // Needs cashierBase, which is set above, because MoveGoods gets the products from it.
    MoveGoods(ProductPlace::Counter, ProductPlace::PlayersCounter);
}

void CashierPlayer::PlayerExitOnCashier() {
    // The back button and the teleport event can also come while he isn't seated, and then there
    // is nothing to undo.
    if (!cashierBase) return;
    // Has to run before cashierBase is cleared. Only products still on the player's side go back;
    // those with another place stay as they are.
    MoveGoods(ProductPlace::PlayersCounter, ProductPlace::Counter);
    Rest();
    OnPlayerExit();
    cashierBase->HasPlayer = false;
    if (auto* seat = cashierBase->Owner().Get<CashierInteract>()) seat->SetInteractionEnabled(true);
    cashierBase = nullptr;
    focus = {};
}

void CashierPlayer::MoveGoods(ProductPlace from, ProductPlace to) const {
    for (auto* product : cashierBase->CounterProducts())
        if (product->Place() == from) product->MoveTo(to, product->Owner().Parent());
}

bool CashierPlayer::IsReady() const {
    return cashierBase && Engine::Time::Now() >= lastButtonDownTime && cashierBase->HasPlayer &&
           cashierBase->HasItemInCashier();
}

void CashierPlayer::Rest() {
    constexpr float Pause = 0.1f;
    lastButtonDownTime = Engine::Time::Now() + Pause;
}

void CashierPlayer::OnFrame() {
    if (!IsReady()) return;
    const auto aim = TappedPoint();
    if (auto* product = aim ? ProductAt(*aim) : nullptr) Scan(*product);
}

ProductsInfo* CashierPlayer::ProductAt(Engine::Vec2 aim) const {
    constexpr float Reach = 5;
    const auto ray = Engine::Camera::ScreenRay(aim);
    const auto hit = Engine::Physics::Raycast(ray.origin, ray.direction, Reach, modelLayerMask);
    // The collider that was hit may belong to a part of the product's model, so the parents are
    // searched too.
    return hit ? hit->object->GetInParents<ProductsInfo>() : nullptr;
}

const ProductsInfo* CashierPlayer::NextToScan() const {
    if (!cashierBase || !cashierBase->HasItemInCashier() || cashierBase->ItemCountInCasiher() <= 0) return nullptr;
    // What the player points at comes first. Otherwise it is the highest product still on his
    // side, and of two at equal height the one listed first.
    if (const auto* pointed = ProductAt(Input::Pointers()[0].position)) return pointed;
    const ProductsInfo* highest = nullptr;
    for (const auto* product : cashierBase->CounterProducts()) {
        if (product->Place() != ProductPlace::PlayersCounter) continue;
        if (!highest || product->Owner().Position().y > highest->Owner().Position().y) highest = product;
    }
    return highest;
}

void CashierPlayer::Scan(ProductsInfo& product) {
    scannerSound.Play2D();
    Rest();
    cashierBase->Scan(product);
    if (cashierBase->ItemCountInCasiher() <= 0) ReadyToCompleteTheOrder();
}

// Leaves out the pause that IsReady checks, so the answer doesn't change for a moment after each
// scan.
bool CashierPlayer::CanCompleteOrder() const {
    return cashierBase && cashierBase->ItemCountInCasiher() <= 0 && cashierBase->HasCustomer() &&
           cashierBase->HasItemInCashier();
}

void CashierPlayer::CompleteOrderButtonClick() {
    // IsReady has to be asked first: it also rules out a missing register, which the second test
    // would dereference.
    if (!IsReady() || cashierBase->ItemCountInCasiher() > 0) return;
    CompletedOrder();
    cashierBase->TakeMoneyFromCustomer();
    soldSound.Play2D();
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::ProductBarcodeScanned);
    Rest();
}

}  // namespace Velmora::Game
