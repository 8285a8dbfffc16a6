#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Shows the address of a page that didn't open, to be read or copied.
void AddAddressNotice(Engine::SceneObject& canvas);

}  // namespace Velmora
