#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora {

/// Lays the action keys out around the right thumb: what matters most now lies in the corner, large and marigold. The
/// others keep their places, so that the thumb finds them without a look.
class ActionKeys : public Engine::Component {
public:
    static constexpr int NeverLeads = 0;
    struct Key {
        Engine::Ref<Engine::Button> button;
        int leads = NeverLeads;  // the lowest of those shown takes the corner
        /// Counted from the corner, left and up; without it, the key lies above the corner with others of its kind.
        Engine::Vec2 cell{0};
    };
    std::vector<Key> keys;

    void OnLateFrame() override;

private:
    enum class Shape { Lead, Wide, Small };
    const Key* ChooseLead();
    static void Put(Engine::Button& button, Shape shape, Engine::Vec2 fromCorner);

    Engine::Ref<Engine::Button> leading;
    Engine::Ref<Engine::Button> kept;  // pressed while it led; stays under the thumb as long as it is shown
};

}  // namespace Velmora
