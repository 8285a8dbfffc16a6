#pragma once

#include "engine/text/Wording.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Material;
}

namespace Velmora::Data::Paint {

/// A colour for walls or a covering for floors, known by its name.
struct PaintData {
    std::string paintName;
    std::shared_ptr<Engine::Material> paintMaterial;  // none: the original surface
    Game::PaintAreaType paintAreaType = Game::PaintAreaType::Ground;
    int price = 0;
    Picture paintIcon;  // the pattern in its colour

    Engine::Wording Title() const { return {"PaintNames", paintName}; }
};

}  // namespace Velmora::Data::Paint
