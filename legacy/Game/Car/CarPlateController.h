#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class SolidText;
}

namespace Hollwick {

/// The number plates of a car in the town's traffic. They are shown only when the camera is near enough to read them.
class CarPlateController : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SolidText>> numberPlateTextObject;  // at the front and at the back

    void OnFrame() override;

private:
    static std::string RandomPlate();
    void Show(bool value);

    bool isShown = true;
};

}  // namespace Hollwick
