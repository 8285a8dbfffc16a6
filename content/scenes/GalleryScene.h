#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Every widget in every state, in English and mirrored in Arabic: where the look of the interface is judged.
void BuildGallery(Engine::Scene& scene);

}  // namespace Velmora
