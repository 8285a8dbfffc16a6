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
    Engine::Ref<Engine::Button> dismissButton;  // elsewhere, so that nobody is hired and dismissed with two quick taps

    /// One can be hired, or dismissed once he is.
    void ShowHired(bool isHired);
    void ShowFacts(const std::vector<Engine::Wording>& words);
};

}  // namespace Hollwick
