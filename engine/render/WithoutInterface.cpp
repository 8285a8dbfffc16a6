#include "engine/ui/Interface.h"

namespace Engine {

// Until the interface is here, the renderer draws the world alone.
[[gnu::weak]] void Interface::Start() {}
[[gnu::weak]] void Interface::Stop() {}
[[gnu::weak]] void Interface::DrawWorld(const Mat4&, const Mat4&) {}
[[gnu::weak]] void Interface::DrawScreen(int, int) {}
[[gnu::weak]] int Interface::DrawCalls() { return 0; }

}  // namespace Engine
