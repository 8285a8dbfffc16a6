#pragma once

#include "engine/core/Event.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Moments that screens and things in the world tell each other without knowing each other. A scene that brings one of
/// the later ones about raises it; nobody has to listen.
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

    /// The player gets up from what he bought, read or played at, and is back in the street.
    inline static Engine::StaticEvent<> comeBackGame;
    /// The game saves by itself, at the beginning of a day.
    inline static Engine::StaticEvent<> AutoSaveOnStart;
    inline static Engine::StaticEvent<> OnDailyReportUiOpen, LoadSceneSlotClick, OnPortableObjectPlaced;

    // The player's cars.
    inline static Engine::StaticEvent<> carCustomizeEntered, carCustomizeExit, carRepairStarted;
    inline static Engine::StaticEvent<> OnRaceStarting, OnRaceStarted, OnRaceEnded, OnRaceExit;
    // His office: what it looks like inside and outside, and its sign.
    inline static Engine::StaticEvent<> officeInsideGroundTextureUpdated, officeInsideWallTextureUpdated,
        officeInsideFurnitureItemsUpdated, officeInsideArmChairItemsUpdated, officeTabelaUpdated,
        officeOutsideGroundTextureUpdated, officeOutsideWallTextureUpdated, officeOutsideChairItemsUpdated,
        officeOutsideFlowersItemsUpdated;
    // Houses that he has painted, and where he keeps and sells goods.
    inline static Engine::StaticEvent<> OnPaintingHouseStart, OnPaintingHouseEnd, OnWarehouseOpen, OnWarehouseClose,
        OpenSellStationUI_Action;
    // Farm and family.
    inline static Engine::StaticEvent<> UpdateFarmSystemEvent, OnFarmAreaLevelSkillUnlock, wolfTamed,
        UpdateChristmasEventUI;
    inline static Engine::StaticEvent<> ActiveHorseInteractEvent, DisablepHorseInteractEvent;
    inline static Engine::StaticEvent<Engine::SceneObject*> OnMountDismount;  // what he sits on; none on foot

    // What lies over the view: the HUD, the top bar, the crosshair.
    inline static Engine::StaticEvent<> CloseHudUIEvent, CloseTopInfoUI, CloseCrosshairUIEvent;
    inline static Engine::StaticEvent<> ActiveHudUIEvent, ActiveTopInfoUI, ActiveCrosshairUIEvent;
    static void CloseGameUI(bool closeHUD, bool closeTopUI, bool closeCrosshair);
    static void ActiveGameUI(bool activeHUD, bool activeTopUI, bool activeCrosshair);
    static void CloseAllGameUI() { CloseGameUI(true, true, true); }
    static void ActiveAllGameUI() { ActiveGameUI(true, true, true); }
    static void CloseGameUI_OnTutorial() { CloseHudUIEvent(); }
    static void OpenGameUI_OnTutorial() { ActiveHudUIEvent(); }
};

}  // namespace Velmora
