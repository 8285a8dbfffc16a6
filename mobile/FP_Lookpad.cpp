#include "mobile/FP_Lookpad.h"

#include <algorithm>

#include "AdsNetwork/AdsInitializer.h"
#include "engine/app/Window.h"
#include "engine/core/Random.h"
#include "engine/scene/Time.h"
#include "framework/World/WorldEvents.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

using Engine::Time;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldEvents;
using Trekmont::WorldManagement::WorldManager;

/// Not only while enabled: the report from which the next day starts switches the pad off.
void FP_Lookpad::OnWake() { WorldEvents::OnNextDayStarted.Add(this, &FP_Lookpad::SetHourValue); }

void FP_Lookpad::OnStart() { hourValue = RandomHour(); }

void FP_Lookpad::OnDisable() { LetGo(); }

// --- looking --------------------------------------------------------------------------------------------------

Engine::Vec2 FP_Lookpad::LookInput() const { return touchInput * Time::Delta(); }

void FP_Lookpad::OnPointerDown(Engine::PointerEvent& event) {
    event.used = true;
    if (fingers++ == 0) prevDelta = dragInput = event.position;
}

void FP_Lookpad::OnDrag(Engine::PointerEvent& event) {
    event.used = true;
    dragInput += event.delta;
}

void FP_Lookpad::OnPointerUp(Engine::PointerEvent&) {
    FollowFingers();  // the last bit of a quick flick counts too
    fingers = std::max(0, fingers - 1);
    if (fingers == 0) LetGo();
}

void FP_Lookpad::LetGo() {
    fingers = 0;
    touchInput = Engine::Vec2(0);
    prevDelta = dragInput;
}

void FP_Lookpad::OnFrame() {
    FollowFingers();
    ShowInterstitialWhenDue();
}

void FP_Lookpad::FollowFingers() {
    const float seconds = Time::Delta();  // 0 while an advertisement or a menu stops the game
    touchInput = seconds > 0 ? (dragInput - prevDelta) / seconds : Engine::Vec2(0);
    prevDelta = dragInput;
    const Engine::Vec2 moved = LookInput();
    if (moved != Engine::Vec2(0)) LookBy(moved * (sensitivity / Engine::Window::Pixels().y));
}

// --- the day's advertisement ----------------------------------------------------------------------------------

int FP_Lookpad::RandomHour() const { return Engine::Random::RangeInclusive(15, 20); }

void FP_Lookpad::SetHourValue() {
    hourValue = RandomHour();
    if (auto* profile = Game::PlayerDatabase::Instance()) profile->inDayInterstitial = false;
}

void FP_Lookpad::ShowInterstitialWhenDue() {
    auto* profile = Game::PlayerDatabase::Instance();
    if (!Game::VelmoraController::Instance) return;  // advertisements are only shown in the shop
    if (!profile || profile->inDayInterstitial || profile->hourValue <= static_cast<float>(hourValue)) return;
    // Stays due while the player serves, builds or carries something. After closing, the day's report shows its own.
    const auto mode = Inputs::InputManager::Instance->CurrentPlayerActionType();
    if (mode != Inputs::PlayerActionType::Normal) return;
    if (WorldManager::Instance && WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd) return;
    profile->inDayInterstitial = true;
    AdsInitializer::ShowInterstitial();
}

}  // namespace Velmora
