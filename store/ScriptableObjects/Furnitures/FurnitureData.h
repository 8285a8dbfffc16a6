#pragma once

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Furnitures/FurnitureCategory.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Material;
class Template;
}  // namespace Engine

namespace Velmora::Data::Furnitures {

/// A piece of furniture that can be ordered for the shop.
struct FurnitureData {
    Picture marketIcon;
    std::string name;
    std::string specialId;
    int unlockLevel = 0;
    int marketPrice = 0;
    int gemPrice = 0;
    Engine::Ref<const Engine::Template> prefab;
    std::shared_ptr<Engine::Material> cardboardBoxIconMat;  // on its delivery box
    Game::FurnitureCategory furnitureCategory = Game::FurnitureCategory::None;
};

}  // namespace Velmora::Data::Furnitures
