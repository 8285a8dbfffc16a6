#pragma once

#include <memory>

#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Mesh;
class Texture;
}  // namespace Engine

namespace Hollwick {

/// What a car can be fitted with. Each next one of its kind is dearer, by the town's base amount.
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
