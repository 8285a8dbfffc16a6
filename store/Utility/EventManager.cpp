/*
 * Raises the events that close or open the HUD, the top bar and the crosshair, each if its flag is
 * set; the listeners do the rest.
 */
#include "store/Utility/EventManager.h"

namespace Velmora {

void EventManager::CloseGameUI(bool closeHUD, bool closeTopUI, bool closeCrosshair) {
    if (closeTopUI) CloseTopInfoUI();
    if (closeHUD) CloseHudUIEvent();
    if (closeCrosshair) CloseCrosshairUIEvent();
}

void EventManager::ActiveGameUI(bool activeHUD, bool activeTopUI, bool activeCrosshair) {
    if (activeTopUI) ActiveTopInfoUI();
    if (activeHUD) ActiveHudUIEvent();
    if (activeCrosshair) ActiveCrosshairUIEvent();
}

}  // namespace Velmora
