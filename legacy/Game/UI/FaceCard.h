#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// The card of somebody who can be hired.
class FaceCard : public Engine::Component {
public:
    Engine::Ref<Engine::Image> portrait;
    Engine::Ref<Engine::Label> name;
    std::vector<Engine::Ref<Engine::Label>> facts;  // lines below the name
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Button> dismissButton;  // set apart, so that a double tap doesn't hire and dismiss somebody

    /// Shows the button to hire him, or to dismiss him if he is hired.
    void ShowHired(bool isHired);
    void ShowFacts(const std::vector<Engine::Wording>& words);
};

}  // namespace Hollwick
