/*
 * Finds the renderer that carries the label, unless one was assigned, looking through inactive
 * children too.
 */
#include "store/Game/Products/ProductsPacket.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

void ProductsPacket::OnWake() {
    if (shoesBoxCapMeshRenderer) return;
    shoesBoxCapMeshRenderer = Owner().GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include);
}

}  // namespace Velmora::Game
