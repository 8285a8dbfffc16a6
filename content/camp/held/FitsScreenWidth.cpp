/*
 * Slides its object straight ahead every frame, by nothing on a wide screen and by more the
 * narrower the screen gets.
 */
#include "content/camp/held/FitsScreenWidth.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace Velmora {

void FitsScreenWidth::OnFrame() {
    const auto screen = Engine::Canvas::ScreenSize();
    // With 1.54 needed, a square screen gives 1.54 and moves the object by 0.54 of m_Distance; at
    // 16:9 it is 0.87, which the 1 holds up, so it never comes nearer.
    const float farther = std::max(1.0f, m_NeededWidth * screen.y / screen.x);
    Owner().SetLocalPosition({0, 0, m_Distance * (farther - 1)});
}

}  // namespace Velmora
