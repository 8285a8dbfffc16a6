#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class SolidText;
}

namespace Hollwick {

/// The number of a car that drives through the town. It is there only for who is near enough to read it.
class CarPlateController : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SolidText>> numberPlateTextObject;  // at the front and at the back

    void OnFrame() override;

private:
    static std::string MakeUp();
    void Show(bool value);

    bool isShown = true;
};

}  // namespace Hollwick
