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
    Engine::Ref<Engine::Image> faint1, faint2;             // paler copies, shown until the pictures appear
    std::vector<Engine::Ref<Engine::CanvasGroup>> stages;  // both pictures and the text, which appear in turn
    // One of the two is shown: "got it" only after everything has been shown.
    Engine::Ref<Engine::SceneObject> goOn, gotIt;
};

}  // namespace Hollwick
