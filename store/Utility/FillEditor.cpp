/*
 * Fills each PlaceableInteractInfo among the owner's children at start, with a new object from
 * productPrefab for every Put, until HasRoom turns false.
 */
#include "store/Utility/FillEditor.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora {

void FillEditor::OnStart() {
    for (auto* slot : Owner().GetAllInChildren<Game::PlaceableInteractInfo>()) {
        while (slot->HasRoom()) slot->Put(*productPrefab->Make().Get<Game::ProductsInfo>());
    }
}

}  // namespace Velmora
