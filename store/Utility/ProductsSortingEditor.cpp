/*
 * Puts the owner's children on its local x axis in child order, at 0, 0.5, 1 and so on.
 */
#include "store/Utility/ProductsSortingEditor.h"

#include "engine/scene/SceneObject.h"

namespace Velmora {

void ProductsSortingEditor::ProductsSorting() {
    constexpr float Distance = 0.5f;
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        Owner().Child(i).SetLocalPosition({Distance * static_cast<float>(i), 0, 0});
    }
}

}  // namespace Velmora
