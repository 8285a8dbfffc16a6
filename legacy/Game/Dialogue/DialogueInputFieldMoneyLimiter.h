#pragma once

#include <string>

#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Engine {
class InputField;
}

namespace Hollwick {

/// Keeps the sum that the player types in a conversation within what is possible.
class DialogueInputFieldMoneyLimiter : public Engine::Component {
public:
    /// Set if the player is the one to pay.
    inline static Engine::Static<bool> isHouseSeller{false};

    Engine::Ref<Engine::InputField> inputField;  // of the same object, unless set
    bool cannotBeLessThanZero = false;           // for sums that nobody pays: no other limit

    void OnWake() override;
    void OnEnable() override;

private:
    void InputFieldEdited(const std::string& newValue);
    void CannotBeLessThanZero(const std::string& newValue);
    void Correct(const std::string& newValue, int most);
};

}  // namespace Hollwick
