#include "store/UI/KeyboardUI/PartsForDevice.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"

namespace Velmora {

void PartsForDevice::Dress() {
    const bool thumbs = Engine::Input::UsesTouch();
    for (const auto& part : forThumbs) part->SetActive(thumbs);
    for (const auto& part : forKeys) part->SetActive(!thumbs);
    for (const auto& ground : grounds) ground->SetEnabled(thumbs);
}

}  // namespace Velmora
