#pragma once

#include "engine/core/Event.h"

namespace Velmora {

/// Moments that screens and things in the world tell each other without knowing each other.
struct EventManager {
    /// Somebody sits down before a screen that fills the view, or gets up from it.
    inline static Engine::StaticEvent<> computerScreenEnter, computerScreenExit, tvScreenEnter, tvScreenExit;
    inline static Engine::StaticEvent<> StuckTeleportEvent;
    /// The saved profile has taken the place of a new player's.
    inline static Engine::StaticEvent<> OnPlayerDatabaseLoad;

    // In the town. Houses are told apart by their number.
    inline static Engine::StaticEvent<> NewDayStart_PlayerWakeUp, GenerateCityAI_Action, updateWifeStatus;
    inline static Engine::StaticEvent<> TutorialCompleted;
    inline static Engine::StaticEvent<> NewMailArrived, mailReaded;
    inline static Engine::StaticEvent<int> PlayerPurchasedHouse, OnEndHouseRent, OnComissionContractExpiraionDayCome;
    inline static Engine::StaticEvent<int, int> houseAdvertAddedFromAd;  // also with the number of its model
    inline static Engine::StaticEvent<int> houseAdvertRemovedFromAd;
    inline static Engine::StaticEvent<int, bool> OnPlayerEnteredHouse;  // also whether it is his
    inline static Engine::StaticEvent<int> OnPlayerExitedFromHouse;

    // What lies over the view: the HUD, the top bar, the crosshair.
    inline static Engine::StaticEvent<> CloseHudUIEvent, CloseTopInfoUI, CloseCrosshairUIEvent;
    inline static Engine::StaticEvent<> ActiveHudUIEvent, ActiveTopInfoUI, ActiveCrosshairUIEvent;
    static void CloseGameUI(bool closeHUD, bool closeTopUI, bool closeCrosshair);
    static void ActiveGameUI(bool activeHUD, bool activeTopUI, bool activeCrosshair);
    static void CloseAllGameUI() { CloseGameUI(true, true, true); }
    static void ActiveAllGameUI() { ActiveGameUI(true, true, true); }
};

}  // namespace Velmora
