#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino {

/// The row of chips: one of them is laid next.
class ChipManager : public Engine::Component {
public:
    struct Chip {
        Engine::Ref<Engine::Button> button;
        int value;
    };
    std::vector<Chip> Chips;

    int GetSelectedValue() const { return Chips[selected].value; }
    /// Those that can be laid; the others are faint.
    void EnableChips(const std::function<bool(int value)>& isAllowed) const;

    void OnWake() override;

private:
    void Select(std::size_t chip);

    std::size_t selected = 0;
};

}  // namespace Casino
