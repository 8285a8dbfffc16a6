/*
 * Shows one set of parts for touch and the other for keys. This is repeated every late frame, so a
 * change of device needs no event.
 */
#include "store/UI/KeyboardUI/PartsForDevice.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"

namespace Velmora {

void PartsForDevice::Dress() {
    const bool thumbs = Engine::Input::UsesTouch();
    for (const auto& part : forThumbs) part->SetActive(thumbs);
    for (const auto& part : forKeys) part->SetActive(!thumbs);
    for (const auto& ground : grounds) ground->SetEnabled(thumbs);
    // An offset of 0 leaves x to the layout; any other value makes this code overwrite x each
    // time.
    if (asideForThumbs != 0) Owner().Get<Engine::Rect>()->anchoredPosition.x = thumbs ? asideForThumbs : 0;
}

}  // namespace Velmora
