#pragma once

#include "engine/core/Event.h"

namespace Trekmont {

/// One event for each on-screen action button. Everything that the player does in the shop comes through here.
/// KeyboardUI inherits them; listeners need no more than this header.
struct KeyboardEvents {
    inline static Engine::StaticEvent<> OnInteractFirstButtonClick;
    inline static Engine::StaticEvent<> OnInteractSecondButtonClick;
    inline static Engine::StaticEvent<> OnInteractThirdButtonClick;
    inline static Engine::StaticEvent<> CarryThrowButtonClickEvent;
    inline static Engine::StaticEvent<> Carry_OpenClose_ButtonClickEvent;
    inline static Engine::StaticEvent<> CarryActivePlaceableModeButtonClickEvent;
    inline static Engine::StaticEvent<> CarrySellButtonClickEvent;
    inline static Engine::StaticEvent<> PlaceablePlaceButtonClickEvent;
    inline static Engine::StaticEvent<> PlaceableRotateButtonClickEvent;
    inline static Engine::StaticEvent<> PlaceableStartCarryButtonClickEvent;
    inline static Engine::StaticEvent<> PlaceableCancelButtonClickEvent;
    inline static Engine::StaticEvent<> CashierBackButtonClickEvent;
    inline static Engine::StaticEvent<> CashierCompleteOrderButtonClickEvent;
    inline static Engine::StaticEvent<> OpenPaintStoreOpenButtonClickEvent;
    inline static Engine::StaticEvent<> PaintButtonClickEvent;
    inline static Engine::StaticEvent<> PauseButtonClickEvent;
};

}  // namespace Trekmont
