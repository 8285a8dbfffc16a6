/*
 * Opens the desk's window once the motel is bought. Until then an interaction only brings up a
 * refusal message.
 */
#include "legacy/Game/Hotel/MotelDesk.h"

#include "legacy/Game/Hotel/MotelManager.h"
#include "store/UI/Refusal.h"

namespace Hollwick::Motel {

void MotelDesk::OnInteract(Trekmont::ICharacter& character) {
    if (MotelManager::Instance->Data().motelPurchased) WindowDevice::OnInteract(character);
    else Velmora::UI::Refusal::Say("MotelNotBought");
}

}  // namespace Hollwick::Motel
