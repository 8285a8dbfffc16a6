/*
 * Loads the scene that follows the active one by index, on a click or a direct call.
 */
#include "framework/SceneHelpers/NextSceneButton.h"

#include "engine/core/Log.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Widgets.h"

namespace Trekmont {

void NextSceneButton::OnStart() {
    if (auto* button = Owner().Get<Engine::Button>()) button->OnClick.Add(this, [] { OnButtonClick(); });
}

void NextSceneButton::OnButtonClick() {
    const int next = Engine::Scenes::ActiveIndex() + 1;
    // With 3 scenes the last index is 2; next is then 3, and only a message is logged.
    if (next < Engine::Scenes::Count()) Engine::Scenes::Load(next);
    else Engine::Log::Debug("Son sahneye ulaşıldı. Daha ileriye gidilemiyor.");
}

}  // namespace Trekmont
