/*
 * Helps the player to face and reach the register's seat. Sitting down turns his view once,
 * through an event, while each frame decides whether the extra object above the counter is active.
 * That needs him close to the seat and no hired worker.
 */
#include "store/Game/Office/Cashier/SeatView.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/scene/SceneObject.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/_Core/Player.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/Cashier/CashierEvents.h"

namespace Velmora::Game {

void SeatView::OnWake() { cashier = Owner().Get<CashierController>(); }

void SeatView::OnEnable() {
    WhileEnabled(CashierEvents::OnPlayerSit, [this](ICashierPlayer&) { LookAtGoods(); });
}

void SeatView::OnFrame() {
    constexpr float AStep = 0.5f;
    const auto* player = Trekmont::Player::LocalPlayer();
    const bool isAtSeat = player && glm::distance(player->Owner().Position(), cashier->playerPoint->Position()) < AStep;
    reach->SetActive(isAtSeat && !cashier->HasWorker());
}

void SeatView::LookAtGoods() const {
    constexpr float Down = 12;  // keeps the quest's panel above the register's screen
    // The event is shared by all registers, so only the one he sits at may turn his view.
    // HasPlayer must therefore be set before the event is raised.
    if (!cashier->HasPlayer) return;
    // On a narrow screen the total on the left would be cut off.
    const auto screen = Engine::Application::ScreenPixels();
    // At 4:3 this is 12 * (1.78 - 1.33), about 5.3; at 16:9 or wider it is 0.
    const float aside = 12 * std::max(0.0f, 16.0f / 9 - screen.x / screen.y);
    Trekmont::Player::LocalPlayer()->lookHandler->SetLook(cashier->playerPoint->Euler().y - aside, Down);
}

}  // namespace Velmora::Game
