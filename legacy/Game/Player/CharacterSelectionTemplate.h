#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Box;
class Button;
class Image;
class InputField;
class Label;
}  // namespace Engine

namespace Hollwick {

struct CharacterUI;

/// The card of a character to choose. The chosen one has a field for another name.
class CharacterSelectionTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> card;
    Engine::Ref<Engine::Box> ground;
    Engine::Ref<Engine::Image> sprite;
    Engine::Ref<Engine::Label> playerName;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Box> moneySlider, speedSlider, tradeSlider, luckSlider;
    Engine::Ref<Engine::Button> nextButton;

    void Setup(const CharacterUI& character, const Engine::Wording& name);
    void Select(bool value);
    const std::string& Name() const;
    /// False for a name of spaces.
    bool HasName() const;
    bool NameEdited() const;

private:
    Engine::Wording name;
};

}  // namespace Hollwick
