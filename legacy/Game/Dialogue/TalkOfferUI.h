#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Button;
class InputField;
}  // namespace Engine

namespace Hollwick {

/// Where the player enters a sum of money.
class TalkOfferUI : public Engine::Component {
public:
    Engine::Ref<Engine::InputField> sum;
    Engine::Ref<Engine::Button> less, more;  // in small steps; they repeat while held
    std::array<Engine::Ref<Engine::Button>, 4> leaps;
    Engine::Ref<Engine::Button> offer;
    Engine::Ref<Engine::Button> back;  // to what was said before

    void Ask(const Engine::Wording& verb, int suggested);

    void OnWake() override;

private:
    int Sum() const;
    void Change(int by);
    /// Sets the shortcut buttons. A player who pays mostly needs lower sums.
    void OfferLeaps();
    void ShowSum();

    Engine::Wording verb;
    int suggested = 0;
    int step = 1;
    std::array<int, 4> leapsBy{};
};

}  // namespace Hollwick
