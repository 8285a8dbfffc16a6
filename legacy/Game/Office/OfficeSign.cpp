/*
 * Shows the child at the position given by model and hides the others; a number without a child
 * hides them all.
 */
#include "legacy/Game/Office/OfficeSign.h"

#include "engine/scene/SceneObject.h"

namespace Hollwick {

void OfficeSign::UpdateSign(int model) {
    for (int i = 0; i < static_cast<int>(Owner().ChildCount()); ++i)
        Owner().Child(static_cast<std::size_t>(i)).SetActive(i == model);
}

}  // namespace Hollwick
