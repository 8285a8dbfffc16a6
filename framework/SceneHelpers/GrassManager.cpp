/*
 * Keeps one grass material, made on first request, and writes its own shininess into it when
 * enabled.
 */
#include "framework/SceneHelpers/GrassManager.h"

#include "engine/render/Material.h"

namespace Trekmont {

const std::shared_ptr<Engine::Material>& GrassManager::Grass() {
    static const auto grass = std::make_shared<Engine::Material>("grass");
    return grass;
}

void GrassManager::OnEnable() { Grass()->smoothness = m_Shininess; }

}  // namespace Trekmont
