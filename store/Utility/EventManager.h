#pragma once

#include "engine/core/Event.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Moments that screens and things in the world tell each other without knowing each other.
struct EventManager {
    inline static Engine::StaticEvent<> officeInsideGroundTextureUpdated, officeInsideWallTextureUpdated,
        officeInsideFurnitureItemsUpdated, officeInsideArmChairItemsUpdated, officeTabelaUpdated,
        officeOutsideGroundTextureUpdated, officeOutsideWallTextureUpdated, officeOutsideChairItemsUpdated,
        officeOutsideFlowersItemsUpdated;
    inline static Engine::StaticEvent<int> houseAdvertRemovedFromAd;
    inline static Engine::StaticEvent<int, int> houseAdvertAddedFromAd;
    inline static Engine::StaticEvent<> computerScreenExit, computerScreenEnter, tvScreenExit, tvScreenEnter,
        comeBackGame, NewMailArrived, mailReaded, carCustomizeEntered, carCustomizeExit, carRepairStarted, wolfTamed,
        CloseTopInfoUI, ActiveTopInfoUI, ActiveHudUIEvent, CloseHudUIEvent, ActiveCrosshairUIEvent,
        CloseCrosshairUIEvent, StuckTeleportEvent, NewDayStart_PlayerWakeUp, OnDailyReportUiOpen, LoadSceneSlotClick,
        OnPortableObjectPlaced;
    inline static Engine::StaticEvent<Engine::SceneObject*> OnMountDismount;
    inline static Engine::StaticEvent<> ActiveHorseInteractEvent, DisablepHorseInteractEvent;
    inline static Engine::StaticEvent<int> PlayerPurchasedHouse;
    inline static Engine::StaticEvent<int, bool> OnPlayerEnteredHouse;
    inline static Engine::StaticEvent<int> OnPlayerExitedFromHouse, OnComissionContractExpiraionDayCome, OnEndHouseRent;
    inline static Engine::StaticEvent<> TutorialCompleted, OnPlayerDatabaseLoad, OnWarehouseOpen, OnWarehouseClose,
        GenerateCityAI_Action, OnPaintingHouseStart, OnPaintingHouseEnd, OnRaceStarting, OnRaceStarted, OnRaceEnded,
        OnRaceExit, updateWifeStatus, UpdateFarmSystemEvent, OnFarmAreaLevelSkillUnlock, OpenSellStationUI_Action,
        AutoSaveOnStart, UpdateChristmasEventUI;

    // What lies over the view: the HUD, the top bar, the crosshair.
    static void CloseGameUI(bool closeHUD, bool closeTopUI, bool closeCrosshair);
    static void ActiveGameUI(bool activeHUD, bool activeTopUI, bool activeCrosshair);
    static void CloseAllGameUI() { CloseGameUI(true, true, true); }
    static void ActiveAllGameUI() { ActiveGameUI(true, true, true); }
    static void CloseGameUI_OnTutorial() { CloseHudUIEvent(); }
    static void OpenGameUI_OnTutorial() { ActiveHudUIEvent(); }
};

}  // namespace Velmora
