#pragma once

#include "engine/core/Event.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Global events, by which screens and objects communicate without depending on each other. Some of the later ones are
/// raised only in certain scenes, and may have no listeners.
struct EventManager {
    /// The player sits down at a screen that fills the view, or gets up from it.
    inline static Engine::StaticEvent<> computerScreenEnter, computerScreenExit, tvScreenEnter, tvScreenExit;
    inline static Engine::StaticEvent<> StuckTeleportEvent;
    /// A saved profile has replaced a new player's.
    inline static Engine::StaticEvent<> OnPlayerDatabaseLoad;

    // In the town. Houses are identified by number.
    inline static Engine::StaticEvent<> NewDayStart_PlayerWakeUp, GenerateCityAI_Action, updateWifeStatus;
    inline static Engine::StaticEvent<> TutorialCompleted;
    inline static Engine::StaticEvent<> NewMailArrived, mailReaded;
    inline static Engine::StaticEvent<int> PlayerPurchasedHouse, OnEndHouseRent, OnComissionContractExpiraionDayCome;
    inline static Engine::StaticEvent<int, int> houseAdvertAddedFromAd;  // the house, and its model
    inline static Engine::StaticEvent<int> houseAdvertRemovedFromAd;
    inline static Engine::StaticEvent<int, bool> OnPlayerEnteredHouse;  // the house, and whether it is the player's
    inline static Engine::StaticEvent<int> OnPlayerExitedFromHouse;

    /// The player leaves a shop, a page or a game, and is back in the street.
    inline static Engine::StaticEvent<> comeBackGame;
    /// The game saves automatically at the beginning of a day.
    inline static Engine::StaticEvent<> AutoSaveOnStart;
    inline static Engine::StaticEvent<> OnDailyReportUiOpen, LoadSceneSlotClick, OnPortableObjectPlaced;

    // The player's cars.
    inline static Engine::StaticEvent<> carCustomizeEntered, carCustomizeExit, carRepairStarted;
    inline static Engine::StaticEvent<> OnRaceStarting, OnRaceStarted, OnRaceEnded, OnRaceExit;
    // The player's office: its look inside and outside, and its sign.
    inline static Engine::StaticEvent<> officeInsideGroundTextureUpdated, officeInsideWallTextureUpdated,
        officeInsideFurnitureItemsUpdated, officeInsideArmChairItemsUpdated, officeTabelaUpdated,
        officeOutsideGroundTextureUpdated, officeOutsideWallTextureUpdated, officeOutsideChairItemsUpdated,
        officeOutsideFlowersItemsUpdated;
    // Painting houses, and the places where the player stores and sells things.
    inline static Engine::StaticEvent<> OnPaintingHouseStart, OnPaintingHouseEnd, OnWarehouseOpen, OnWarehouseClose,
        OpenSellStationUI_Action;
    // Farm and family.
    inline static Engine::StaticEvent<> UpdateFarmSystemEvent, OnFarmAreaLevelSkillUnlock, wolfTamed,
        UpdateChristmasEventUI;
    inline static Engine::StaticEvent<> ActiveHorseInteractEvent, DisablepHorseInteractEvent;
    inline static Engine::StaticEvent<Engine::SceneObject*> OnMountDismount;  // what the player sits on; none on foot

    // Parts of the view: the HUD, the top bar, the crosshair.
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
