#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Velmora {

/// Text of solid letters: capitals and digits. Its middle is at the object, and it is read from where +z points.
class Lettering : public Engine::Component {
public:
    std::shared_ptr<Engine::Material> material;

    void SetText(const std::string& value);
    const std::string& Text() const { return text; }

private:
    std::string text;
};

}  // namespace Velmora
