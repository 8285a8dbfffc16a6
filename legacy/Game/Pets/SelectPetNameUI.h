#pragma once

#include <functional>
#include <string>

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class InputField;
}  // namespace Engine

namespace Hollwick {

/// Asks for a pet's name. Going back means not keeping the pet.
class SelectPetNameUI : public TownPage {
public:
    inline static Engine::Ref<SelectPetNameUI> Instance;

    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Button> doneNameButton;  // once the name is long enough
    int minCharacterLimit = 2, maxCharacterLimit = 12;

    void Ask(std::function<void(const std::string&)> whenNamed);

    void OnWake() override;

private:
    void NameDoneButonClick();

    std::function<void(const std::string&)> whenNamed;
};

}  // namespace Hollwick
