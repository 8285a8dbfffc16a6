#include "legacy/Game/City/TeleportHolder.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/City/BusStop.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void TeleportHolder::OnWake() {
    for (const auto& station : stations)
        station.button->OnClick.Add(this, [this, &station] { ActionTeleport(station); });
}

void TeleportHolder::ShowFor(const BusStop& stop) {
    here = stop;
    for (const auto& station : stations) {
        const bool isHere = station.stop == &stop;
        station.button->SetSelected(isHere);
        station.note->colour = Engine::Theme::GetColour(isHere ? "selected" : "accent");
        if (isHere) station.note->SetText({"General", "You are here"});
        else station.note->SetText(std::to_string(station.price) + "$");
    }
}

void TeleportHolder::ActionTeleport(const Station& station) {
    auto& profile = *PlayerDatabase::Instance();
    if (!here || station.stop == here || !profile.TryBuy(station.price, true)) return;
    const auto number = static_cast<int>(&station - stations.data());
    Velmora::GAZumo::SendEvent("BusStopTeleport" + std::to_string(number));
    StartSequence(Ride(station.stop));
}

Engine::Sequence TeleportHolder::Ride(Engine::Ref<BusStop> to) {
    constexpr float Seconds = 2.6f;
    here = nullptr;  // one ticket, one ride
    portImage->SetActive(true);
    const auto& stop = to->Owner();
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(stop.PointToWorld({0, 0.1f, 1.2f}), stop.Rotation());
    Velmora::EventManager::GenerateCityAI_Action();
    co_await Engine::RealSeconds(Seconds);
    portImage->SetActive(false);
    for (const auto& station : stations) station.stop->Close();
}

}  // namespace Hollwick
