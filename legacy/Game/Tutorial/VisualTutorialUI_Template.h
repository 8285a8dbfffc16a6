#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// The sheet of a picture tutorial.
class VisualTutorialUI_Template : public Engine::Component {
public:
    Engine::Ref<Engine::CanvasGroup> canvasGroup;  // of all of it
    Engine::Ref<Engine::Label> tutorialHeaderText, tutorialText;
    Engine::Ref<Engine::Image> Image1, Image2;
    Engine::Ref<Engine::Image> faint1, faint2;             // the same, until they appear
    std::vector<Engine::Ref<Engine::CanvasGroup>> stages;  // both pictures and the text, which appear in turn
    // One of them is there: nobody has got what he hasn't seen.
    Engine::Ref<Engine::SceneObject> goOn, gotIt;
};

}  // namespace Hollwick
