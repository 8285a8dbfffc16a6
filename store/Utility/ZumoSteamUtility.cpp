/*
 * Sends an analytics event, then opens the store page from the settings; the two public methods
 * differ only in the event.
 */
#include "store/Utility/ZumoSteamUtility.h"

#include "engine/core/Guard.h"
#include "engine/services/Web.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/GameSettings.h"

namespace Velmora::Utility {
namespace {

void OpenStorePage(const char* event) {
    Engine::Guarded(nullptr, "analytics", [event] { GAZumo::SendEvent(event); });
    // Without a GameSettings instance no page opens, though the event has already gone out.
    if (const auto& settings = Game::Settings::GameSettings::Instance) Engine::Web::Open(settings->steamGameUrl);
}

}  // namespace

void ZumoSteamUtility::OpenSteamStore() { OpenStorePage("OpenWhiteListButtonClick"); }
void ZumoSteamUtility::OpenSteamStoreHollwick() { OpenStorePage("OpenSteamStoreHollwick"); }

}  // namespace Velmora::Utility
