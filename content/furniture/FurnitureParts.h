#pragma once

#include <string_view>

#include "content/furniture/Movable.h"
#include "content/furniture/Props.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora {

/// A solid piece that the player can move and pack.
template <class Kind = Game::Placeable>
Kind& BuildFurniture(Engine::SceneObject& object, std::string_view model) {
    AddModel(object, model);
    MakeSolid(object);
    auto& placeable = object.Add<Kind>();
    MakeMovable(placeable);
    MakePackable(object);
    return placeable;
}

}  // namespace Velmora
