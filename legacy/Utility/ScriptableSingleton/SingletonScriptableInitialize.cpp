/*
 * Initialises the listed singleton data first, then the three databases, when the component wakes.
 * The databases may be unset, but each entry of the list must be there, since it is called without
 * a check.
 */
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableInitialize.h"

#include "framework/Building/BuildMaterialsDatabase.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Inventory/ItemDatabase.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObjectBase.h"

namespace Velmora::Game {

void SingletonScriptableInitialize::OnWake() {
    for (const auto& data : _scriptableObjectManagerArray) data->Initialize();
    if (itemDatabase) itemDatabase->Initialize();
    if (buildMaterialsDatabase) buildMaterialsDatabase->Initialize();
    if (placeableDatabase) placeableDatabase->Initialize();
}

void SingletonScriptableInitialize::OnDestroy() {
    // Only the list is told of the end; the databases get no call here.
    for (const auto& data : _scriptableObjectManagerArray) data->Destroy();
}

}  // namespace Velmora::Game
