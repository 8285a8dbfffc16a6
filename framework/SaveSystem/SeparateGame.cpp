/*
 * Points SaveLoadManager at its own slot while it exists, and on starting continues the game saved
 * there, unless a load is already under way.
 */
#include "framework/SaveSystem/SeparateGame.h"

#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Trekmont {

void SeparateGame::OnWake() { SaveLoadManager::slot = slot; }

void SeparateGame::OnStart() {
    auto* levels = LevelManager::Instance();
    if (levels && !levels->IsLoading() && SaveLoadManager::HasSave()) levels->LoadGame();
}

void SeparateGame::OnDestroy() { SaveLoadManager::slot = SaveLoadManager::ShopSlot; }

}  // namespace Trekmont
