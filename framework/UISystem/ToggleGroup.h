/*
 * Declares a group that turns changes of single toggles into one chosen index.
 */
#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Toggle;
}

namespace Trekmont::UISystem {

/// Toggles, exactly one of which is on.
class ToggleGroup : public Engine::Component {
public:
    // Carries the position in the list given to SetToggles; trying to switch a toggle off doesn't
    // raise it.
    Engine::Event<int> OnChosen;

    void SetToggles(std::vector<Engine::Ref<Engine::Toggle>> all);

private:
    void Follow(std::size_t index, bool on);

    std::vector<Engine::Ref<Engine::Toggle>> toggles;
};

}  // namespace Trekmont::UISystem
