#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class SolidText;
class Template;
}  // namespace Engine

namespace Hollwick {

/// A number plate, which a hard bump tears off.
class Plate : public Engine::Component {
public:
    Engine::Ref<const Engine::Template> plateCarPrefab;  // flies away in its place
    Engine::Ref<Engine::SolidText> numberPlateTextObject;

    void Show(const std::string& text, bool isThere);
    void BreakOff();
};

}  // namespace Hollwick
