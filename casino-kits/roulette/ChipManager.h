#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino {

/// The row of chips to choose from: the selected one is laid next. A chip grows under the pointer.
class ChipManager : public Engine::Component {
public:
    struct Chip {
        Engine::Ref<Engine::Button> button;
        int value;
    };
    std::vector<Chip> Chips;

    int GetSelectedValue() const { return Chips.empty() ? 0 : Chips[selected].value; }
    void EnableChips(bool value) const;

    void OnWake() override;
    void OnDisable() override;

private:
    void Select(std::size_t chip);

    std::size_t selected = 0;
};

}  // namespace Casino
