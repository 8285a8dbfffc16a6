#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Button;
class InputField;
}  // namespace Engine

namespace Hollwick {

/// Where the player names a sum of money.
class TalkOfferUI : public Engine::Component {
public:
    Engine::Ref<Engine::InputField> sum;
    Engine::Ref<Engine::Button> less, more;                // by little; held, they go on
    Engine::Ref<Engine::Button> tenthLess, twentiethLess;  // than the sum that was suggested
    Engine::Ref<Engine::Button> muchLess, muchMore;
    Engine::Ref<Engine::Button> offer;
    Engine::Ref<Engine::Button> back;  // to what was said before

    void Ask(const Engine::Wording& verb, int suggested);

    void OnWake() override;

private:
    int Sum() const;
    void Change(int by);
    void ShowSum();

    Engine::Wording verb;
    int suggested = 0;
    int step = 1;
};

}  // namespace Hollwick
