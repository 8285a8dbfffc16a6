#pragma once

#include <memory>

#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Mesh;
class Texture;
}  // namespace Engine

namespace Hollwick {

/// A part that can be fitted to a car. Each next one of its kind costs more, by the town's base amount.
struct CarPart {
    int ID = 0;
    Velmora::Data::Picture uiSprite;
};

struct CarPartWheel : CarPart {
    std::shared_ptr<const Engine::Mesh> wheelMesh;
    int Price() const;
};

struct CarPartStickers : CarPart {
    std::shared_ptr<const Engine::Texture> picture;
    int Price() const;
};

}  // namespace Hollwick
