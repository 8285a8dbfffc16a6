/*
 * Finds the SaveableObject on the scene object of the current paint manager; without a manager
 * that is a component, or without that object, it logs an error and returns null.
 */
#include "store/Game/ProductPaint/IProductPaintsManager.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/SaveableObject.h"

namespace Velmora::Game {

Trekmont::SaveableObject* IProductPaintsManager::InScene() const {
    const auto* manager = dynamic_cast<const Engine::Component*>(Instance.Get());
    auto* saveable = manager ? manager->Owner().Get<Trekmont::SaveableObject>() : nullptr;
    if (!saveable) Engine::Log::Error("product paint manager instance null");
    return saveable;
}

}  // namespace Velmora::Game
