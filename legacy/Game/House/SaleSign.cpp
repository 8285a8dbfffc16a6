#include "legacy/Game/House/SaleSign.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void SaleSign::Show(Board board) {
    Owner().Get<Engine::MeshRenderer>()->SetSharedMaterial(boards.at(static_cast<std::size_t>(board)));
    Owner().SetActive(true);
}

void SaleSign::Hide() { Owner().SetActive(false); }

}  // namespace Hollwick
