#include "legacy/Utility/ExtensionMethods.h"

#include "engine/navigation/Navigation.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

bool ExtensionMethods::NavmeshPathCompleted(const Engine::SceneObject& transform, const Engine::SceneObject& target,
                                            Engine::NavPath& path) {
    return Engine::Navigation::FindPath(transform.Position(), target.Position(), path);
}

bool ExtensionMethods::ZumoIsVisibleToCamera(const Engine::SceneObject& transform) {
    const auto place = Engine::Camera::WorldToViewport(transform.Position());
    return place.x >= 0 && place.x <= 1 && place.y >= 0 && place.y <= 1 && place.z >= 0;
}

}  // namespace Velmora
