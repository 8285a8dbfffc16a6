/*
 * Builds the text's key from the number, so id 3 looks up "Street3" in StreetNameTable.
 */
#include "legacy/Game/City/StreetIdentifier.h"

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void StreetIdentifier::OnStart() {
    Owner().Get<Engine::SolidText>()->SetText({"StreetNameTable", "Street" + std::to_string(id)});
}

}  // namespace Hollwick
