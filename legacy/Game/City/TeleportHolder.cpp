/*
 * Links the stops, stations and menu entries of a bus line by their index, and runs the picture
 * that covers a ride. A paid ticket leads to ShowRide, and when the cover goes, the stops are
 * closed.
 */
#include "legacy/Game/City/TeleportHolder.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/City/InteractiveButton.h"
#include "legacy/Game/City/StationUIButton.h"
#include "legacy/Game/City/TeleportPlayerBehaviour.h"

namespace Hollwick {

void TeleportHolder::Setup() {
    // The number of stations rules: the other three lists need at least as many entries.
    for (std::size_t i = 0; i < TeleportPoints.size(); ++i) {
        TeleportPoints[i]->stationID = static_cast<int>(i);
        TeleportPoints[i]->teleportHolder = *this;
        interactiveButtons[i]->teleportPlayer = TeleportPoints[i];
        interactiveButtons[i]->page = stationGroup;
        StationButtons[i]->teleportButton = TeleportPoints[i];
        StationButtons[i]->busstopTicketPrice = teleportPrices[i];
    }
}

void TeleportHolder::ShowFor(const TeleportPlayerBehaviour& here) {
    for (const auto& station : StationButtons) station->ShowFor(here);
}

// The cover makes this false during a ride even if the menu under it is still active.
// InteractiveButton::GoBack and the ticket buttons depend on that.
bool TeleportHolder::IsOpen() const { return stationGroup->ActiveSelf() && !portImage->ActiveSelf(); }

Engine::Sequence TeleportHolder::Ride() {
    constexpr float Seconds = 2.6f;
    portImage->SetActive(true);
    co_await Engine::RealSeconds(Seconds);
    portImage->SetActive(false);
    ComeBackGame();
}

void TeleportHolder::ComeBackGame() {
    // Closes them all, since it isn't recorded here which stop opened the menu.
    for (const auto& stop : interactiveButtons) stop->Close();
}

}  // namespace Hollwick
