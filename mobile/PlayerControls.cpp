#include "mobile/PlayerControls.h"

#include "engine/physics/FirstPersonController.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "settings/IAppliedSettings.h"
#include "store/Game/Office/Cashier/CashierEvents.h"

namespace Velmora {

void PlayerControls::OnAttachment() {
    legs = Player()->Object().Get<Engine::FirstPersonController>();
    stick->OnMoved.Add(this, &PlayerControls::Move);
    look->OnLooked.Add(this, &PlayerControls::Turn);
}

/// At the register the mouse is free, to click on the goods.
void PlayerControls::OnEnable() {
    WhileEnabled(Game::CashierEvents::OnPlayerSit, [this](Game::ICashierPlayer&) { desktop->SetEnabled(false); });
    WhileEnabled(Game::CashierEvents::OnPlayerExit, [this] { desktop->SetEnabled(true); });
}

void PlayerControls::OnDetachment() {
    stick->OnMoved.Remove(this, &PlayerControls::Move);
    look->OnLooked.Remove(this, &PlayerControls::Turn);
}

void PlayerControls::Move(Engine::Vec2 way) { legs->SetMove(way); }
void PlayerControls::Turn(Engine::Vec2 degrees) {
    const auto& settings = Tunewell::IAppliedSettings::Current;
    legs->AddLook(degrees * (settings ? settings->MouseSensivity() + 0.5f : 1));
}

}  // namespace Velmora
