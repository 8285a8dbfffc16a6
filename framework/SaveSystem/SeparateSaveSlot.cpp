/*
 * Sets the current slot on waking, so that HasSave and LoadGame mean that slot by the time OnStart
 * runs; its end brings back the shop's.
 */
#include "framework/SaveSystem/SeparateSaveSlot.h"

#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Trekmont {

void SeparateSaveSlot::OnWake() { SaveLoadManager::slot = slot; }

void SeparateSaveSlot::OnStart() {
    auto* levels = LevelManager::Instance();
    if (levels && !levels->IsLoading() && SaveLoadManager::HasSave()) levels->LoadGame();
}

void SeparateSaveSlot::OnDestroy() { SaveLoadManager::slot = SaveLoadManager::ShopSlot; }

}  // namespace Trekmont
